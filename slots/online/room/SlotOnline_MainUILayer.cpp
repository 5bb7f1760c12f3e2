#include "slots/online/room/SlotOnline_MainUILayer.h"

#include "common/pieces/Pieces.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/online/room/SlotOnline_GameUILayer.h"
#include "slots/online/table/SlotOnline_GameLogic.h"

namespace SLOTONLINE_NS {

SlotOnline_MainUILayer::SlotOnline_MainUILayer() {
    SlotOnline_GameLogic::shareGameLogic()->SetSlotOnlineMainUILogicIterface(this);
}

SlotOnline_GameUILayer* SlotOnline_MainUILayer::GetSeat(int seat) const {
    return seat >= 0 && seat < kSeats ? m_pSeat[seat].get() : nullptr;
}

void SlotOnline_MainUILayer::AddSeat(SlotOnline_GameUILayer* panel, int seat, const Vec2& place) {
    panel->setTablePos(seat);
    panel->setName("Seat" + std::to_string(seat));
    m_pSeat.at(seat) = PutAt(this, panel, place);
}

// Bars that have waited for the shop are free again if none opens.
void SlotOnline_MainUILayer::CallBackUserBuy() {
    if (Table().GetPlayer(kOwnSeat)) return Slot_BaseMainUILayer::CallBackUserBuy();
    Local().EndAutoSpins("the player has no seat");
    ReturnToIdle();
}

void SlotOnline_MainUILayer::CallBackRefreshMoney(int64_t coins) {
    Slot_BaseMainUILayer::CallBackRefreshMoney(coins);
    SlotOnline_PlayerNode* player = Table().GetPlayer(kOwnSeat);
    if (!player) return;
    player->m_info.llTotalCharge = VK_LogicLayer::m_UserInfo.iTotalInfullNum;
    const int vip = std::max<int>(player->m_info.cVipLevel, VK_LogicLayer::GetVip());
    player->m_info.cVipLevel = static_cast<int8_t>(vip);
    if (SlotOnline_GameUILayer* seat = GetSeat(kOwnSeat)) seat->CallBackRefreshMoney(coins);
}

}  // namespace SLOTONLINE_NS
