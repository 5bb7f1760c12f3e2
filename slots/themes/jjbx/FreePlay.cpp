// Jjbx's free games and its step-up game: the choice, their spins, their end, and coming back to them.
#include <algorithm>

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jjbx/Jjbx_EffectFreeGameEnter.h"
#include "slots/themes/jjbx/Jjbx_EffectMain.h"
#include "slots/themes/jjbx/Jjbx_FrameUILayer.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"
#include "slots/themes/jjbx/Jjbx_MainUILayer.h"
#include "slots/themes/jjbx/Jjbx_PopUps.h"
#include "slots/themes/jjbx/Jjbx_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// A reference to the one shared record, so each call sees its present values.
static const JjbxBaseInfo& Info() { return Jjbx_GameLogic::m_baseInfo; }

// --- the scatters win

void Jjbx_MainUILayer::ShowFreeGameScatters() {
    doRemoveItemEffect(0);
    Effects().removeWildEffect();
    for (int column = 0; column < Columns(); ++column)
        ShowLanded(column, Jjbx::kScatter, Jjbx_EffectMain::kTriggers);
    Slot_BaseSound::StopEarlierEffectSound();
    Slot_BaseSound::PlayEffectSound("jjbx_free_scatter");
    // The first step of a chain: 2.3 seconds for the scatters, then the trigger effect, then
    // either the jackpot or the usual check for pop-ups.
    scheduleOnce(&Jjbx_MainUILayer::CallBackShowGetFGOne, 2.3f);
}

void Jjbx_MainUILayer::CallBackShowGetFGOne(float) {
    // The call starts the effect and returns how long it lasts. The next step waits for that and
    // 0.2 seconds more.
    scheduleOnce(&Jjbx_MainUILayer::CallBackShowGetFGTwo, Effects().playGetFreeGameEffect() + 0.2f);
    Slot_BaseSound::StopAllEffectSound();
    Slot_BaseSound::PlayEffectSound("jjbx_free_trigger");
}

// A board full of them leaves no choice.
void Jjbx_MainUILayer::CallBackShowGetFGTwo(float) {
    // Fifteen scatters alone aren't enough: without a won jackpot the usual check goes on.
    const bool isFull = Rule().getSlotPrizeResult().iScatterCount >= Jjbx::kCells;
    if (isFull && Jjbx_GameLogic::WonJackpot() > 0)
        return scheduleOnce(&Jjbx_MainUILayer::CallBack15ScatterEnd, 0);
    scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, 0);
}

// --- the choice

void Jjbx_MainUILayer::doEnterChooseFreeGame(float) {
    const Jjbx_GameLogic& logic = *Jjbx_GameLogic::shareGameLogic();
    // A replay in which no choice was recorded, so below 0, has nothing to go on with and ends
    // here.
    if (logic.IsInReplayGame() && logic.m_iReplaySelect < 0) return ShowReplayEnd();
    doRemoveItemEffect(0);
    scheduleOnce(&Jjbx_MainUILayer::doShowChooseFreeGame, 0.1f);
}

void Jjbx_MainUILayer::doShowChooseFreeGame(float) {
    Close(m_pChooseLayer);
    m_pChooseLayer = make<Jjbx_EffectFreeGameEnter>();
    AddInMiddle(m_pChooseLayer.get());
    m_pBottomUILayer->showSpinTips(Slot_BaseBottomUILayer::kLuckTip);
    Slot_BaseSound::PlayEffectSound("jjbx_free_choose");
}

void Jjbx_MainUILayer::CallBackSelectFreeGameNotice() {
    // A notice counts only while the choice is open; otherwise it would open the games a second
    // time.
    if (!m_pChooseLayer) return;
    m_iMainUiType = kSpinStopped;
    Jjbx_GameLogic::IsStepUp() ? doShowEnterBuBuGao(0) : doShowEnterFreeGame(0);
}

// The effects go on into the first spin.
void Jjbx_MainUILayer::doShowEnterFreeGame(float) {
    OpenFreePlay();
    Effects().doShowEnterFreeGameShowNum(0);
}

// The landed scatters are shown again as held ones, since they are the start of the board. The
// spins wait a second for that.
void Jjbx_MainUILayer::doShowEnterBuBuGao(float) {
    OpenFreePlay();
    Effects().removeItemEffect();
    for (int column = 0; column < Columns(); ++column) ShowLanded(column, Jjbx::kScatter, kStepUpHeld);
    scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, 1);
}

// The new scene is set up before the choice closes, so what comes into view is already the free
// look. A jackpot that is followed by free games comes here too, with no choice made on the way.
void Jjbx_MainUILayer::OpenFreePlay() {
    ShowFreeGameView();
    Close(m_pChooseLayer);
    Zoom();
    PlayMusic();
}

// --- their looks

void Jjbx_MainUILayer::Zoom() {
    m_pMainNode->setScale(1.25f);
    m_pMainNode->runAction(EaseSineOut::create(ScaleTo::create(0.4f, 1)));
}

// Each change between base game, free games and step-up game passes through here, so reels,
// backgrounds and frame agree. Only free games hand the frame their points; the step-up game
// starts with 0.
void Jjbx_MainUILayer::ShowScene(int freeGameType) {
    const bool isFree = freeGameType != Jjbx::kBaseGame;
    ShowFreeSpins(isFree);
    for (int column = 0; column < std::ssize(m_pRoller); ++column)
        Roller(column).setRollerBGNew(isFree, freeGameType);
    ChangeSlotPicture(m_pBgSprite.get(), isFree ? "jjbx_bg_2.jpg" : "jjbx_bg_1.jpg");
    ChangeSlotPicture(m_pBgFloorSprite.get(), isFree ? "jjbx_bg_free_di.jpg" : "jjbx_bg_main_di.jpg");
    m_pAniBgMain->setVisible(!isFree);
    m_pAniBgFree->setVisible(isFree);
    Frame().showFreeGameView(freeGameType, 0, freeGameType == Jjbx::kFreeGames ? Info().iIntegral : 0);
}

// The step-up board begins with what the reels show.
void Jjbx_MainUILayer::ShowFreeGameView() {
    Jjbx_GameLogic::shareGameLogic()->BeginFreePlay();
    if (!Jjbx_GameLogic::IsStepUp()) {
        m_pBottomUILayer->showSpinTips(Slot_BaseBottomUILayer::kLuckTip);
        return ShowScene(Jjbx::kFreeGames);
    }
    Effects().removeWildEffect();
    ShowScene(Jjbx::kStepUp);
    for (int column = 0; column < std::ssize(m_pRoller); ++column) Roller(column).ShowBuBuGaoRollerIcon();
}

// The reels keep what the step-up board has held.
void Jjbx_MainUILayer::ShowMainGameView(bool zooms) {
    ShowScene(Jjbx::kBaseGame);
    if (zooms) Zoom();
    if (!Jjbx_GameLogic::IsStepUp()) return;
    Jjbx_GameLogic::EndFreePlay();
    for (int column = 0; column < std::ssize(m_pRoller); ++column) {
        Roller(column).setPosItems(column, StepBoard().Points());
        Roller(column).ResetRollerIcon(column, StepBoard().Grid());
    }
    StepBoard().Clear();
}

// Free play has its looks before the framework asks for them.
void Jjbx_MainUILayer::ShowFreeGameLook(bool on) {
    if (!on) ShowMainGameView(false);
}

// --- their spins

void Jjbx_MainUILayer::doEnterFreeGame(float) {
    // Without the free look this is the way in, and the opening leads to the spins. With it, the
    // next spin starts at once.
    if (!HasFreeGameLook())
        return Jjbx_GameLogic::IsStepUp() ? doShowEnterBuBuGao(0) : doShowEnterFreeGame(0);
    for (int column = 0; column < std::ssize(m_pRoller); ++column) Roller(column).ChangeBuBuGaoFu();
    CallBackEnterFreeGame();
}

void Jjbx_MainUILayer::CallBackEnterFreeGameAddTipsInt(int64_t points) {
    Frame().AddFreeGameTipsIntegral(points);
}

void Jjbx_MainUILayer::CallBackFreeGameAddIntegral() { Frame().AddFreeGameIntegral(); }

void Jjbx_MainUILayer::CallBackAddSpinAniEnd(int cell) {
    // Cells count down one column after the other: cell 7 is column 2, row 1.
    Roller(cell / Jjbx::kRows).SetAddSpinNoVisble(true, cell % Jjbx::kRows);
}

void Jjbx_MainUILayer::CallBackAddSpinFlyAniEnd() {
    Slot_BaseSound::PlayEffectSound("jjbx_add_landing");
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
}

void Jjbx_MainUILayer::CallBackBuBuGaoAniEnd() {
    // A full board shows its GRAND first; else the result comes straight away.
    Info().iBonusType == Jjbx::kFullBoard ? CallBack15ScatterEnd(0) : CallBackBuBuGaoResult();
}

// A full board ends the game, whatever spins are left.
void Jjbx_MainUILayer::CallBackBuBuGaoResult() {
    // The spins must be ended before the check, which would otherwise still find some left.
    if (StepBoard().IsFull()) Logic()->EndFreeSpins();
    doCheckPopEffect(0);
}

// --- their end

void Jjbx_MainUILayer::doShowFreeGameResult(float) {
    // Free games have their points already. The step-up game adds its own to the frame one by one
    // through CallBackBuBuGaoAddIntegral, and its page must wait until they are complete, as it
    // reads them from there.
    if (!Jjbx_GameLogic::IsStepUp()) return ShowResultPage(true);
    Frame().ShowBuBuGaoResult();
    Effects().doShowBuBuGaoResult(0);
}

void Jjbx_MainUILayer::CallBackBuBuGaoAddIntegral(int64_t points) {
    Frame().SetIntegral(Frame().GetIntegral() + points, true);
}

void Jjbx_MainUILayer::doShowBuBuGaoResult(float) { ShowResultPage(false); }

// Splits the win into points times bet and the rest, which came from lines. With a unit bet of 100
// and a multiple of 50 the bet is 5000; 12 points make 60000, so a win of 75000 leaves 15000 for
// lines.
void Jjbx_MainUILayer::ShowResultPage(bool hasLines) {
    using Page = Jjbx_EffectRespinGameWin;
    // The index is clamped to the table, so -1 reads the first bet. The product is made in 64
    // bits, as two large ints could overflow.
    const int64_t bet =
        int64_t{Base().iUnitBets[std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1)]} * Base().iBetMultiple;
    const int64_t points = Frame().GetIntegral();
    // Never negative, even if the points are worth more than the win that was told.
    const int64_t lines = std::max<int64_t>(Minus(Base().llFreeWin, SlotProduct(points, bet)), 0);
    Close(m_pFreeGameWin);
    m_pFreeGameWin = make<Page>(this, points, bet, hasLines ? lines : 0,
                                hasLines ? Page::kFreeGamesPage : Page::kStepUpPage);
    AddInMiddle(m_pFreeGameWin.get());
}

void Jjbx_MainUILayer::CallBackGetFreeGameMoney() {
    if (Logic()->IsInReplayGame()) return ShowReplayEnd();
    Close(m_pFreeGameWin);
    ShowMainGameView(true);
    doRemoveItemEffect(0);
    // The wait is as long as the zoom that ShowMainGameView has just started, so the coins fly
    // over a board at rest.
    scheduleOnce(&Jjbx_MainUILayer::ShowFlyCoin, 0.4f);
}

void Jjbx_MainUILayer::ShowFlyCoin(float) { FlyFreeGameMoneyInItsLook(); }

// --- coming back

PZGameLayer::Job Jjbx_MainUILayer::UnfinishedGame() {
    log("%d,%d", +Info().iBonusType, +Info().iFreeGameType);
    // While the choice is open there may be no free spins to find, so it's offered as unfinished
    // here. A jackpot that hasn't been paid goes first.
    const bool isChoosing = Info().iFreeGameType == Jjbx::kChoice && !HasUnfinishedBonusGame();
    return isChoosing ? JobOf(&Slot_BaseMainUILayer::OnBtnContinueFreeGame)
                      : Slot_PotGameUILayer::UnfinishedGame();
}

void Jjbx_MainUILayer::NextFrameCheckFreeGame(Ref* sender) {
    const bool isChoosing = Info().iFreeGameType == Jjbx::kChoice;
    // Only an idle screen without the free look is set up, so a later call doesn't do it again.
    if (m_iMainUiType == kSpinIdle && !HasFreeGameLook() && (isChoosing || Base().iFreeLeft > 0)) {
        doContinueEnterFreeGame();
        // With an unpaid jackpot the board is restored but the choice stays closed for now.
        if (isChoosing && !HasUnfinishedBonusGame()) doShowChooseFreeGame(0);
    }
    Slot_PotGameUILayer::NextFrameCheckFreeGame(sender);
}

// A choice needs only the board, as the games haven't begun. The step-up game needs the board
// first and the view second, because the view starts from what the reels show. Free games need no
// board, but get their points back.
void Jjbx_MainUILayer::doContinueEnterFreeGame() {
    const int kind = Info().iFreeGameType;
    if (kind == Jjbx::kStepUp || kind == Jjbx::kChoice) SetFreeGameRoller();
    if (kind == Jjbx::kChoice) return;
    ShowFreeGameView();
    if (kind == Jjbx::kStepUp) return;
    Frame().AddFreeGameTipsIntegral(Info().iIntegral);
    // Each collection won the same points: 20 points collected 3 times show 60.
    Frame().SetIntegral(int64_t{Info().iIntegral} * Info().iCollectCount, false);
}

void Jjbx_MainUILayer::ShowResumedFreeGame() {
    if (!HasFreeGameLook()) doContinueEnterFreeGame();
}

// The reels and the effects show the board as the room has told it.
void Jjbx_MainUILayer::SetFreeGameRoller() {
    // One grid serves both the results and the icons, so they can't differ.
    const auto grid = Jjbx_GameLogic::shareGameLogic()->ResumeBoard();
    const int mode = Jjbx_GameLogic::IsStepUp() ? kStepUpHeld : Jjbx_EffectMain::kStands;
    for (int column = 0; column < std::ssize(m_pRoller); ++column) {
        Roller(column).setResult(column, grid);
        Roller(column).setPosItems(column, StepBoard().Points());
        Roller(column).ResetRollerIcon(column, grid);
        for (const int symbol : {Jjbx::kScatter, Jjbx::kGreatCollector, Jjbx::kSmallCollector})
            ShowLanded(column, symbol, mode);
    }
}

void Jjbx_MainUILayer::OnBtnContinueFreeGame(Ref* sender) {
    // The open choice already is the way on, so the button does nothing.
    if (m_pChooseLayer) return;
    for (int column = 0; column < std::ssize(m_pRoller); ++column) Roller(column).ChangeBuBuGaoFu();
    Slot_PotGameUILayer::OnBtnContinueFreeGame(sender);
}

}  // namespace SLOTCOMMON_NS
