// What the lobby does by itself when it comes next.
#pragma once

struct LobbyEntry {
    // The player may be told first that he still plays that game.
    enum AutoGameType { kAskAboutGame = 1, kOpenActivity = 2, kEnterGame = 3 };
    static inline int m_iAutoGameType = 0;
    static inline int m_iIFAutoGame = 0;  // the game
    static inline int m_iIntoCenterServerID = 0, m_iInfoServerID = 0;
    static inline int m_iTrackUserID = 0;          // the player whom to follow
    static inline int m_iIFLobbyIntoRoom = 0;      // 1: the player has come from the lobby into the room
    static inline int m_iShopBackFlag = 0;         // the shop wants to be open again
    static inline int m_iIfShowMoreGameLayer = 0;  // -1: the panel of more games opens with the lobby
};
