// What a betting game is entered with.
#pragma once

#include <cstdint>
#include <string>

#include "lobby/logic/records/GameNumbers.h"

namespace ns_bgame_qv_game {

// The host fills it in, the view and its logic each keep a copy, and the logic's goes back to the host.
struct B_GlobalInfo {
    int m_iUserID = 0;
    std::string m_szToken;
    int m_iShowID = 0;
    // Where the player still has a game: his lock there, and the server. Both or none.
    int m_iLockServerID = 0, m_iLockRoomID = 0;
    int64_t m_llMoney = 0, m_llLottery = 0;
    // The device's settings, in the logic's copy only.
    float m_fMusicVolume = 0, m_fEffectVolume = 0;
    bool m_bSettingFlag = false, m_bMusicOn = false, m_bEffectOn = false;
    int m_iSettingValue = 0;
    std::string m_szNickName;
    bool m_bShowDebug = false;
    int m_iGameID = 0;
    int m_iBullOff = 0;  // drops bulletins
    int m_iGameWinNum = 0;
    std::string m_szUseSection;
};

}  // namespace ns_bgame_qv_game
