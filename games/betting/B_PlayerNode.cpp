#include "games/betting/B_PlayerNode.h"

namespace ns_bgame_qv_game {

void B_PlayerNode::Take(const BClientPlayerInfo& record) {
    *this = {.m_iUserID = record.iUserID,
             .m_szNickName = record.szNickName.Text(),
             .m_szHeadImg = record.szHeadImg.Text(),
             .m_llMoney = record.llMoney,
             .m_llLottery = record.llLottery,
             .m_fLevel = SoundLevel(record.fLevel),
             .m_iInfo5 = record.iInfo5,
             .m_iSeat = m_iSeat,
             .m_cInfo6 = record.cInfo6,
             .m_llInfo1 = record.llInfo1,
             .m_iInfo2 = record.iInfo2,
             .m_llInfo3 = record.llInfo3,
             .m_llInfo4 = record.llInfo4,
             .m_cVipType = record.cVipType,
             .m_iInfo7 = record.iInfo7,
             .m_iInfo8 = record.iInfo8,
             .m_iInfo9 = record.iInfo9,
             .m_iInfo10 = record.iInfo10,
             .m_iInfo11 = record.iInfo11,
             .m_llInfo12 = record.llInfo12,
             .m_llInfo13 = record.llInfo13,
             .m_llInfo14 = record.llInfo14,
             .m_llInfo15 = record.llInfo15};
}

float SoundLevel(float level) {
    constexpr float kBeyondAll = 1e9f;
    return level > 0 && level < kBeyondAll ? level : 0;
}

}  // namespace ns_bgame_qv_game
