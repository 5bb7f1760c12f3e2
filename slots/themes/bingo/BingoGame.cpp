// What the main screen does with the card, and the bingo game that its lines start.
#include <algorithm>

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bingo/Bingo_BottomUILayer.h"
#include "slots/themes/bingo/Bingo_EffectMain.h"
#include "slots/themes/bingo/Bingo_FrameUILayer.h"
#include "slots/themes/bingo/Bingo_GameLogic.h"
#include "slots/themes/bingo/Bingo_JackPotUILayer.h"
#include "slots/themes/bingo/Bingo_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace Bingo;
using namespace ScreenState;

void Bingo_MainUILayer::CallBackBatEffectEnd(int type) {
    constexpr float kLookAtNewCard = 2;
    switch (type) {
        case kFirstCardIsShown: return ShowWaitingCard(Bingo_GameLogic::Card());
        case kCardOfBetIsShown: return ShowWaitingCard(Bingo_GameLogic::CardOfBet());
        case kMarksAreAdded:
            m_bCanStopRoll = true;
            Frame().refreshBingoUI();
            return Bar().setSpinStopStatus(Slot_BaseBottomUILayer::kCanStop);
        case kDiamondsHaveLanded: return AfterDiamonds();
        case kJackpotsStand: return m_pJackPotUILayer->setStopUpdateJP(false);
        case kNextBall:
            return Bingo_GameLogic::HasBalls() ? dostartBingoGame() : Effects().playBingoTotalWinXiaoShi();
        case kWheelHasShaken: return m_pJackPotUILayer->showWheelTurn();
        case kWheelHasClosed:
            Frame().showTurnEndResult(false);
            return Effects().playBingoJieSuanByScore(Game().m_iBingoPos, Game().m_llBingoWin);
        case kCardIsCleared: return Frame().cleanBingoUI();
        case kBingoGameEnds: return EndBingoGame();
        case kMusicGoesOn: return PlayMusicOf(Base().iFreeLeft > 0);
        case kNewCardIsDealt:
            ShowCard(Bingo_GameLogic::Card());
            return scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, kLookAtNewCard);
        default:
            return type >= kHideMark ? Frame().setBingoVisible(type - kHideMark, false)
                                     : ChangeFreeGames(type);
    }
}

// --- the card

void Bingo_MainUILayer::ShowCard(const BingoNote& card) {
    Frame().setFrameBingoUI(card);
    Frame().refreshBingoUI();
}

void Bingo_MainUILayer::ShowWaitingCard(const BingoNote& card) {
    ShowCard(card);
    if (!Bingo_GameLogic::HasBalls()) Effects().playShowBingo4Wait1GuangEffect(card);
}

bool Bingo_MainUILayer::IsTrackLocked() { return Local().m_iBetIndex < Info().iBearMinBet; }

// The first bet is the one with which he enters, perhaps into a bonus free game.
void Bingo_MainUILayer::CallBackUpdateFrame() {
    const bool isFirst = !std::exchange(m_bHasBet, true);
    if (isFirst) m_pJackPotUILayer->setBonusValue();
    Effects().removeBingoEffect();
    Effects().removeSprEffect(false);
    Frame().cleanBingoUI();
    Frame().showBounsGray(IsTrackLocked(), isFirst, false);
    const int unitBet = Bingo_GameLogic::UnitBet();
    if (!Bingo_GameLogic::m_gameBingoNote.contains(unitBet))
        Game().SendChangeBetReq(unitBet, Base().iBetNums[Local().m_iBetIndex]);
    else if (isFirst)
        Effects().ShowBounsAni(Bingo_GameLogic::Card(), kFirstCardIsShown);
    else
        CallBackJPInfoNotice();
}

// A spin puts its diamonds on the card before they land: then the marks mustn't take their time.
void Bingo_MainUILayer::CallBackJPInfoNotice() {
    m_pJackPotUILayer->setBonusValue();
    if (!IsAtRest()) return ShowWaitingCard(Bingo_GameLogic::CardOfBet());
    Effects().ShowBounsAni(Bingo_GameLogic::CardOfBet(), kCardOfBetIsShown);
}

void Bingo_MainUILayer::AddRandomMarks() {
    BingoNote& card = Bingo_GameLogic::Card();
    std::vector<Bingo_EffectMain::Mark> marks;
    for (int cell = 0; cell < kCells; ++cell) {
        if (Result().iEventValues[cell] < 1) continue;
        card[cell] = AddAmount(card[cell], Result().iEventValues[cell]);
        marks.push_back({cell, card[cell]});
    }
    Frame().setFrameBingoUI(card);
    Effects().playShowRandAddBingoEffect(marks);
}

void Bingo_MainUILayer::AfterDiamonds() {
    Effects().removeBingoEffect();
    ShowWaitingCard(Bingo_GameLogic::Card());
    Bingo_GameLogic::HasBalls() ? Effects().playShowBingoWin() : doShowBigWinEffect(m_fRestOfWin);
}

// --- the balls

// A centre that is still to be won is asked for by the wheel.
void Bingo_MainUILayer::dostartBingoGame() {
    const std::vector<int> cells = Game().CellsToCall();
    if (cells.empty()) return CallBackResultLost();  // the room has more balls than lines
    if (cells.front() == kCentre && Bingo_GameLogic::Card()[kCentre] == 0) return Effects().playWheelAni();
    Game().SendBingoGameStartReq(kCallBall, cells.front(), m_pJackPotUILayer->GetJpNum());
}

void Bingo_MainUILayer::CallBackBonusInfoNotice() {
    const Bingo_GameLogic& game = Game();
    int32_t& centre = Bingo_GameLogic::Card()[kCentre];
    if (game.m_iBingoPos == kCentre && centre == 0) {
        centre = Info().iWheelValue[game.m_iBingoJpIndex];
        m_pJackPotUILayer->StopAt(game.m_iBingoJpIndex);
    } else {
        Effects().playBingoJieSuanByScore(game.m_iBingoPos, game.m_llBingoWin);
    }
    ResetWonJackpot();
}

// Not before the last ball that wins it.
void Bingo_MainUILayer::ResetWonJackpot() {
    const BingoNote& card = Bingo_GameLogic::Card();
    const int level = LevelOf(card[Game().m_iBingoPos]);
    if (std::ranges::none_of(Game().CellsToCall(), [&](int cell) { return LevelOf(card[cell]) == level; }))
        m_pJackPotUILayer->setJpNumInit(level);
}

// In free games the win is part of theirs.
void Bingo_MainUILayer::EndBingoGame() {
    constexpr float kCount = 2;
    const int64_t win = Info().llBingoWin;
    Slot_BaseSound::PlayEffectSound("dezoverora_main_smallwin");
    Bingo_GameLogic::Card() = Game().m_newNote;
    Bar().setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    if (Base().iFreeTotal < 1) {
        AddWin(win);
        Bar().setWinNum(win, kCount);
    } else if (win > 0) {
        Bar().setTotalWin(win, kCount);
    }
    doShowBigWinEffect(0);
    m_pJackPotUILayer->setStopUpdateJP(true);
}

void Bingo_MainUILayer::doInitBingoUI(float) {
    Game().m_bNewNote = false;
    const BingoNote& card = Bingo_GameLogic::Card();
    std::vector<Bingo_EffectMain::Mark> marks;
    for (int cell = 0; cell < kCells; ++cell)
        if (card[cell] > 0) marks.push_back({cell, card[cell]});
    Frame().setFrameBingoUI(card);
    Effects().playShowInitAddBingoEffect(marks);
}

// --- coming back

static bool HasOpenFreeGames() {
    return Base().iFreeLeft > 0 || (Base().iFreeTotal > 0 && Bingo_GameLogic::HasBalls());
}

PZGameLayer::Job Bingo_MainUILayer::UnfinishedGame() {
    if (HasOpenFreeGames()) return JobOf(&Bingo_MainUILayer::OnBtnContinueFreeGame);
    if (Bingo_GameLogic::HasBalls()) return JobOf(&Bingo_MainUILayer::OnBtnContinueBonusGame);
    return Slot_BaseMainUILayer::UnfinishedGame();
}

// A bingo game of a paid spin goes on without a question.
void Bingo_MainUILayer::NextFrameCheckFreeGame(Ref* sender) {
    if (HasOpenFreeGames() || !Bingo_GameLogic::HasBalls())
        return Slot_BaseMainUILayer::NextFrameCheckFreeGame(sender);
    if (m_iMainUiType != kSpinIdle) return;
    HoldBackWin(Info().llBingoWin);
    OnBtnContinueBonusGame(sender);
}

void Bingo_MainUILayer::OnBtnContinueBonusGame(Ref*) {
    m_iMainUiType = kSpinStopped;
    LockBars();
    ShowCard(Bingo_GameLogic::Card());
    Bar().setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    m_pJackPotUILayer->setStopUpdateJP(false);
    Slot_BaseSound::StopBackGroundMusic();
    Effects().playShowBingoJSK(Info().llBingoWin);
}

}  // namespace SLOTCOMMON_NS
