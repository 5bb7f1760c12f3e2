// Which activities a slot game shows, and what they do to the spin.
#include <algorithm>

#include "app/ActivityTask.h"
#include "app/net/CoinRace.h"
#include "common/PropId.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/VKFeatureCardGiftModel.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {
namespace {

bool HasTalismanFor(int gameId) {
    const auto& talisman = VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo;
    return talisman.iLuckID > 0 && gameId > 0 &&
           std::ranges::find(talisman.iGameID, gameId) != std::end(talisman.iGameID);
}

}  // namespace

bool Slot_BaseGameLogic::CheckCanShowAct(int kind, int) {
    if (IsInReplayGame()) return kind == kBarSpeedButton;
    VK_LogicLayer* lobby = VK_LogicLayer::shareLogicLayer();
    const int game = m_baseLogicInfo.m_iGameID;
    switch (kind) {
        case kBarTask: return m_baseActInfo.m_bActCoin && CanShowTask(m_baseActInfo.m_task);
        case kBarBuyFreeGame: return m_BaseBuyFreeGameInfo.iKind >= 1;
        case kBarSpinSkin: return lobby->CheckSlotSpinSkin();
        case kBarSpeedButton: return lobby->m_iSlotAddSpeedFlag >= 1;
        case kBarTurboBet: return m_bTurboBet && CheckTurboBetEndTime() && m_iTurboMinBetIndex >= 0;
        case kBarCoinRank: return CoinRace::IsRunning();
        case kBarTalisman: return HasTalismanFor(game);
        case kBarDigDig: return lobby->CheckActOpenFlag(kActDigDig);
        case kBarIsland: return lobby->CheckActOpenFlag(kActIsland);
        case kBarTaskWheel: return HasFlag(UserFlag::kTaskWheel);
        case kBarFeatureCard:
            return lobby->CheckShowFeatureCardGift() &&
                   VKFeatureCardGiftModel::getInstance()->m_iGameID == game;
        default: return false;
    }
}

void Slot_BaseGameLogic::ParseResultFlag(int) {
    const Slot_BaseGameRule& rule = GameRule();
    std::vector<int> cells;
    for (int cell = 0; cell < rule.getGridCount(); ++cell)
        if (!rule.judgeGridDisabled(cell) && CanCarryActCoin(rule.getItemId(cell))) cells.push_back(cell);
    PutActCoins(std::move(cells));
}

void Slot_BaseGameLogic::PutActCoins(std::vector<int> cells) {
    m_iResultFlag = {};
    if (!m_baseActInfo.m_bActCoin) return;
    for (; !cells.empty() && m_baseActInfo.m_iPendingCoin > 0; --m_baseActInfo.m_iPendingCoin) {
        const int chosen = Random::between(0, static_cast<int>(cells.size()) - 1);
        m_iResultFlag[cells[chosen]] = 1;
        cells.erase(cells.begin() + chosen);
        m_baseLogicInfo.m_iActiCoin = AddAmount(m_baseLogicInfo.m_iActiCoin, 1);
    }
}

void Slot_BaseGameLogic::PutRestOfActCoins(int symbol) {
    const SlotCells placed = m_iResultFlag;
    std::vector<int> cells;
    for (int cell = 0; cell < GameRule().getGridCount(); ++cell)
        if (!GameRule().judgeGridDisabled(cell) && GameRule().getItemId(cell) == symbol)
            cells.push_back(cell);
    PutActCoins(std::move(cells));
    for (int cell = 0; cell < kSlotCells; ++cell) m_iResultFlag[cell] |= placed[cell];
}

bool Slot_BaseGameLogic::CheckUseBuyFeatureProp() {
    return m_iBuyFeatureMinBetIndex > 0 || VK_LogicLayer::shareLogicLayer()->CheckUsePropCardFlag();
}

void Slot_BaseGameLogic::ClearUseBuyFeatureProp() {
    m_iBuyFeatureMinBetIndex = 0;
    VK_LogicLayer::shareLogicLayer()->InitUsePropCardInfo();
}

bool Slot_BaseGameLogic::CheckHaveBuyFeatureCard() {
    const VK_LogicLayer& lobby = *VK_LogicLayer::shareLogicLayer();
    const auto isUsable = [&](const PropInfo& prop) {
        return prop.iPropNum != 0 && prop.iGameID == m_baseLogicInfo.m_iGameID &&
               (prop.iLastTime == 0 || prop.iLastTime > VK_LogicLayer::GetServerTime());
    };
    return std::ranges::any_of(VK_LogicLayer::m_vcItemInfo, [&](const VK_ItemInfo& item) {
        if (item.prop_type != kPropFreeSpins || item.package_show < 1 ||
            item.min_version > VK_LogicLayer::m_LobbyInfo.iVersion)
            return false;
        std::vector<PropInfo> props;
        lobby.GetPoropInfos(item.prop_id, props);
        return std::ranges::any_of(props, isUsable);
    });
}

bool Slot_BaseGameLogic::CheckTurboBetEndTime() {
    return m_iTurboEndTime > 0 && VK_LogicLayer::GetServerTime() < m_iTurboEndTime;
}

int Slot_BaseGameLogic::GetActIDByDropPropId(int propId) {
    if (propId >= kPropShovel1 && propId <= kPropShovel3) return kActDigDig;
    return propId == kPropPearl ? kActIsland : 0;
}

bool Slot_BaseGameLogic::CheckDropPropId(int propId, int activityId) {
    return activityId == kActDigDig && GetActIDByDropPropId(propId) == kActDigDig &&
           VK_LogicLayer::shareLogicLayer()->CheckActOpenFlag(kActDigDig);
}

const std::array<int, 2>* Slot_BaseGameLogic::GetDropPropActLimit(int activityId) {
    return activityId == kActDigDig ? &m_iDigDigLimit : nullptr;
}

int Slot_BaseGameLogic::CheckPlayIndexForDigDIgType() {
    const int bet = m_baseLocalInfo.m_iBetIndex;
    return bet <= m_iDigDigLimit[0] ? kPropShovel1 : bet <= m_iDigDigLimit[1] ? kPropShovel2 : kPropShovel3;
}

}  // namespace SLOTCOMMON_NS
