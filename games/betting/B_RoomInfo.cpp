#include "games/betting/B_RoomInfo.h"

#include <algorithm>

namespace ns_bgame_qv_game {

B_RoomInfo::~B_RoomInfo() {
    if (g_pRoomInfo == this) g_pRoomInfo = nullptr;
}

B_RoomInfo* B_RoomInfo::sharedRoomInfo() {
    static B_RoomInfo plain;
    return g_pRoomInfo ? g_pRoomInfo : &plain;
}

void B_RoomInfo::Reset() {
    constexpr int kLastingValues = 3;
    m_iState = kPhaseNone;
    m_iRoomParam = -1;
    m_fRoomParam = 1;
    m_SelfNode.ResetNode();
    m_iLvUpAward = 0;
    std::fill(m_llGameInfo.begin() + kLastingValues, m_llGameInfo.end(), 0);
    OneGameReset();
}

void B_RoomInfo::QueueChat(const BChat& chat, bool own) {
    constexpr size_t kMostLines = 500;
    if (m_ChatQueue.size() >= kMostLines) return;
    m_ChatQueue.insert(own ? m_ChatQueue.begin() : m_ChatQueue.end(),
                       {chat.iUserID, chat.iInfo5, chat.iInfo7, chat.iVipType, chat.szNickName.View(),
                        chat.szHeadImg.Text(), chat.cKind, chat.cSoundIndex, chat.szText.Text()});
}

}  // namespace ns_bgame_qv_game
