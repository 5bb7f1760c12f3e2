#include "slots/online/room/SlotOnline_GameUILayer.h"

#include "common/pieces/Pieces.h"
#include "lobby/logic/records/Shop.h"
#include "slots/online/room/SlotOnline_PlayerDetailsInfo.h"
#include "slots/online/room/SlotOnline_PlayerInfo.h"
#include "slots/online/room/SlotOnline_TopUILayer.h"
#include "slots/online/table/SlotOnline_GameLogic.h"

namespace SLOTONLINE_NS {

// --- the details

void SlotOnline_GameUILayer::CallBackUserDetails(const SlotOnline_PlayerNode* player) {
    for (int seat = 0; m_pRoomLayer && seat < SlotOnline_MainUILayer::kSeats; ++seat) {
        SlotOnline_GameUILayer* other = m_pRoomLayer->GetSeat(seat);
        if (other && other != this) other->CallBackCloseUserDetails();
    }
    if (!player) return;
    OpenDetails(make<SlotOnline_PlayerDetailsInfo>(this), player, this,
                Vec2(-34, player->IsMyself() ? 79 : 0), WindowOrder());
}

void SlotOnline_GameUILayer::OpenDetails(SlotOnline_PlayerDetailsInfo* details,
                                         const SlotOnline_PlayerNode* player, Node* parent, const Vec2& place,
                                         int z) {
    if (m_pDetails) return;
    details->InitInfo(player);
    m_pDetails = PutAt(parent, details, place, z);
}

void SlotOnline_GameUILayer::CallBackCloseUserDetails() { Close(m_pDetails); }

// --- the spin

std::optional<bool> SlotOnline_GameUILayer::BeginSeatSpin(int unitBet, int betNum) {
    SlotOnline_PlayerNode* player = Table().GetPlayer(m_iTablePos);
    if (m_iMainUiType != kSpinIdle || !player) return {};
    m_iMainUiType = kSpinAsked;
    resetRoll();
    PlayerInfoMsg& info = player->m_info;
    if (info.iFreeLeft > 0) {
        --info.iFreeLeft;
        if (m_pPlayerInfo) m_pPlayerInfo->setFreeSpinNum(info.iFreeLeft, info.iFreeTotal, true);
        return true;
    }
    const int64_t price = Table().getTotalPlayMoneyByUnitBetAndBetNum(m_iTablePos, unitBet, betNum);
    player->SetMoney(AddAmount(player->GetMoney(), -std::max<int64_t>(price, 0)));
    if (m_pPlayerInfo) {
        m_pPlayerInfo->setMoney(player->GetMoney());
        m_pPlayerInfo->setTotalWin(0);
    }
    return false;
}

void SlotOnline_GameUILayer::doStartGame(int unitBet, int betNum) {
    const std::optional<bool> isFree = BeginSeatSpin(unitBet, betNum);
    if (!isFree.has_value()) return;
    SlotBaseMainStopAllSound();
    SlotOnline_GameLogic::shareGameLogic()->SendGameReadyReq(*isFree, unitBet, betNum);
    startRoll();
}

// What a running free game has won isn't among the shown coins yet.
void SlotOnline_GameUILayer::doReadyGame(int unitBet, int betNum) {
    const std::optional<bool> isFree = BeginSeatSpin(unitBet, betNum);
    if (!isFree.has_value()) return;
    startRoll();
    if (!m_pPlayerInfo) return;
    m_pPlayerInfo->setBetMoney(Table().getTotalPlayMoneyByUnitBetAndBetNum(m_iTablePos, unitBet, betNum));
    if (!*isFree) return m_pPlayerInfo->setFreeSpinNum(0, 0, false);
    const SlotOnline_PlayerNode& player = *Table().GetPlayer(m_iTablePos);
    const int64_t won = std::max<int64_t>(+player.m_info.llFreeWin, 0);
    m_pPlayerInfo->setMoney(AddAmount(player.GetMoney(), -won));
    m_pPlayerInfo->setTotalWin(won);
}

// --- the shop

void SlotOnline_GameUILayer::CallBackUserBuy() {
    if (!m_pRoomLayer) return;
    auto* bar = dynamic_cast<SlotOnline_TopUILayer*>(m_pRoomLayer->m_pTopUILayer.get());
    if (bar ? bar->checkBtnStatus() : m_pRoomLayer->CanShowShop()) m_pRoomLayer->CallBackUserBuy();
}

void SlotOnline_GameUILayer::CallBackRefreshMoney(int64_t coins) {
    if (!m_pPlayerInfo) return;
    m_pPlayerInfo->addMoney(coins, 0);
    if (const SlotOnline_PlayerNode* player = Table().GetPlayer(m_iTablePos))
        m_pPlayerInfo->setVipLevel(player->m_info.cVipLevel);
}

void SlotOnline_GameUILayer::CallBackCloseShop(int) {
    m_iMainUiType = kSpinIdle;
    if (m_pRoomLayer) m_pRoomLayer->ReturnToIdle();
}

}  // namespace SLOTONLINE_NS
