// Cfzy's bonus game: bonus symbols stay while the other cells spin again, and pay at the end.
#include <algorithm>

#include "framework/FormatText.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/cfzy/Cfzy_EffectMain.h"
#include "slots/themes/cfzy/Cfzy_EffectShowBonus.h"
#include "slots/themes/cfzy/Cfzy_FrameUILayer.h"
#include "slots/themes/cfzy/Cfzy_MainUILayer.h"
#include "slots/themes/cfzy/Cfzy_PopUps.h"
#include "slots/themes/cfzy/Cfzy_RollerLayer.h"
#include "slots/themes/cfzy/Cfzy_TopUILayer.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;
using namespace ScreenState;

// Time given to playBeforeGrandEffect before the next step covers it.
static constexpr float kGrandPrelude = 1.6f;  // seconds

// --- the way in

// Also after each respin.
void Cfzy_MainUILayer::doEnterBonusGame(float) {
    // There are three ways on from here: the next respin, the prizes once no respins are left, or,
    // when the bonus game hasn't begun, the winning symbols and two seconds later the entry
    // pop-up.
    if (IsInBonusGame()) {
        if (RespinsLeft() < 1) return doShowBonusGameResult(0);
        return scheduleOnce(&Cfzy_MainUILayer::DelayEnterBonusGame, m_fNextStepDelay);
    }
    StopOneLineEffect(0);
    doRemoveItemEffect(0);
    for (const int cell : m_pRollerLayer->ShownCells()) {
        const bool isBig = m_pRollerLayer->IsBig(cell);
        // The block is let through without a look at its symbol, and its value is read at its
        // corner, where results for it are given.
        if (!isBig && Rule().getItemId(cell) != kBonus) continue;
        Effects().playItemBonusEffect(cell, CfzyLogic().GetBonusMoneyBet(isBig ? kBlockCorner : cell),
                                      Cfzy_EffectMain::kBonusWins);
    }
    Slot_BaseSound::PlayEffectSound("EOF_hit_feature");
    scheduleOnce(&Cfzy_MainUILayer::doShowEnterBonusGame, 2);
}

void Cfzy_MainUILayer::doShowEnterBonusGame(float) {
    doRemoveItemEffect(0);
    Close(m_pBonusGameEnter);
    m_pBonusGameEnter = make<Cfzy_EffectBonusGameEnter>(this, RespinsLeft());
    AddInMiddle(m_pBonusGameEnter.get());
}

void Cfzy_MainUILayer::CallBackChangeBonusGame() {
    Effects().removeSprItemEffect();
    Frame().playEnterBonusEffect();
    Frame().SetMessageTips(m_bAllBonus ? Cfzy_FrameUILayer::kRespinsTip : Cfzy_FrameUILayer::kAllRespinsTip);
    ShowTotalWin(0);
    m_pBottomUILayer->setFreeSpinNum(0, 0, false);

    // Keeps the board for CallBackGetBonusGameMoney, which returns to it or overwrites it with
    // what the cells have ended with.
    CfzyLogic().m_bonusDisConnectResult = Cfzy_GameLogic::LastBoard();
    // The order matters: the board decides which cells are in use, EnterBonusSymbolState fills
    // them, and ShowBonusFrames then looks for bonus symbols among the icons.
    ShowBoard(Cfzy_GameLogic::RespinBoard());
    m_pRollerLayer->EnterBonusSymbolState(Cfzy_GameLogic::LastBoard());
    ShowBonusFrames();
    scheduleOnce(&Cfzy_MainUILayer::DelayEnterBonusGame, 1);
}

void Cfzy_MainUILayer::OnBtnContinueBonusGame(Ref*) {
    // A game without respins left can't be resumed here.
    if (RespinsLeft() < 1) return;
    Cfzy_GameLogic& logic = CfzyLogic();
    // Both grids are copied, so the stored board stays as it was while the logic is set up from it
    // below.
    const Board stored{std::to_array(logic.m_baseInfo.iIcons), std::to_array(logic.m_baseInfo.iBonusValue)};
    Logic()->SetSpinKind(kRespin);
    const BoardState board = Cfzy_GameLogic::RespinBoard();
    // The logic gets its values before ShowBoard and doEnterBonusGame, since prizes and filled
    // cells are worked out from them.
    logic.SetBonusMoney(stored.values);
    logic.SetBonusPrizeLines(stored.values, HasBlock(board));

    // Free games that are still to begin need the scatters that have won them.
    logic.m_bonusDisConnectResult = !HasBlock(board) && Base().iFreeTotal != 0 ? stored : RandomBoard();
    // A block means that the bonus game interrupted free games. Both boards to return to are then
    // random, but the block keeps its stored value, which SetResultAfterSpecial reads at
    // kBlockCell.
    if (HasBlock(board)) {
        HoldBackWin(HeldBackWin());
        logic.m_bonusDisConnectResult.values[kBlockCell] = stored.values[kBlockCell];
        logic.m_freeDisConnectResult = RandomBoard();
    }

    Effects().removeSprItemEffect();
    ShowBoard(board);
    m_pRollerLayer->SetBonusSymbolState(stored.values);
    ShowBonusFrames();
    PlayMusic();
    // From here on it goes as after a respin that has just stopped.
    m_iMainUiType = kSpinStopped;
    LockBars();
    doEnterBonusGame(0);
}

void Cfzy_MainUILayer::ShowBonusFrames() {
    // The block counts once, by its middle, so it gets a single frame.
    for (const int cell : m_pRollerLayer->ShownCells())
        if (m_pRollerLayer->IconAt(cell)->getIconId() == kBonus)
            Effects().playItemBonusFrameLightEffect(cell);
}

// --- the respins

void Cfzy_MainUILayer::CallBackEnterBonusGame() {
    // A full board needs no more respins and goes on to the prizes. If it is full only as of now,
    // the grand effect comes first and the wait is 1.6 seconds; with m_bAllBonus set it is 1.2.
    if (!m_bAllBonus) {
        if (!CfzyLogic().IsNowBonusGrand(ShownBoard()))
            return scheduleOnce(&Cfzy_MainUILayer::StartBonusRoller, 0.3f);
        Effects().RemoveColLightBonusEffect();
        Effects().playBeforeGrandEffect();
    }
    Frame().SetMessageTips(Cfzy_FrameUILayer::kRespinsTip);
    scheduleOnce(&Cfzy_MainUILayer::doShowBonusGameResult, m_bAllBonus ? 1.2f : kGrandPrelude);
}

void Cfzy_MainUILayer::StartBonusRoller(float) {
    // Asked again because this runs from a timer.
    if (RespinsLeft() < 1) return;
    Slot_BaseSound::PlayEffectSound("EOF_btn_bonus_spin");
    Frame().SetMessageTips(Cfzy_FrameUILayer::kRespinsTip, 1);
    m_iMainUiType = kSpinIdle;
    m_pBottomUILayer->startAutoSpin();
}

void Cfzy_MainUILayer::TakeRespin() {
    // Taken off before the spin's result is known, so RespinsLeft already leaves out the respin
    // that is running.
    Cfzy_GameLogic::UseRespin();
    m_iLastBonusPos = CfzyLogic().GetLastBonusPos(ShownBoard());
    // Negative means that there is no such cell. Cell 0 is a valid one and gets the effects.
    if (m_iLastBonusPos < 0) return;
    Effects().playColLightBonusEffect(m_iLastBonusPos);
    Effects().playSpeedLineEffect(m_iLastBonusPos);
    Slot_BaseSound::PlayEffectSound("EOF_near_win");
}

void Cfzy_MainUILayer::CallBackBonusStop(int cell) {
    const Slot_BaseIcon& icon = *m_pRollerLayer->IconAt(cell);
    // Cells that stop on another symbol change neither the counter nor the tips.
    if (icon.getIconId() != kBonus) return;
    Effects().playItemBonusEffect(cell, icon.getBounsNum(), Cfzy_EffectMain::kBonusLands);
    Effects().playItemBonusFrameLightEffect(cell);
    TopBar().ShowBonusCountsEffect();
    TopBar().AddBonusCount(1);
    // The exchange clears the flag, so the tips change with the first symbol to land and not with
    // those after it.
    if (std::exchange(m_bChangeTips, false)) {
        Frame().SetMessageTips(Cfzy_FrameUILayer::kAllRespinsTip);
        Effects().ShowChangeTips();
    }

    // After a fast stop only the last of them is heard.
    const auto later = std::span(Cfzy_GameLogic::m_gameInfo.iBonusValue).subspan(cell + 1);
    // In a fast stop cell 9 is heard only if all values from cell 10 on are 0. For the last cell
    // the rest is empty, 0 equals 0, and it is heard. In an ordinary stop each landing has its
    // sound.
    if (m_iMainUiType != kSpinFastStop || std::ranges::count(later, 0) == std::ssize(later))
        Slot_BaseSound::PlayEffectSound("EOF_respin_smart");
}

// --- the jackpots

void Cfzy_MainUILayer::doShowBonusGameResult(float) {
    Cfzy_GameLogic::EndRespins();  // a full board ends the game, however many the room would still give
    Effects().RemoveColLightBonusEffect();
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    // The prizes come in a fixed order: the grand jackpot for a full board, then majors, then the
    // bonus symbols one by one. Without a grand win, even a full board goes straight to
    // ShowNextPrize.
    const bool isFull = m_bAllBonus || CfzyLogic().IsNowBonusGrand(ShownBoard());
    if (!isFull || Cfzy_GameLogic::m_gameInfo.llGrandWin == 0) return ShowNextPrize(0, 0);
    Effects().playBeforeGrandEffect();
    scheduleOnce(&Cfzy_MainUILayer::doShowGrandJP, kGrandPrelude);
}

void Cfzy_MainUILayer::ShowNextPrize(float untilMajor, float untilPrizes) {
    // Asked again whenever a major's pop-up has closed, so majors follow each other until
    // IsNowBonusMajor says no. Only then do the other prizes begin.
    if (CfzyLogic().IsNowBonusMajor()) return scheduleOnce(&Cfzy_MainUILayer::doShowMajorJP, untilMajor);
    scheduleOnce(&Cfzy_MainUILayer::doShowBonusByOrder, untilPrizes);
}

void Cfzy_MainUILayer::doShowGrandJP(float) {
    constexpr int kGrandInHistory = 7;
    const int64_t win = Cfzy_GameLogic::m_gameInfo.llGrandWin;
    ShowJackpot(make<Cfzy_EffectGrandJP>(this, win), kGrandInHistory, win);
    Frame().InitBonusGrand();
}

void Cfzy_MainUILayer::doShowMajorJP(float) {
    constexpr int kMajorInHistory = 6;
    const int64_t win = Cfzy_GameLogic::JackpotOf(kMajor);
    ShowJackpot(make<Cfzy_EffectMajorJP>(this, win), kMajorInHistory, win);
}

void Cfzy_MainUILayer::ShowJackpot(Node* popUp, int kindInHistory, int64_t win) {
    // Jackpots can follow each other, so the one before is closed before its pointer is replaced.
    Close(m_pJackpot);
    m_pJackpot = popUp;
    AddInMiddle(popUp);
    // Written down as the pop-up appears, whether or not he waits for the count.
    SlotWinHistory::add(Player().m_iGameID, kindInHistory, win, 0);
}

void Cfzy_MainUILayer::CallBackCloseGrandJP() {
    PlayMusic();
    // The bar is told only now that the pop-up has closed, so the amount doesn't appear there
    // ahead of the count.
    m_pBottomUILayer->setTotalWin(Cfzy_GameLogic::m_gameInfo.llGrandWin, 0);
    ShowNextPrize(0.5f, 0);
}

void Cfzy_MainUILayer::CallBackCloseMajorJP() {
    PlayMusic();
    if (const int64_t win = Cfzy_GameLogic::JackpotOf(kMajor); win > 0) m_pBottomUILayer->setTotalWin(win, 0);
    ShowNextPrize(0.5f, 1);
}

// --- the other prizes

void Cfzy_MainUILayer::doShowBonusByOrder(float) {
    // Copied before InitBonusPrizeLines resets the logic's own list; the pop-up works through this
    // copy.
    const Grid values = CfzyLogic().GetBonusPrizeLines();
    CfzyLogic().InitBonusPrizeLines();
    doRemoveItemEffect(0);
    // All effects are removed, and the frames are then drawn afresh around the bonus symbols.
    Effects().removeSprItemEffect();
    ShowBonusFrames();
    Close(m_pShowBonus);
    m_pShowBonus = make<Cfzy_EffectShowBonus>(this, values);
    AddInMiddle(m_pShowBonus.get());
}

void Cfzy_MainUILayer::doShowBonusEffect(int cell) {
    Effects().playItemBonusEffect(cell, CfzyLogic().GetBonusMoneyBet(cell),
                                  Cfzy_EffectMain::kBonusIsCollected);
}

void Cfzy_MainUILayer::SetBonusSingleWin(int cell) {
    const int value = CfzyLogic().GetBonusMoneyBet(cell);
    // Two values are marks for the mini and minor jackpots and not amounts. Any other value is
    // turned into money by PrizeOf, which is also told whether the symbol is the giant one.
    const int64_t prize = value == kMiniValue    ? Cfzy_GameLogic::JackpotOf(kMini)
                          : value == kMinorValue ? Cfzy_GameLogic::JackpotOf(kMinor)
                                                 : PrizeOf(value, m_pRollerLayer->IsBig(cell));
    if (prize > 0) m_pBottomUILayer->setTotalWin(prize, 0);

    // The sound grows with the prize, and the highest limit is tested first: a multiple of 29 or
    // more plays 30tb, 12 plays 29tb, 5 plays 9tb, and 2 plays one of three small ones at random.
    const int multiple = MultipleOf(prize);
    Slot_BaseSound::PlayEffectSound(multiple >= 29  ? "EOF_bonus_30tb"
                                    : multiple >= 9 ? "EOF_bonus_29tb"
                                    : multiple >= 3 ? "EOF_bonus_9tb"
                                                    : FormatText("EOF_bonus_3tb%d", Random::between(1, 3)));
}

// --- the way out

void Cfzy_MainUILayer::CallBackShowBonusWin() {
    constexpr float kCountSeconds = 64;
    Close(m_pShowBonus);
    doRemoveItemEffect(0);
    // Comes after the last symbol has been collected, since SetBonusSingleWin still reads these
    // values.
    CfzyLogic().InitalBonusMoney();
    Close(m_pBonusWin);
    m_pBonusWin =
        make<Cfzy_EffectBonusGameWin>(this, 0, Cfzy_GameLogic::m_gameInfo.llWinMoney, kCountSeconds);
    AddInMiddle(m_pBonusWin.get());
}

// The reels show what the board has ended with, unless their scatters are still to lead into free games.
void Cfzy_MainUILayer::CallBackGetBonusGameMoney() {
    Slot_BaseSound::StopBackGroundMusic();
    // Read before ReturnToReels changes the board. Later, EndBonusGame can tell free games only by
    // kFreeBoard.
    const bool wasInFreeGames = HasBlock(ShownBoard());
    // A reference, so that ReadFinalCells writes into the stored board itself. Cells under the
    // block keep what was stored for them.
    Board& symbols = CfzyLogic().m_bonusDisConnectResult;
    if (wasInFreeGames || Base().iFreeTotal < 1) m_pRollerLayer->ReadFinalCells(symbols);
    ReturnToReels(wasInFreeGames ? kFreeBoard : kBaseBoard, symbols);
    Frame().SetMessageTips(Cfzy_FrameUILayer::kBonusOverTip);
}

void Cfzy_MainUILayer::CallBackFirstFlyEnd(int flight) {
    if (flight != kBonusCoins) return Slot_BaseMainUILayer::CallBackFirstFlyEnd(flight);
    // The win is added when the first coins arrive, not when the pop-up closes. Coins of other
    // flights are left to the base.
    AddWin(Cfzy_GameLogic::TakeBonusWin());
    Frame().setBonusValue(Local().m_iBetIndex);
}

void Cfzy_MainUILayer::CallBackAllFlyEnd(int flight) {
    Close(m_pFlyGold);
    // Flights other than the bonus coins are taken for those that end the free games.
    flight == kBonusCoins ? EndBonusGame() : EndFreeGames();
}

void Cfzy_MainUILayer::EndBonusGame() {
    // ReturnToReels has already put back kFreeBoard or kBaseBoard, so the shown board tells where
    // the bonus game began.
    const bool isInFreeGames = ShownBoard() == kFreeBoard;
    m_bAllBonus = false;
    m_bKeepLineEffect = true;
    // Respins are over, so the kind goes back to that of the spins which follow.
    Logic()->SetSpinKind(isInFreeGames ? kFreeSpin : kPaidSpin);
    ShowFreeGame(isInFreeGames);

    if (isInFreeGames) {
        // The total goes back to what the free games have won so far.
        ShowTotalWin(Base().llFreeWin);
        if (Base().iFreeLeft > 0) Frame().SetMessageTips(Cfzy_FrameUILayer::kFreeGamesTip);
        return scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, 1);
    }
    // With no free games waiting, the bonus game was all that this spin had won.
    if (Base().iFreeTotal < 1) {
        Frame().SetMessageTips(Cfzy_FrameUILayer::kOtherTip);
        return doCheckNextDothing(0);
    }
    // The same spin also won free games. Its stored board is parsed again so that its scatters
    // count when those are entered, and their total starts from 0.
    CfzyLogic().ParseGameInfoExport(CfzyLogic().m_bonusDisConnectResult);
    ShowTotalWin(0);
    doCheckPopEffect(0);
}

}  // namespace SLOTCOMMON_NS
