/*
 * Carries a spin from its start to whatever follows its wins. While the respin board is visible
 * the spin goes to that board, otherwise to the reels, and m_bBigRoller tells whether the big reel
 * stands in for the middle ones. Reels report as they land; then ShowResult begins a chain in
 * which one step calls or schedules the next: scatters, line wins, big win, and at last
 * doCheckPopEffect, which picks the feature to go on with. A new branch in that chain has to pass
 * control on as well, or the game stands still.
 */
#include "slots/themes/vegas/Vegas_MainUILayer.h"

#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/vegas/VegasArt.h"
#include "slots/themes/vegas/Vegas_EffectMain.h"
#include "slots/themes/vegas/Vegas_Flights.h"
#include "slots/themes/vegas/Vegas_FrameUILayer.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"
#include "slots/themes/vegas/Vegas_ProgressBarUILayer.h"
#include "slots/themes/vegas/Vegas_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the spin

bool Vegas_MainUILayer::IsRespinning() const { return m_pRespinBoard->isVisible(); }

Slot_RespinBoard* Vegas_MainUILayer::BoardInPlay() { return IsRespinning() ? m_pRespinBoard.get() : nullptr; }

// The values of a respin stay where they are.
void Vegas_MainUILayer::resetRoll() {
    if (!IsRespinning()) Slot_LineGameUILayer::resetRoll();
}

// The board gets its symbols back even when it's hidden; the base then clears the effects of the
// reels.
void Vegas_MainUILayer::doRemoveItemEffect(float) {
    m_pRespinBoard->ShowSymbols();
    Slot_LineGameUILayer::doRemoveItemEffect(0);
}

int Vegas_MainUILayer::TakeSpin(int unitBet, int betNum) {
    if (!IsRespinning()) return Slot_LineGameUILayer::TakeSpin(unitBet, betNum);
    // The count is still that from before this spin, so the one now starting is taken off: with 3
    // left the frame shows 2. The base's TakeSpin isn't called for a respin.
    Frame().setRespinTimes(Vegas_GameLogic::m_baseInfo.cRespinLeft - 1);
    return Vegas::kRespin;
}

// In free games the giant cell is lit while the big reel runs.
void Vegas_MainUILayer::startRoll() {
    Slot_LineGameUILayer::startRoll();
    if (!m_bBigRoller) return;
    Effects().playItemLight(Vegas::kBigCell, true);
    Slot_BaseSound::PlayEffectSound("vegas2_freegame_bigmove");
}

// The board takes grid and values together. The reels get their symbols from the base first and
// the values after that, since setting a symbol hides its label. Reels hidden behind the big one
// get theirs too.
void Vegas_MainUILayer::GiveResult() {
    const Vegas::Values& values = Vegas_GameLogic::RespinResult;
    if (IsRespinning()) return m_pRespinBoard->GiveResult(Vegas_GameLogic::m_gameInfo.iIcons, values);
    Slot_LineGameUILayer::GiveResult();
    for (int column = 0; column < Vegas::kColumns; ++column) Reel<Vegas_Roller>(column)->SetBetResult(values);
}

// During respins the argument is the number of a cell, not of a reel, so this case has to leave
// before anything uses it as a column.
void Vegas_MainUILayer::CallBackRollReBound(int column) {
    if (IsRespinning()) return CallBackRespinRollerReBound(column);
    if (!m_bBigRoller) Slot_BaseSound::PlayEffectSound("game_reel_stop");
    // After a fast stop the reels land without effects; reels that the big one hides have none
    // either.
    if (m_iMainUiType == kSpinFastStop || !IsReelSeen(column)) return;
    if (IsBigReel(column)) Slot_BaseSound::PlayEffectSound("vegas2_freegame_bigreelstop");
    ShowLandedValues(column);
    if (!IsBigReel(column)) ShowLandedScatters(column);
}

// The sound tells whether this spin has won respins or has just landed some money cells.
void Vegas_MainUILayer::ShowLandedValues(int column) {
    if (!Vegas_GameLogic::RespinResultCol[column]) return;
    const bool winsRespins = Vegas_GameLogic::m_baseInfo.cRespinLeft > 0;
    Slot_BaseSound::PlayEffectSound(winsRespins ? "vegas2_main_bonus_almost02"
                                                : "vegas2_main_bonus_almost01");
    Effects().playRespinBetEffect(column, IsBigReel(column));
}

// Free games have no near wins.
void Vegas_MainUILayer::ShowLandedScatters(int column) {
    const bool hasScatter = Rule().getSlotPrizeResult().iScatterCols[column] > 0;
    if (m_bBigRoller && hasScatter) Slot_BaseSound::PlayEffectSound("game_scatter_1");
    // In free games the near win isn't asked at all, because the first condition already holds:
    // scatters on the small reels light up regardless.
    if (m_bBigRoller || m_pNearWin->AnnounceScatter(column))
        Effects().playItemShowSpeEffect(column, Vegas::kScatter, Vegas_EffectMain::kScatterLands);
    if (!m_bBigRoller && m_pNearWin->LightNext(column)) m_pNearWin->HoldReels(column);
}

// Stops the lights of the money cells on the reels in sight, then waits 1.3 seconds if scatters of
// a paid spin are on their way to the meter. Otherwise the chain goes on with no delay.
void Vegas_MainUILayer::ShowResult() {
    constexpr float kFlightSeconds = 1.3f;
    if (IsRespinning()) return CallBackrespinAllRollerStop();
    if (!IsFreeSpin()) FlyScatters();
    for (int column = 0; column < Vegas::kColumns; ++column)
        if (IsReelSeen(column)) Effects().playStopRespinBetEffect(column, IsBigReel(column));
    const bool haveFlown = Base().iGameType == Vegas::kPaid && Rule().getSlotPrizeResult().iScatterCount > 0;
    RunStep(&Slot_BaseMainUILayer::doAllAniEffectEnd, haveFlown ? kFlightSeconds : 0);
}

void Vegas_MainUILayer::FlyScatters() {
    for (int column = 0; column < Vegas::kColumns; ++column)
        for (const int cell : Effects().CellsWith(column, Vegas::kScatter))
            addChild(make<Vegas_BounsFly>(Middle() + Vegas::PlaceOf(cell), Middle() + Vegas::kMeterTop,
                                          [this] { CallBackProgressUpdate(); }));
}

// Runs once for each scatter that arrives. It passes on the spin's iProgress itself, the same for
// all of them, and not a step per scatter.
void Vegas_MainUILayer::CallBackProgressUpdate() {
    m_pProgressBar->CallBackUpdateProgress(Vegas_GameLogic::m_gameInfo.iProgress);
}

// --- its wins

void Vegas_MainUILayer::doAllAniEffectEnd(float) {
    // Enough scatters to win get a sound and two seconds of their own before the lines. Free games
    // skip that.
    if (m_bBigRoller || Rule().getSlotPrizeResult().iScatterCount < Vegas::kScattersToWin)
        return doShowAllLineEffect(0);
    Slot_BaseSound::PlayEffectSound("game_line_win");
    scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, 2);
}

void Vegas_MainUILayer::doShowAllLineEffect(float) {
    const bool hasWon = Vegas_GameLogic::m_gameInfo.llWinMoney > 0;
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();  // the last one is all of them
    // The list ends with an entry that unites all lines, so fewer than two entries mean that no
    // line has won: three winning lines make four entries. A win without lines still goes on
    // below.
    if (!hasWon && lines.size() < 2) return doCheckPopEffect(0);
    if (IsRespinning()) {
        // The Grand is announced before the money flies; without one the flight begins at once.
        if (GrandWin() > 0) return scheduleOnce(&Vegas_MainUILayer::CreateGrandTips, 0.5f);
        return PlayRespinFlyEffect();
    }
    if (hasWon) ShowSpinWin();
    if (lines.size() >= 2) {
        doRemoveItemEffect(0);
        for (const int line : Rule().getLineIndexs()) ShowLine(line);
        ShowWinners(lines.back().iCells);
        PlayWinSound();
    }
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, 2);
}

void Vegas_MainUILayer::ShowSpinWin() {
    const Vegas_GameInfo& info = Vegas_GameLogic::m_gameInfo;
    if (IsFreeSpin()) {
        AddFreeSpinWin();
    } else {
        // A spin that awards free games may hold back part of its win. With 500 won and 200 held,
        // 300 is added now. A negative llFreeHeld counts as 0, and if nothing remains the bar is
        // left alone.
        const int64_t held =
            Vegas_GameLogic::AwardsFreeGames(info) ? std::max<int64_t>(info.llFreeHeld, 0) : 0;
        if (info.llWinMoney <= held) return;
        AddWin(info.llWinMoney - held);
        m_pBottomUILayer->setWinNum(ShownWin(), 1);
    }
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
}

// A number below 0 stands for a win that has no pay line to draw.
void Vegas_MainUILayer::ShowLine(int line) {
    if (line >= 0)
        Effects().playItemShowLineEffect(Vegas_GameLogic::shareGameLogic()->CallBackPrizeLine(line));
}

void Vegas_MainUILayer::ShowWinners(const SlotCells& cells) {
    for (int cell = 0; cell < Vegas::kCells; ++cell) {
        if (cells[cell] < 1) continue;
        // Cells under the giant symbol light it as a whole instead of a small symbol of their own.
        if (m_bBigRoller && Vegas::IsUnderBigCell(cell))
            Effects().playBigIconEffect(Rule().getItemId(cell));
        else
            Effects().playItemShowEffect(cell, Rule().getItemId(cell));
    }
}

void Vegas_MainUILayer::doShowOneLineEffect(float) {
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();
    if (IsFreeSpin() || lines.size() < 2) return;
    // Goes round the single lines and leaves out the united entry at the end: with four entries it
    // shows 0, 1, 2 and then 0 again. The check above also keeps the divisor from being 0.
    const size_t shown = m_iLineIndex++ % (lines.size() - 1);
    doRemoveItemEffect(0);
    ShowWinners(lines[shown].iCells);
    ShowLine(Rule().getLineIndexs()[shown]);
}

void Vegas_MainUILayer::ShowOnBar(int64_t win) {
    m_pBottomUILayer->ShowWin(false);
    AddToBar(win);
}

// The tip goes in any case, but a win of 0 leaves the total that the bar shows.
void Vegas_MainUILayer::AddToBar(int64_t win) {
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    if (win > 0) m_pBottomUILayer->setTotalWin(win, 0);
}

// --- what follows them

void Vegas_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Vegas_MainUILayer::doCheckPopEffect)) return;
    // The order of these checks is the order of the features. Each one comes back here when it's
    // done, so a later one gets its turn once the earlier has nothing left.
    if (HasWonBonusGame()) return doEnterBonusGame(0);
    if (Vegas_GameLogic::m_baseInfo.cRespinLeft > 0) return doEnterReSpinGame(0);
    // No respins are left but their board is still up: the last one has just ended, and its total
    // comes next.
    if (IsRespinning()) return scheduleOnce(&Vegas_MainUILayer::doShowRespinGameResult, 0.8f);
    const bool hasFreeGames = Base().iFreeLeft > 0;
    // The big reel without free games left means that the last of them is over, so their result is
    // still to be shown.
    if (!hasFreeGames && !m_bBigRoller) return doCheckNextDothing(0);
    // Respins have used the bar for their own win, so it's set anew: to the free games' win, with
    // the bag on top while free games are running.
    if (Base().iGameType == Vegas::kRespin)
        ShowOnBar(AddAmount(+Base().llFreeWin, m_bBigRoller ? m_llShownBag : 0));
    hasFreeGames ? doEnterFreeGame(0) : doShowFreeGameResult(0);
}

// Feature spins start through the bottom bar like automatic ones, with the screen set to idle
// first.
void Vegas_MainUILayer::DelatyRollerRun(float) {
    m_iMainUiType = kSpinIdle;
    m_pBottomUILayer->startAutoSpin();
}

void Vegas_MainUILayer::SendJackpots() {
    Vegas_GameLogic::shareGameLogic()->sendToServerGetJpNotice(Local().m_iBetIndex, Frame().GetJpNum());
}

}  // namespace SLOTCOMMON_NS
