// Where a tap on a piece of news leads.
#pragma once

#include <string>

#include "common/pieces/Pieces.h"
#include "lobby/main/RunningLobby.h"

// A numbered action of the lobby with its arguments. Left as it is, it lets the chain of pop-ups go on.
struct NewsAction {
    int id = kActionNext;
    std::string text1 = {}, text2 = {};
    int param = 0;

    bool operator==(const NewsAction&) const = default;
};

// Does nothing unless the lobby is on stage. It takes a copy, since actions read the files of the news again.
inline void RunNewsAction(NewsAction action) {
    if (VK_QvLobbyLayer* lobby = RunningLobby())
        lobby->CallBackLobbyEvent(action.id, action.text1, action.text2, action.param);
}

// The window goes at the end of the frame, and lives until then whatever the action does. Who follows the
// news is left alone by further pop-ups.
inline void LeaveNews(Node* window, const NewsAction& action = {}) {
    RemoveSoon(window);
    const bool leadsAway = action.id != kActionNext && action.id != kActionPopupBulletins;
    if (VK_QvLobbyLayer* lobby = leadsAway ? RunningLobby() : nullptr) lobby->StopPopups();
    RunNewsAction(action);
}
