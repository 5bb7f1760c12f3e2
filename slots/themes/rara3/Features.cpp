// Rara3's modes: its free games and its board.
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rara3/Rara3_EffectMain.h"
#include "slots/themes/rara3/Rara3_FrameUILayer.h"
#include "slots/themes/rara3/Rara3_MainUILayer.h"
#include "slots/themes/rara3/Rara3_PopUps.h"
#include "slots/themes/rara3/Rara3_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace Rara3;

// --- the modes

void Rara3_MainUILayer::replaceGameView(int mode) {
    // Read before SetMode, which changes what OnBoard() answers.
    const bool wasOnBoard = OnBoard();
    SetMode(mode, mode == kBaseGame ? 0.2f : 0);
    Frame().replaceFrameByGameView(OnBoard());
    ShowScenery();
    // Wilds keep their effects only on a way into the base game that doesn't start from the board;
    // every other change of mode goes through doRemoveItemEffect.
    mode == kBaseGame && !wasOnBoard ? Effects().removeItemEffectExceptWild() : doRemoveItemEffect(0);
    if (OnBoard()) return ShowRespinsLeft(kRespins);
    ClearTips();
    mode == kFreeGame ? ShowFreeSpinsLeft() : m_pBottomUILayer->setFreeSpinNum(0, 0, false);
}

// On the board the scenery sways like a train.
void Rara3_MainUILayer::ShowScenery() {
    static constexpr struct {
        const char *background, *animation;
    } kSceneries[] = {
        {"beasgame_bg.jpg", "bj_base"}, {"freegame_bg.jpg", "bj_free"}, {"hcgame_bg1.jpg", "bj_bonus"}};
    // Both kinds of board share the last entry, so the mode of a board in free games isn't used as
    // an index. The rows have to keep the order of the mode numbers.
    const auto& scenery = kSceneries[OnBoard() ? kBoard : Mode()];
    ChangeSlotPicture(m_pBgSprite.get(), Picture(scenery.background));
    PlayMotion(m_pSceneAni.get(), {.loop = scenery.animation});
    m_pPeopleAni->setVisible(!OnBoard());
    Effects().setBottomFrameVisible(!OnBoard());
    for (Node* part :
         std::initializer_list<Node*>{m_pSceneFrontAni.get(), m_pAllAboardBg.get(), m_pBonusSpinAni.get()})
        part->setVisible(OnBoard());

    const auto sway = [](float x) { return EaseSineInOut::create(MoveBy::create(0.7f, Vec2(x, 0))); };
    for (Node* part :
         std::initializer_list<Node*>{m_pSceneAni.get(), m_pSceneFrontAni.get(), m_pAllAboardBg.get()}) {
        // MoveBy is relative. A sway stopped halfway would leave its part off centre, and the next
        // would swing about that spot, so each part is first put back in the middle. One swing
        // goes 8.88 to the left and back in 1.4 s.
        part->stopAllActions();
        part->setPositionX(Middle().x);
        if (OnBoard()) part->runAction(RepeatForever::create(Sequence::create(sway(-8.88f), sway(8.88f))));
    }
}

// A board is paid by the free games in which it has come, but not by those that it leads to.
void Rara3_MainUILayer::CallBackAllFlyEnd(int flight) {
    Close(m_pFlyGold);
    setSpeGameSpeedControl(0);
    if (flight != kBoardCoins) return PaySeries();
    RecordBoardWin(Rara3Result().llWin);
    // In the base game a board is paid with its series, unless EndsFreeGames() holds and no free
    // games run. Then the free-game win is taken and added first, the bar goes back to 0, and free
    // games are entered after a second, as they are in the other modes.
    if (Mode() == kBaseGame) {
        if (!EndsFreeGames() || FreeGamesRun()) return PaySeries();
        AddWin(TakeFreeGameWin());
        m_pBottomUILayer->setTotalWin(0, 1);  // the free games that follow begin anew
    }
    scheduleOnce(&Slot_BaseMainUILayer::doEnterFreeGame, 1);
}

// --- free games

float Rara3_MainUILayer::ShowFreeGameTrigger(bool) {
    setSpeGameSpeedControl(1);
    playPeopleEffect("pay");
    bool hasScatter = false;
    for (int cell = 0; cell < kCells; ++cell) {
        if (Rara3Logic().m_iLastBaseResult[cell] != kScatter) continue;
        Effects().playItemShowEffect(cell, kScatter);
        hasScatter = true;
    }
    // Played after the loop, so it is heard once for any number of scatters, and not at all
    // without one. The wait is the same in both cases.
    if (hasScatter) Slot_BaseSound::PlayEffectSound("rara3_free_trigger");
    return kTriggerSeconds;
}

Node* Rara3_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Rara3_EffectFreeGameEnter>(this, spins);
}

Node* Rara3_MainUILayer::CreateAddFreeGame(int spins) { return make<Rara3_EffectAddFreeGame>(this, spins); }

Node* Rara3_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Rara3_EffectFreeGameWin>(this, spins, ShownTotalWin(), kWinCountSeconds);
}

void Rara3_MainUILayer::CallBackGetFreeGameMoney() {
    if (!Logic()->IsInReplayGame()) PlayMusic();
    AllAboardMainUILayer::CallBackGetFreeGameMoney();
}

void Rara3_MainUILayer::OnBtnContinueFreeGame(Ref* sender) {
    setSpeGameSpeedControl(1);
    // The logic takes up the saved games before the base class goes on with them.
    Rara3_GameLogic::TakeUpFreeGames();
    AllAboardMainUILayer::OnBtnContinueFreeGame(sender);
}

// --- the way to the board

// What comes next, at the beginning and after each respin.
void Rara3_MainUILayer::doEnterAllAboard(float) {
    // The order of the questions matters: with nothing left the board ends even while it is shown,
    // on the board the next respin follows at once, and only from other modes does the entrance
    // with its trigger play.
    if (Rara3Result().iAllAboardLeft < 1) return doShowAllAboardExit(0);
    if (OnBoard()) return CallBackEnterBonusGame();
    setSpeGameSpeedControl(1);
    doRemoveItemEffect(0);
    playPeopleEffect("bonus");
    for (int cell = 0; cell < kCells; ++cell)
        if (Rule().getItemId(cell) == kBonus) Effects().playItemShowEffect(cell, kBonus);
    Slot_BaseSound::PlayEffectSound("rara3_allaboard_trigger");
    scheduleOnce(&Rara3_MainUILayer::doShowEnterAllAboard, kTriggerSeconds);
}

void Rara3_MainUILayer::doShowEnterAllAboard(float) {
    Slot_BaseSound::PlayEffectSound("rara3_allaboard_backg");
    Slot_BaseSound::PlayEffectSound("rara3_all_aboard", 1.5f);
    Close(m_pFreeGameEnter);
    // The unary plus passes a copy of the number rather than the field itself.
    m_pFreeGameEnter = make<Rara3_EffectAllAboardEnter>(this, +Rara3Result().iAllAboardLeft);
    AddInMiddle(m_pFreeGameEnter.get());
}

void Rara3_MainUILayer::ShowBoard() {
    // The view changes first, because replaceGameView clears the effects and would take away the
    // trains that are shown below.
    replaceGameView(Mode() == kFreeGame ? kBoardInFreeGames : kBoard);
    m_pBoard->Restore(Rara3Result().iResult, [](int cell) { return Rule().getItemId(cell) == kBonus; });
    for (const int cell : m_pBoard->HeldCells())
        Effects().ShowSpecial(cell, kBonus, CellEffects::Pose::kIdle);
}

void Rara3_MainUILayer::CallBackEnterAllAboard() {
    Close(m_pFreeGameEnter);
    for (const int cell : m_pBoard->HeldCells()) Effects().TurnIntoCoin(cell);
    RunLater(this, 1.5f, [this] { CallBackEnterBonusGame(); });
}

PZGameLayer::Job Rara3_MainUILayer::UnfinishedGame() {
    // The board is asked about first, since it can lie within free games; OnBtnContinueBonusGame
    // takes those up as well.
    if (Rara3Base().iAllAboardLeft > 0) return JobOf(&Rara3_MainUILayer::OnBtnContinueBonusGame);
    return AllAboardMainUILayer::UnfinishedGame();
}

void Rara3_MainUILayer::OnBtnContinueBonusGame(Ref*) {
    if (!Rara3_GameLogic::TakeUpBoard()) return;
    setSpeGameSpeedControl(1);
    replaceGameView(FreeGamesRun() ? kBoardInFreeGames : kBoard);
    SetAllAboardRoller();
    Frame().updateAbScore2(Rara3Base().llAllAboardScore);
    TakeUpWin();
    if (Rara3_GameLogic::TakeUpFreeGames()) ShowFreeSpinsLeft();
    SpinOn();
}

void Rara3_MainUILayer::SetAllAboardRoller() {
    ShowReelGrid(Rara3Logic().m_iLastBaseResult);
    for (int cell = 0; cell < kCells; ++cell) {
        const bool hasCoin = Rara3Base().iCoinValue[cell] > 0 && !Rule().judgeGridDisabled(cell);
        // Hold is called for each cell, also with false, so that nothing held earlier stays held.
        m_pBoard->Hold(cell, hasCoin);
        hasCoin ? Effects().playCoinEff(cell, {.loop = "idle"})
                : m_pBoard->Cell<Rara3_SingleRoller>(cell)->setIcon();
    }
}

// --- its respins

void Rara3_MainUILayer::ShowRespinsLeft(int respins) {
    if (m_pBonusSpinLabel) m_pBonusSpinLabel->setString(std::to_string(respins));
}

void Rara3_MainUILayer::ResetRespins() {
    PlayMotion(m_pBonusSpinAni.get(), {"reset_d", "idle"});
    Node* flash = AddSkeleton(m_pBonusSpinAni.get(), Skeleton("bonus_spin"), {"reset_u"});
    // This hangs on the flash, which must outlive it: the number changes at 0.6 s, and the flash
    // goes at 1.9 s.
    RunLater(flash, 0.6f, [this] { ShowRespinsLeft(kRespins); });
    RemoveAfter(flash, 1.9f);
}

void Rara3_MainUILayer::CallBackAllAboardAniEnd() {
    constexpr int kJackpotZ = 100;
    // A won super jackpot comes before everything else. CallBackGetBonusGameMoney closes its
    // pop-up and goes on to doEnterAllAboard, which asks again whether respins are left, so a win
    // on the last respin still ends the board.
    if (Rara3Result().iJackpotType == kSuperWon) {
        m_pBonusWin =
            make<Rara3_EffectBonusWin>(this, kSuperWon, Local().m_llBonusMoney, kJackpotCountSeconds);
        return AddInMiddle(m_pBonusWin.get(), kJackpotZ);
    }
    if (Rara3Result().iAllAboardLeft < 1) return scheduleOnce(&Rara3_MainUILayer::doShowAllAboardExit, 2);
    if (!doCheckBeginSpinElse(&Rara3_MainUILayer::doEnterAllAboard)) doEnterAllAboard(0);
}

void Rara3_MainUILayer::CallBackGetBonusGameMoney() {
    Close(m_pBonusWin);
    PlayMusic();
    setSpeGameSpeedControl(0);
    Frame().refreshSuperJp();
    scheduleOnce(&Rara3_MainUILayer::doEnterAllAboard, 1);
}

// --- its end

// The lines that the rules have found on the board aren't on the reels.
void Rara3_MainUILayer::doShowAllAboardExit(float) {
    m_bSpinStarted = false;
    Close(m_pFreeGameWin);
    m_pFreeGameWin = make<Rara3_EffectAllAboardWin>(this, +Rara3Result().iAllAboardTotal,
                                                    +Rara3Result().llWin, kWinCountSeconds);
    AddInMiddle(m_pFreeGameWin.get());
}

void Rara3_MainUILayer::LeaveBoard() {
    // Worked out before ShowFreeGame, which may change the mode.
    const bool toFreeGames = Mode() == kBoardInFreeGames || Mode() == kFreeGame;
    ShowFreeGame(toFreeGames);
    const bool isShown = !toFreeGames && Logic()->IsInReplayGame();
    // The bar gets the win unless it is 0 or a replay outside free games is running.
    if (Rara3Result().llWin > 0 && !isShown) m_pBottomUILayer->setTotalWin(Rara3Result().llWin, 1);
}

}  // namespace SLOTCOMMON_NS
