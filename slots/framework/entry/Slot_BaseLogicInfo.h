// With what a slot game starts, and what comes back from it.
#pragma once

#include <cstdint>
#include <string>

namespace SLOTCOMMON_NS {

// The entry layer fills it from the records of the player and the lobby. While the game runs,
// Slot_BaseGameLogic::m_baseLogicInfo is the one that counts; when it ends, the lobby takes over coins and
// switches.
struct Slot_BaseLogicInfo {
    int m_iUserID = 0;
    std::string m_szNickName = {};
    std::string m_szUserToken = {};
    int m_iShowID = 0;
    float m_fNowExp = 0;  // the player's level, and behind the point the way to the next one
    std::string m_szHeadUrl = {};
    int64_t m_lMoney = 0;  // the player's coins, as the screen shows them
    int m_iActiCoin = 0;
    int m_iGameID = 0;        // a SLOT_SUB_GAME_ID
    int m_iLanguageType = 0;  // which resources the theme loads
    std::string m_szWebMsgUrl = {};
    int m_iAgentID = 0;
    int m_iLobbyVersion = 0;
    bool m_bUseServerID = false;  // the lobby has chosen these two; else the game looks for a room
    int m_iCenterServerID = 0, m_iInfoServerID = 0;
    bool m_bOpenMusic = false, m_bOpenSound = false;
    float m_fOpenMusic = 0, m_fOpenSound = 0;  // volumes from 0 to 1
};

}  // namespace SLOTCOMMON_NS
