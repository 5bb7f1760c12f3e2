// What the shell leaves to higher rooms. They put in their functions at start-up; until then nothing happens.
#pragma once

#include <functional>
#include <map>
#include <string>

class IWorldChatCallBack;

struct ShellHooks {
    static ShellHooks& Get() {
        static ShellHooks hooks;
        return hooks;
    }

    // More modules for scripts, after those of the engine and the framework.
    std::multimap<int, std::function<void()>> scriptModules;
    // What else is loaded before the lobby, by percent: 20 to 55 sheets, 75 the chat, 95 activities and shop.
    std::multimap<int, std::function<void()>> lobbyLoading;
    // A scene has come on stage, which keeps the flow of purchases for as long as it's there.
    std::function<void()> hostPurchases = [] {};

    // The player goes back to the login.
    std::function<void()> loggedOut = [] {};

    // The connection to the chat: every frame; the player is back and may have lost it; the scene goes; the
    // player has entered a game.
    std::function<void()> pumpChat = [] {}, renewChat = [] {}, closeChat = [] {};
    std::function<void(int game)> tellChatOfGame = [](int) {};
    // A screen begins or ends to hear what is said to the world.
    std::function<void(IWorldChatCallBack* screen, bool hears)> hearChat = [](IWorldChatCallBack*, bool) {};
};

// What the lobby does by itself when it comes next.
struct LobbyEntry {
    static inline int m_iAutoGameType = 0;  // 1 a server's game, 2 the last one, 3 any table
    static inline int m_iIFAutoGame = 0;    // the game
    static inline int m_iIntoCenterServerID = 0, m_iInfoServerID = 0;
    static inline int m_iTrackUserID = 0;      // the player whom to follow
    static inline int m_iIFLobbyIntoRoom = 0;  // 1: the player has come from the lobby into the room
};
