#include "slots/families/orbs/Slot_OrbMainUILayer.h"

#include "framework/FormatText.h"
#include "slots/families/orbs/Slot_OrbLogic.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// Seconds in which a paid spin counts what the scatters and the orbs add. One second after it has begun to,
// the next automatic spin may empty the bar.
static constexpr float kExtraCount = 0.7f;

// An amount stands on the first of these cells that has its symbol: from the middle outwards.
static constexpr int kAmountCells[MultiplierBoard::kCells] = {12, 17, 11, 13, 16, 18, 5,  6,  7,  8,
                                                              9,  10, 14, 15, 19, 20, 21, 22, 23, 24,
                                                              0,  1,  2,  3,  4,  25, 26, 27, 28, 29};

static CascadeStyle WithOrbHabits(CascadeStyle style) {
    style.scattersToWin = 4;
    style.keepsStripOnResume = true;
    style.ruleTips = Vec2(-585, 37);
    return style;
}

Slot_OrbMainUILayer::Slot_OrbMainUILayer(OrbRecords records, OrbStyle style)
    : Slot_MultiplierMainUILayer(WithOrbHabits(style.cascade)),
      m_records(records),
      m_orbs(std::move(style)) {}

// --- the spin

void Slot_OrbMainUILayer::resetRoll() {
    Slot_MultiplierMainUILayer::resetRoll();
    Frame().removeAllItem();
    Frame().SetAddMoney(0);
}

int Slot_OrbMainUILayer::TakeSpin(int unitBet, int betNum) {
    const int kind = Slot_MultiplierMainUILayer::TakeSpin(unitBet, betNum);
    if (kind == kFreeSpin) Frame().setFreeGameNum(true, Base().iFreeLeft);
    return kind;
}

// --- a grid wins

int64_t Slot_OrbMainUILayer::CoinsOf(int64_t prize) {
    return SlotProduct<int64_t>(prize, Base().iUnitBets[std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1)]);
}

float Slot_OrbMainUILayer::ShowStepWin() {
    Slot_BaseSound::PlayEffectSound(m_orbs.winSound);
    CountWinOfGrid(0, 1);
    for (const int cell : Winners())
        if (ShowsItsWin(Rule().getItemId(cell))) EffectsAs().ShowSymbolItemAni(Rule().getItemId(cell), cell);
    ShowAmounts();
    return 0.75f;
}

void Slot_OrbMainUILayer::ShowAmounts() {
    const Slot_BasePrizeResult& found = Rule().getSlotPrizeResult();
    m_vcLastPrizeLine.clear();
    for (const Slot_BasePrizeItem& item : std::span(found.stPrizeItem).first(found.iPrizeItemCount)) {
        const SymbolWin win{item.iLineType, item.iItemId, CoinsOf(item.iPrize)};
        if (win.symbol != MultiplierBoard::kScatter) m_vcLastPrizeLine.push_back(win);
        const auto cell =
            std::ranges::find_if(kAmountCells, [&](int each) { return found.iResult[each] == win.symbol; });
        if (cell != std::end(kAmountCells)) EffectsAs().ShowNumAni(*cell, win.amount);
    }
}

float Slot_OrbMainUILayer::RemoveWinners() {
    constexpr int kLastSound = 5;
    Slot_BaseSound::PlayEffectSound(
        FormatText(m_orbs.removeSound, std::min(m_orbs.firstRemoveSound + m_last.step.index, kLastSound)));
    for (const int cell : m_last.Winners()) {
        if (Vanishes(cell)) TakeOffReel(cell);
        if (ShowsItsWin(m_last.codes[cell])) EffectsAs().playItemShowEliminateEffect(cell);
    }
    for (const SymbolWin& win : m_vcLastPrizeLine)
        Frame().addItemAndShowAni(win.count, win.symbol, win.amount, true);
    return m_orbs.removal;
}

// --- the chain is over

void Slot_OrbMainUILayer::BeforePaying() {
    if (Result().CollectsOrbs()) return CollectOrbs();
    if (!IsFreeSpin()) CountScatterWin(kExtraCount);
    EndChain();
}

void Slot_OrbMainUILayer::CountScatterWin(float seconds) {
    if (Result().ScatterWin() < 1) return;
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    AddToBar(Result().ScatterWin(), seconds);
    Frame().SetAddMoney(Result().ScatterWin(), seconds);
}

void Slot_OrbMainUILayer::CollectOrbs() {
    const bool hasOrbs = !BonusCells().empty();
    const bool follows = hasOrbs && IsFreeSpin() && Frame().m_iFreeTotalMultiple >= 1;
    if (follows) FlyFreeMultiple(Frame().m_iFreeTotalMultiple);
    if (!hasOrbs) {  // the room multiplies all the same
        Frame().SetWinMoney(
            Result().SymbolWinTimes(IsFreeSpin() ? Result().iFreeMultiple : Result().iMultiple), 0);
        if (IsFreeSpin()) ShowFreeGameCounters();
    }
    CallBackBonusContinueFly(follows);
}

void Slot_OrbMainUILayer::FlyToFrame(Label* label, ActionInterval* flight, int value,
                                     Slot_MultiplierFrame::Turn turn) {
    addChild(label, 0, "flying multiple");
    label->runAction(Sequence::create(
        flight, CallFunc::create([=, this] { Frame().SetMultiple(value, turn); }), RemoveSelf::create()));
}

// The bar has the wins of the grids already. What scatters win in a free spin comes with the spins that they
// add.
void Slot_OrbMainUILayer::CallBackBonusFlyEnd() {
    if (IsFreeSpin()) {
        AddToBar(FreeSpinGain(), m_orbs.freeExtraCount);
    } else {
        m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
        AddToBar(AddAmount(AddAmount(ChainWin(), OrbBagShare()), -ShownTotalWin()), kExtraCount);
        if (Result().ScatterWin() >= 1) Frame().SetAddMoney(Result().ScatterWin(), kExtraCount);
    }
    EndChain(1);
}

// --- free games

int Slot_OrbMainUILayer::SpinsToEnter(int counted) const {
    return m_records.left.iFreeGameEnterNum > 0 ? m_records.left.iFreeGameEnterNum : counted;
}

int Slot_OrbMainUILayer::SpinsToAdd(int counted) const {
    return m_records.left.iFreeGameAddNum > 0 ? m_records.left.iFreeGameAddNum : counted;
}

float Slot_OrbMainUILayer::ShowFreeGameTrigger(bool isAdded) {
    isAdded ? CountScatterWin(1) : Frame().setFreeGameTotalNum(0);
    doRemoveItemEffect(0);
    return ShowScatterPay(isAdded);
}

void Slot_OrbMainUILayer::ShowFreeGameCounters() {
    Frame().setFreeGameNum(true, Base().iFreeLeft);
    Frame().setFreeGameTotalNum(Result().iFreeMultiple);
}

float Slot_OrbMainUILayer::ExtendFreeGames() {
    ShowFreeGameCounters();
    return Slot_MultiplierMainUILayer::ExtendFreeGames();
}

// --- resuming

void Slot_OrbMainUILayer::ResumeFreeGames() {
    ShowFreeGame(true);
    ShowFreeGameCounters();
}

int64_t Slot_OrbMainUILayer::HeldBackWin() {
    return Base().iFreeLeft < Base().iFreeTotal ? Base().llFreeWin : 0;
}

// The grid that is still to be shown will add its own rows.
void Slot_OrbMainUILayer::ResumeChain() {
    Slot_MultiplierMainUILayer::ResumeChain();
    if (Step().index < 1) return;
    const auto& rule = static_cast<const Slot_BaseSpeGameRule&>(Rule());
    const int64_t earlier =
        int64_t{m_records.left.iWinItemCount} - Rule().getSlotPrizeResult().iPrizeItemCount;
    for (const auto [symbol, count] :
         m_records.winItems.first(std::clamp<int64_t>(earlier, 0, kOrbWinItems))) {
        const int prize = rule.getItemPrizesByItemIdAndNum(symbol, AddAmount(count, -1));
        Frame().addItemAndShowAni(count, symbol, CoinsOf(prize), false);
    }
}

}  // namespace SLOTCOMMON_NS
