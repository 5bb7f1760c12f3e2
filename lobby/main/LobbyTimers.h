// The timers of the lobby, see VK_QvLobbyLayer::OnTimer.
#pragma once

enum LobbyTimer : int {
    kPopupTimer = 101,      // the next pop-up
    kMinuteTimer = 102,     // what comes and goes by the clock
    kQuestionsTimer = 103,  // the server is asked what has come while he was in a game
    // Every second, until what the icon shows is known or over.
    kDigDigTimer = 108,
    kIslandTimer = 109,
    kTaskWheelTimer = 110,
};

// So long the player must have been free before a window opens by itself: two long frames later, what he has
// just answered has led on.
inline constexpr float kLeadsOn = 0.25f;
