// The games of the lobby.
#pragma once

#include <cstdint>
#include <string>

struct GameInfo {
    int iEntryKind = 0;  // 0 a game; -1 to -3 lead to lists of more games, and iGameID repeats the number
    int iGameID = 0;
    int iGameState = 1;               // 1 open, -1 coming soon
    std::string szErrorText = {};     // shown in place of a game that isn't open
    int iLvLimit = 0, iVipLimit = 0;  // the levels that it takes
    int iOrderNum = 0;
    std::string szGameName = {};
    // Of games in script; the folder holds the resources of others too
    std::string szLuaGameDir = {}, szLuaGameMain = {};
    std::string szLuaGameSize = {};  // asked before a download
    int iIfDownRes = 0;              // 1: it brings its own resources
    int iDownResVersion = 0;
    bool bResLoaded = false;  // they have been fetched for this entry
    int iVenuesType = 1;      // 2: not among the "more games"
    int iLastVar = 0;         // the oldest version of the application that can play it
    int iImgFlag = 0;         // 1 new, 2 popular
    int64_t llVipChatLimit = 0;
    int iFlagStartTime = 0, iFlagEndTime = 0;
};

// The slot game that is being played again from its records, and who has played it.
struct SlotReplay {
    bool m_bInReplayGame = false;
    int m_iReplaySpinIndex = 0;  // the next record
    int m_iReplayGameID = 0;
    int m_iReplayOwnerID = 0;
    std::string m_szReplayNickName;
    int m_iReplayIconID = 0, m_iReplaySex = 0, m_iReplayVip = 0, m_iReplayPropID = 0;
    int64_t m_llReplayTotalBet = 0;
    std::string m_szReplayId;
};

// The prop that buys a feature of the slot game entered next.
struct UsePropCard {
    int iFlag = 0;  // 1: one was chosen
    int iSubID = 0, iPropID = 0;
};
