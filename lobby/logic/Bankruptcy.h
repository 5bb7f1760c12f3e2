// For players who come back from a game with next to nothing.
#pragma once

#include "lobby/logic/VK_LogicLayer.h"

// Leaves a mark for the lobby if there is no relief left either; once for each player.
inline void MarkBankruptcy() {
    constexpr const char* kMark = "key_send_bankruptcy";
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    if (user.iMoney >= VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney || user.iRemainReliefTimes > 0) return;
    if (VK_LogicLayer::GetUserLocalDefaultInfoInt(kMark) == 0)
        VK_LogicLayer::SetUserLocalDefaultInfoInt(kMark, 1);
}
