#include "slots/families/topreel/Slot_TopReelMainUILayer.h"

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseHeightenedRoller.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Slot_TopReelMainUILayer::Slot_TopReelMainUILayer()
    : Slot_TallMainUILayer(Slot_TopReelLogic::m_gNowResInfo, {.afterFall = 0,
                                                              .beforeBigWin = 0,
                                                              .beforeNextSpin = 0,
                                                              .scattersToWin = TopReel::kScattersToWin,
                                                              .scattersToAdd = TopReel::kScattersToWin}) {}

// --- the board

std::span<const TallSymbol> Slot_TopReelMainUILayer::SymbolsOf(int reel) const {
    return reel == 0 ? m_shown.TopReel() : m_shown.Column(reel - 1);
}

static bool IsScatter(const TallSymbol& symbol) {
    return TallCode::SymbolOf(symbol.code) == TopReel::kScatter;
}

int Slot_TopReelMainUILayer::ScattersOn(int reel) const {
    return static_cast<int>(std::ranges::count_if(SymbolsOf(reel), IsScatter));
}

NearWin* Slot_TopReelMainUILayer::AddNearWin(NearWinStyle style, NearWin::Light light) {
    style.needed = TopReel::kScattersOfNearWin;
    style.countOf = [this](int reel) { return reel > 0 ? ScattersOn(reel) : 0; };
    return NearWin::Add(this, std::move(style), std::move(light));
}

// The outer reels count as full ones.
int Slot_TopReelMainUILayer::WaysUpTo(int last) const {
    int ways = 1;
    for (int reel = 1; reel <= last; ++reel) {
        const bool isOuter = reel == 1 || reel == TopReel::kColumns;
        ways *= isOuter ? TopReel::kRows : static_cast<int>(SymbolsOf(reel).size()) + 1;
    }
    return ways;
}

void Slot_TopReelMainUILayer::doRemoveItemEffectByCol(int reel) {
    for (int cell = 0; cell < TopReel::kShape.Cells(); ++cell) {
        const int itsReel = m_shown.IsOnTopReel(cell) ? 0 : cell / TopReel::kShape.CellsOfColumn() + 1;
        if (itsReel == reel) Cells()->Remove(cell);
    }
    Reel(reel)->setItemVisble(-1, true);
}

void Slot_TopReelMainUILayer::CallBackMoveEffect(int cell, float distance) {
    if (!m_shown.IsOnTopReel(cell)) return Slot_CascadeMainUILayer::CallBackMoveEffect(cell, distance);
    if (Node* effect = Cells()->At(cell)) effect->setPositionX(effect->getPositionX() + distance);
    Cells()->Follow(cell, 0);
}

// --- the chain

// Whatever else a result claims to be, the room sends no refill for it.
CascadeStep Slot_TopReelMainUILayer::StepOfResult() const {
    const int state = Result().iSeverState;
    const bool isRefill = TopReel::IsRefill(state);
    const bool mayGoOn = isRefill || state == TopReel::kPaidSpin || state == TopReel::kFreeSpin;
    return {.index = isRefill, .win = mayGoOn ? Result().llStepWin : 0};
}

int Slot_TopReelMainUILayer::RefillKind() {
    return TopReel::RefillAfter(Result().iSeverState, Base().iFreeLeft, Base().iFreeTotal);
}

// --- what follows it

// Bought ones may come with too few scatters to show.
void Slot_TopReelMainUILayer::doEnterFreeGame(float) {
    if (!InFreeGames() && !HasEnoughScatters()) return doShowEnterFreeGame(0);
    Slot_CascadeMainUILayer::doEnterFreeGame(0);
}

int Slot_TopReelMainUILayer::AddedSpins(int counted) const {
    return HasEnoughScatters() ? 2 * Rule().getSlotPrizeResult().iScatterCount + 2 : counted;
}

void Slot_TopReelMainUILayer::doCheckNextDothing(float) {
    Slot_TopReelLogic::EndRound();
    Slot_CascadeMainUILayer::doCheckNextDothing(0);
}

// --- resuming

PZGameLayer::Job Slot_TopReelMainUILayer::UnfinishedGame() {
    if (TopReel::IsRefill(SavedState())) return JobOf(&Slot_TopReelMainUILayer::OnBtnContinueStonesGame);
    if (SavedState() == TopReel::kFreeSpin && Base().iFreeLeft > 0)
        return JobOf(&Slot_TopReelMainUILayer::OnBtnContinueFreeGame);
    if (CheckContinueBuyFeatureGame()) return JobOf(&Slot_TopReelMainUILayer::OnBtnContinueBuyFeatureGame);
    return {};
}

void Slot_TopReelMainUILayer::OnBtnContinueFreeGame(Ref*) {
    ShowSavedMultiple(Slot_TopReelLogic::m_baseInfo.iMultiple);
    Slot_BaseMainUILayer::OnBtnContinueFreeGame(nullptr);
}

// Both sums have the win of the saved grid already.
int64_t Slot_TopReelMainUILayer::ResumedWin(bool inFreeGames) {
    const int64_t won = inFreeGames ? Base().llFreeWin : Result().llTotalWin;
    return AddAmount<int64_t>(won, -Step().win, 0);
}

void Slot_TopReelMainUILayer::OnBtnContinueStonesGame(Ref*) {
    LockBars();
    m_iMainUiType = kSpinStopped;
    CallBackSetActBottomVisiable(false);
    const bool hasFreeGames = Base().iFreeLeft > 0 || IsFreeSpin();
    ShowFreeGame(hasFreeGames);
    if (hasFreeGames) {
        HoldBackWin(HeldBackWin());
        m_pBottomUILayer->setFreeSpinNum(std::max<int>(Base().iFreeLeft, 1) - 1, Base().iFreeTotal, true);
    }
    m_pBottomUILayer->setWinNum(ResumedWin(hasFreeGames), 0);
    GiveResult();
    doRemoveItemEffect(0);
    for (const auto& reel : m_pRoller) reel->TurnToOrgin();
    ShowSavedMultiple(Slot_TopReelLogic::m_baseInfo.iMultiple);
    GoOnWithGrid();
}

}  // namespace SLOTCOMMON_NS
