#include "slots/families/cascade/Slot_CascadeMainUILayer.h"

#include <algorithm>

#include "slots/families/cascade/CellCode.h"
#include "slots/families/cascade/FallMap.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseHeightenedRoller.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Slot_CascadeMainUILayer::Slot_CascadeMainUILayer(const CascadeStyle& style) : m_cascade(style) {
    m_bRefusesInOwnBox = true;
    m_bChecksBetLock = style.checksBetLock;
    m_fFreeGamePause = style.beforeFreeGame;
    m_fNextSpinPause = style.beforeNextSpin;
}

void Slot_CascadeMainUILayer::onEnter() {
    m_bChainIsOver = Logic()->IsInReplayGame();  // the player's own chain isn't part of that
    m_iEliminateCount = GetCanEliminateByInfo() ? Step().index - 1 : -1;
    Slot_BaseMainUILayer::onEnter();
}

CascadeStep Slot_CascadeMainUILayer::Step() const {
    constexpr int kLongestChain = 10'000;
    const CascadeStep step = StepOfResult();
    return {std::clamp(step.index, 0, kLongestChain), std::max<int64_t>(step.win, 0),
            std::max<int64_t>(step.maxWin, 0), std::max(step.maxMultiple, 0)};
}

CellEffects* Slot_CascadeMainUILayer::Cells() const {
    const auto* effects = dynamic_cast<Slot_BaseEffectMain*>(m_pEffectMain.get());
    return effects ? &effects->Cells() : nullptr;
}

// --- the spin

void Slot_CascadeMainUILayer::startRoll() {
    m_iEliminateCount = -1;
    m_iAddedSpins = 0;
    m_bCascadePending = false;
    Slot_BaseMainUILayer::startRoll();
}

void Slot_CascadeMainUILayer::stopRoll() {
    for (const auto& reel : m_pRoller)
        if (reel && (!reel->HasLanded() || m_cascade.clearsOnStop)) reel->stopRoll(false);
}

// In the middle of a chain the button only ends automatic spins.
void Slot_CascadeMainUILayer::doFastStop() {
    if (m_cascade.clearsOnStop && m_iMainUiType == kSpinRolling) doRemoveItemEffect(0);
    Slot_BaseMainUILayer::doFastStop();
}

void Slot_CascadeMainUILayer::CallBackGameInfoNotice() {
    if (!m_bCascadePending && m_iMainUiType != kSpinRolling) return log("a result has come unasked");
    m_bChainIsOver = false;
    m_iAddedSpins = AddAmount(m_iAddedSpins, Local().m_iFreeGameAddNum);
    RunStep(&Slot_CascadeMainUILayer::TakeResult, DelayResult());
}

void Slot_CascadeMainUILayer::TakeResult(float) {
    if (!m_bCascadePending || !m_cascade.hasTallSymbols) GiveResult();
    if (std::exchange(m_bCascadePending, false)) return TakeRefill();
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kCanStop);
    if (Step().index == 0) OnSpinResult();
}

void Slot_CascadeMainUILayer::CallBackAllRollStop() {
    const float pause = PauseAfterStop();
    m_iMainUiType = kSpinStopped;
    OfferAutoStop();
    RunStep(&Slot_CascadeMainUILayer::ShowStoppedGrid, pause);
}

// A chain may be long, so automatic spins can be ended in it.
void Slot_CascadeMainUILayer::OfferAutoStop() {
    if (m_pBottomUILayer && Local().m_iAutoSpinNum == 0 && !m_cascade.stoppableToTheEnd)
        m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
}

void Slot_CascadeMainUILayer::ShowStoppedGrid(float) {
    RemoveLandingEffects();
    doShowActCoinEffect(0);
    CreateDropPropIcon(0);
    ShowResult();
}

// --- a grid wins, or the chain ends

void Slot_CascadeMainUILayer::doShowAllLineEffect(float) {
    ++m_iEliminateCount;
    const CascadeStep step = Step();
    if (step.win < 1) return BeforePaying();
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    const bool isLast = step.maxWin > 0 && m_cascade.maxWinEndsChain;
    const float seconds = ShowStepWin();
    if (seconds == kUntilTold) return;
    RunStep(isLast ? &Slot_CascadeMainUILayer::PayAndGoOn : &Slot_CascadeMainUILayer::doEliminateSendStart,
            seconds);
}

void Slot_CascadeMainUILayer::CountStepWin(const CascadeStep& step, float seconds) {
    if (!m_pBottomUILayer || step.win < 1) return;
    if (step.index == 0 && !IsFreeSpin()) return m_pBottomUILayer->setWinNum(step.win, seconds);
    m_pBottomUILayer->setTotalWin(step.win, seconds);
}

// After the highest win no free games follow.
bool Slot_CascadeMainUILayer::PaysAtOnce() {
    return !InFreeGames() && (Base().iFreeLeft < 1 || Step().maxWin > 0);
}

int64_t Slot_CascadeMainUILayer::ChainWin() { return Logic()->GetLastResult().win; }

void Slot_CascadeMainUILayer::EndChain(float beforeBigWin) {
    m_bChainIsOver = true;
    if (m_iAddedSpins > 0) {
        Local().m_bFreeGameAdd = true;
        Local().m_iFreeGameAddNum = std::exchange(m_iAddedSpins, 0);
    }
    if (m_cascade.recountsReplays && m_pBottomUILayer && Logic()->IsInReplayGame() && !InFreeGames()) {
        m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
        m_pBottomUILayer->setWinNum(ChainWin(), 1);
    }
    if (PaysAtOnce()) AddWin(ChainWin());
    if (Step().maxWin > 0) return RunStep(&Slot_CascadeMainUILayer::doShowMaxWinEffect, beforeBigWin);
    RunStep(&Slot_BaseMainUILayer::doShowBigWinEffect, beforeBigWin);
}

// --- the next grid

SlotCells Slot_CascadeMainUILayer::WinningCells() const { return Rule().getSlotPrizeResult().iWinPos; }

std::vector<int> Slot_CascadeMainUILayer::Board::Winners() const {
    std::vector<int> cells;
    for (int cell = 0; cell < std::ssize(codes); ++cell)
        if (Wins(cell)) cells.push_back(cell);
    return cells;
}

std::vector<int> Slot_CascadeMainUILayer::Winners() const {
    return Board{std::vector<int>(Logic()->GetLastResult().grid.size()), WinningCells()}.Winners();
}

void Slot_CascadeMainUILayer::doEliminateSendStart(float) {
    if (doCheckBeginSpinElse(&Slot_CascadeMainUILayer::doEliminateSendStart)) return;
    const SlotResult result = Logic()->GetLastResult();
    m_last = {{result.grid.begin(), result.grid.end()}, WinningCells(), Step()};
    m_bCascadePending = true;
    m_bSurvivorsFell = false;
    const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
    AskForResult(RefillKind(), Base().iUnitBets[bet], Base().iBetNums[bet]);
}

int Slot_CascadeMainUILayer::RefillKind() { return Logic()->GetLastResult().gameType; }

bool Slot_CascadeMainUILayer::IsKnownCode(int code) { return Logic()->CheckSymbolID(code); }

bool Slot_CascadeMainUILayer::AreKnown(std::span<const int> codes) {
    return std::ranges::all_of(codes, [this](int code) { return IsKnownCode(code); });
}

bool Slot_CascadeMainUILayer::CanRemoveWinners() {
    return Step().index >= 1 && !m_last.Winners().empty() && AreKnown(m_last.codes);
}

void Slot_CascadeMainUILayer::TakeRefill() {
    if (CanRemoveWinners()) return RunStep(&Slot_CascadeMainUILayer::doShowEliminateEffect, OnRefill());
    log("step %d doesn't fit the grid before it", Step().index);
    if (m_cascade.hasTallSymbols) GiveResult();
    SkipRemoval();
}

void Slot_CascadeMainUILayer::PlaceGrid() {
    doRemoveItemEffect(0);
    for (const auto& reel : m_pRoller)
        if (reel) reel->ContinueGame();
}

void Slot_CascadeMainUILayer::doShowEliminateEffect(float) {
    RunStep(&Slot_CascadeMainUILayer::doDownEffect, RemoveWinners());
}

bool Slot_CascadeMainUILayer::Vanishes(int cell) const {
    return m_last.Wins(cell) && !(m_cascade.hasGoldFrames && CellCode::IsFramed(m_last.codes[cell]));
}

bool Slot_CascadeMainUILayer::KeepsAWinner() const {
    return !std::ranges::all_of(m_last.Winners(), [this](int cell) { return Vanishes(cell); });
}

void Slot_CascadeMainUILayer::TakeOffReel(int cell) {
    for (const auto& any : m_pRoller) {
        auto* reel = dynamic_cast<Slot_BaseHeightenedRoller*>(any.get());
        for (int place = 0; reel && place < reel->ResultCount(); ++place) {
            const Slot_BaseIcon* icon = reel->ResultIcon(place);
            if (icon && reel->CellOf(place) == cell) reel->setEliminateItem(icon->getIconId(), place);
        }
    }
}

// --- the fall

void Slot_CascadeMainUILayer::doDownEffect(float) { Drop(false); }

void Slot_CascadeMainUILayer::DropSurvivors(std::function<void()> then) {
    m_afterSurvivors = std::move(then);
    Drop(true);
}

void Slot_CascadeMainUILayer::Drop(bool onlyTheRest) {
    CellEffects* effects = Cells();
    if (!std::exchange(m_bSurvivorsFell, true)) {
        if (m_cascade.hasTallSymbols) GiveResult();
        m_vcFallMap = MapFall();
        if (effects) effects->Renumber(m_vcFallMap);
    }
    DropReels(onlyTheRest);
    // The reels have dealt their pictures anew: those go again for which an effect stands.
    for (int cell = 0; effects && cell < Rule().getGridCount(); ++cell) effects->Follow(cell, 0);
}

std::vector<int> Slot_CascadeMainUILayer::MapFall() const {
    std::vector<CellFate> fates;
    for (int cell = 0; cell < Rule().getGridCount(); ++cell) {
        const CellFate fate = Vanishes(cell) ? CellFate::kGoes : CellFate::kStays;
        fates.push_back(Rule().judgeGridDisabled(cell) ? CellFate::kNoCell : fate);
    }
    return FallMap(fates, Rule().getRowCount());
}

void Slot_CascadeMainUILayer::DropReels(bool onlyTheRest) {
    for (const auto& any : m_pRoller) {
        auto* reel = dynamic_cast<Slot_BaseHeightenedRoller*>(any.get());
        if (!reel) continue;
        reel->setItemVisble(-1, true);
        reel->doDownIconAni(onlyTheRest);
    }
}

void Slot_CascadeMainUILayer::CallBackDownAniEnd() {
    if (const auto then = std::exchange(m_afterSurvivors, nullptr)) return then();
    doDownEndAni(0);
}

void Slot_CascadeMainUILayer::doDownEndAni(float) {
    OfferAutoStop();
    doShowActCoinEffect(0);
    RunStep(&Slot_CascadeMainUILayer::doShowAllLineEffect, m_cascade.afterFall);
}

// --- effects go with their symbols

void Slot_CascadeMainUILayer::doRemoveItemEffectByCol(int column) {
    if (CellEffects* effects = Cells()) effects->RemoveColumn(column);
    if (Slot_BaseRoller* reel = Reel(column)) reel->setItemVisble(-1, true);
}

void Slot_CascadeMainUILayer::CallBackMoveEffect(int cell, float dy) {
    if (CellEffects* effects = Cells()) effects->Follow(cell, dy);
}

}  // namespace SLOTCOMMON_NS
