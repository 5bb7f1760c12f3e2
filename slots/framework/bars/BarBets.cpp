// The bet that the player chooses in the bottom bar, and whether he may play it.
#include <algorithm>
#include <cstdlib>

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "common/PropId.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/bars/Slot_BaseActBottom.h"
#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kLevelText = 11;
constexpr const char* kGameConf = "game_info_2.conf";
constexpr int kMostSections = 200;

Slot_BaseGameLogic* Logic() { return Slot_BaseGameLogic::shareGameLogic(); }

// The level that a game needs; -1 if the list of games doesn't tell.
int LevelLimit(int gameId) {
    for (int i = 0; i < kMostSections; ++i) {
        const std::string section = std::to_string(i);
        int id = 0, level = 0;
        if (GetConfValue(id, "game_id", kGameConf, section) != kConfFound) break;
        if (id != gameId) continue;
        GetConfValue(level, "lv_limit_ingame", kGameConf, section, "5");
        return level;
    }
    return -1;
}

// Coins that the props in the bag can pay instead of the player.
int64_t ValueOfBag() {
    const std::vector<int64_t> value = VK_LogicLayer::GetItemInfo(kPropCoinBox).value_config;
    const int64_t props = VK_LogicLayer::shareLogicLayer()->GetPropInfo(kPropCoinBox).iPropNum;
    return value.size() == 2 ? SlotProduct(value[1], props) : 0;
}

// The bet whose price is next to that; the lower one of two.
int NearestBet(int64_t price) {
    const BaseInfoBase& base = Local().m_baseInfo;
    int nearest = base.iMinBetIndex;
    const auto distance = [&](int bet) {
        return std::llabs(Logic()->getTotalPlayMoneyByBetIndex(bet) - price);
    };
    for (int bet = base.iMinBetIndex; bet <= base.iMaxBetIndex; ++bet)
        if (distance(bet) < distance(nearest)) nearest = bet;
    return nearest;
}

}  // namespace

// --- choosing

int Slot_BaseBottomUILayer::HighestBet() {
    const BaseInfoBase& base = Local().m_baseInfo;
    const int unlocked = Local().m_iUnLockBetIndex;
    return std::max(unlocked < 0 ? base.iMaxBetIndex : std::min(unlocked, base.iMaxBetIndex),
                    base.iMinBetIndex);
}

void Slot_BaseBottomUILayer::setBetIndex(int index) {
    Logic()->setBetIndex(index);
    const int bet = Local().m_iBetIndex;
    setTotalBet(Logic()->getTotalPlayMoney());
    for (const auto& mark : m_pMaxBetMark)
        if (mark) mark->setVisible(bet == Local().m_baseInfo.iMaxBetIndex);
    Slot_BaseActBottom* strip = Slot_BaseActBottom::shareBaseActBottom();
    if (strip && strip->isRunning()) strip->ChangeActIndex(bet);
    if (!m_pMainUILayer) return;
    m_pMainUILayer->CallBackDigDigChangeType(bet);
    m_pMainUILayer->ChangeButMoney();
}

void Slot_BaseVerticalBottomUILayer::setBetIndex(int index) {
    Slot_BaseBottomUILayer::setBetIndex(index);
    const bool isMax = m_habits.hasMaxBetTitle && Local().m_iBetIndex == Local().m_baseInfo.iMaxBetIndex;
    m_pMaxBetTitle->setVisible(isMax);
    m_pTotalBetTitle->setVisible(!isMax);
}

void Slot_BaseBottomUILayer::setTotalBet(int64_t total) {
    m_pTotalBetLabel->setString(BaseGlobal::GetMonyString(total, kGrouped));
}

void Slot_BaseBottomUILayer::ChooseBet(int index, const char* sound) {
    setBetIndex(index);
    if (m_pMainUILayer) m_pMainUILayer->CallBackUpdateFrame();
    // The player has found the bets that the sign on the button points to.
    const bool isFound = Local().m_iBetIndex == Local().m_iUnLockBetIndex;
    if (isFound && m_pPlusBtn->getChildByName(kUnLockSign)) OnShowTipsTime(0);
    if (sound) Slot_BaseSound::PlayEffectSound(sound);
}

void Slot_BaseBottomUILayer::SetMaxBet() { ChooseBet(HighestBet()); }

void Slot_BaseBottomUILayer::ChooseAllowedBet() {
    const int highest = HighestBet(), advised = Logic()->GetSeverShowMinBetIndex();
    ChooseBet(std::clamp(Local().m_iBetIndex, std::min(advised, highest), highest));
}

// Beyond both ends the other one follows.
void Slot_BaseBottomUILayer::StepBet(bool up) {
    const BaseInfoBase& base = Local().m_baseInfo;
    const int bet = Local().m_iBetIndex;
    const int advised = std::max(base.iMinBetIndex, Logic()->GetSeverShowMinBetIndex());
    if (!up) return ChooseBet(bet - 1 < advised ? HighestBet() : bet - 1, "game_minusbet");
    if (bet >= base.iMaxBetIndex)
        return ChooseBet(Local().m_iUseServerMinBet > 0 ? advised : base.iMinBetIndex, "game_plusbet");
    const bool isLocked = bet >= HighestBet();
    ChooseBet(isLocked ? HighestBet() : bet + 1, "game_plusbet");
    if (isLocked && m_pMainUILayer) m_pMainUILayer->CallBackOpenBetUnLockTips();
}

void Slot_BaseBottomUILayer::ChangeBetMoneySmall() {
    const BaseInfoBase& base = Local().m_baseInfo;
    for (int bet = base.iMaxBetIndex; bet >= base.iMinBetIndex; --bet) {
        if (Logic()->getTotalPlayMoneyByBetIndex(bet) > Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney)
            continue;
        return ChooseBet(bet);
    }
}

void Slot_BaseBottomUILayer::SetBetAdviceIndex() {
    const int divisor = Local().m_iBetAdviceDivisor, bet = Local().m_iBetIndex;
    if (divisor <= 0) return setBetIndex(bet);
    const int advised =
        NearestBet(std::max<int64_t>(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney, 0) / divisor);
    const int unlocked = Local().m_iUnLockBetIndex, least = Logic()->GetSeverShowMinBetIndex();
    if (least > advised && least <= unlocked) return setBetIndex(least);
    if (advised <= bet) return setBetIndex(bet);
    setBetIndex(unlocked >= 0 ? std::min(unlocked, advised) : advised);
}

// --- what the player may play

bool Slot_BaseBottomUILayer::judgeMoneyEnough() {
    int64_t bag = 0;
    if (m_pMainUILayer) {
        if (m_pMainUILayer->GetMainUiType() != Slot_BaseMainUILayer::kSpinAsked) bag = ValueOfBag();
        m_pMainUILayer->ChangeButMoney();
    }
    if (Local().m_iAutoSpinNum == 0)
        VK_LogicLayer::shareLogicLayer()->SetPipFlagToJava(VK_LogicLayer::kPipInGame);
    const int64_t coins = AddAmount(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney, bag);
    return Logic()->getTotalPlayMoney() <= coins && judgeBetLimit();
}

bool Slot_BaseBottomUILayer::judgeGameLevel() {
    if (Logic()->IsInReplayGame()) return true;
    const Slot_BaseLogicInfo& player = Slot_BaseGameLogic::m_baseLogicInfo;
    if (m_iLevelLimit < 0) m_iLevelLimit = LevelLimit(player.m_iGameID);
    if (player.m_fNowExp >= m_iLevelLimit) return true;
    if (m_pMainUILayer)
        m_pMainUILayer->CallBackLevelNotEnough(
            FormatText(Slot_BaseText::g_szSlotText[kLevelText], m_iLevelLimit));
    return false;
}

int Slot_BaseBottomUILayer::UnLockBets() {
    const int unlocked = Local().m_iUnLockBetIndex, now = Logic()->getBetUnLockIndex();
    if (unlocked < 0 || unlocked >= now) return -1;
    Local().m_iUnLockBetIndex = now;
    return unlocked + 1;
}

bool Slot_BaseBottomUILayer::judgeBetLimit() {
    if (UnLockBets() >= 0) showBetUnLockTips({-375, 98});
    return true;
}

bool Slot_BaseVerticalBottomUILayer::judgeBetLimit() {
    const int bet = UnLockBets();
    const int64_t coins = Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney;
    if (bet >= 0 && coins >= Logic()->getTotalPlayMoneyByBetIndex(bet)) showBetUnLockTips({-207, 250});
    return true;
}

}  // namespace SLOTCOMMON_NS
