// A player in the room of a betting game.
#pragma once

#include "games/betting/BettingMessages.h"

namespace ns_bgame_qv_game {

struct B_PlayerNode {
    void ResetNode() { *this = {}; }
    // All but the seat.
    void Take(const BClientPlayerInfo& record);
    // Records and pointers to them read alike.
    B_PlayerNode* operator->() { return this; }

    int m_iUserID = 0;
    std::string m_szNickName, m_szHeadImg;
    int64_t m_llMoney = 0, m_llLottery = 0;
    float m_fLevel = 0;
    int m_iInfo5 = 0;  // picks the head of a player without a picture
    int m_iSeat = -1;
    uint8_t m_cInfo6 = 0;  // 0 is male
    int64_t m_llInfo1 = 0;
    int m_iInfo2 = 0;  // this and the next two are the figures on the player's card
    int64_t m_llInfo3 = 0, m_llInfo4 = 0;
    int8_t m_cVipType = 0;
    int m_iInfo7 = 0;  // the frame prop of the head
    int m_iInfo8 = 0, m_iInfo9 = 0, m_iInfo10 = 0, m_iInfo11 = 0;
    int64_t m_llInfo12 = 0, m_llInfo13 = 0, m_llInfo14 = 0, m_llInfo15 = 0;
};

// A level from a server, so that its whole part can be taken: what isn't a level is 0.
float SoundLevel(float level);

}  // namespace ns_bgame_qv_game
