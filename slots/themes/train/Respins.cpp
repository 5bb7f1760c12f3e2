// Train's board: how it opens, its respins, its jackpots, and how its coins are collected.
#include <algorithm>

#include "slots/effects/TrailFlight.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/train/Train_Coins.h"
#include "slots/themes/train/Train_EffectMain.h"
#include "slots/themes/train/Train_FrameUILayer.h"
#include "slots/themes/train/Train_MainUILayer.h"
#include "slots/themes/train/Train_Marquee.h"
#include "slots/themes/train/Train_PopUps.h"
#include "slots/themes/train/Train_Roller.h"
#include "slots/themes/train/Train_Zoom.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace Train;

// What comes next, at the beginning and after each respin.
void Train_MainUILayer::doEnterRespin(float) {
    if (!OnBoard()) return TriggerRespins();
    int& respins = TrainLogic().m_iRespinCount;
    if (const int64_t grand = TrainLogic().m_llGrand; grand != 0) {
        respins = 0;
        return doShowJPWin(Train_EffectJPWin::kGrandWin, grand);
    }
    if (respins > 0) return CallBackEnterBonusGame();
    const int train = TrainLogic().m_board.FindTrain();
    train >= 0 ? EnterWheel(train) : flyNumToBottom();
}

// --- the way in

void Train_MainUILayer::TriggerRespins() {
    Slot_BaseSound::PlayEffectSound("train_respin_trigger");
    TrainLogic().m_iRespinCount = kRespins;
    doRemoveItemEffect(0);
    for (int cell = 0; cell < kCells; ++cell)
        if (Rule().getItemId(cell) == kBonus)
            Effects().ShowSymbolItemAni(kBonus, cell, CellEffects::Pose::kWin);
    scheduleOnce(&Train_MainUILayer::doShowEnterRespin, kTriggerSeconds);
}

void Train_MainUILayer::doShowEnterRespin(float) {
    PlayMotion(m_pBaseBgAni.get(), {"bg_disappear"});
    Close(m_pFreeGameEnter);
    m_pFreeGameEnter = make<Train_EffectBonusEnter>(this, +TrainResult().iRespinLeft);
    AddInMiddle(m_pFreeGameEnter.get());
}

void Train_MainUILayer::ShowBoard() {
    replaceGameView(kBoard);
    m_pBoard->Restore(Rule().getSlotPrizeResult().iResult, [](int cell) {
        return TrainLogic().m_iShowIcons[cell] == kBonus && TrainBase().iGroupValue[cell] > 0;
    });
    Effects().ShowBonusEffFirst();
}

// Cells whose coins lie in another symbol are held when these arrive.
void Train_MainUILayer::CallBackEnterAllAboard() {
    Close(m_pFreeGameEnter);
    const auto coins = kCells - std::ranges::count(TrainResult().iCellKind, kNoCoin);
    const bool spreads = FreeGamesRun() || coins > std::ssize(m_pBoard->HeldCells());
    if (spreads) Effects().ShowBonusEffFirst2();
    scheduleOnce(&Train_MainUILayer::doEnterRespin, spreads ? kCoinSeconds * coins : 0);
}

PZGameLayer::Job Train_MainUILayer::UnfinishedGame() {
    if (TrainBase().iRespinLeft > 0) return JobOf(&Train_MainUILayer::OnBtnContinueBonusGame);
    return AllAboardMainUILayer::UnfinishedGame();
}

void Train_MainUILayer::OnBtnContinueBonusGame(Ref*) {
    const int respins = Train_GameLogic::TakeUpRespins();
    if (respins < 1) return;
    const bool isOnWheel = TrainBase().iBonusStage == Train_BaseInfo::kOnWheel;
    m_iMainUiType = kSpinStopped;
    replaceGameView(kBoard);
    SetAllAboardRoller(isOnWheel);
    TakeUpWin();
    m_pBottomUILayer->setFreeSpinNum(respins, kRespins, true);
    isOnWheel ? doContinueTrainGame(respins) : SpinOn();
}

// The train coin of an open wheel has left its cell.
void Train_MainUILayer::SetAllAboardRoller(bool isOnWheel) {
    ShowReelGrid(TrainLogic().m_iShowIcons);
    for (int cell = 0; cell < kCells; ++cell) {
        const bool hasCoin = TrainLogic().m_board.HasCoin(cell) && !Rule().judgeGridDisabled(cell);
        m_pBoard->Hold(cell, hasCoin);
        if (!hasCoin)
            m_pBoard->Cell<Train_SingleRoller>(cell)->setIcon();
        else if (!isOnWheel || TrainLogic().m_board.kind[cell] != kTrainCoin)
            Effects().ShowBonutSymbolAni(cell, Train_EffectMain::CoinState::kRest);
    }
}

// --- a respin

void Train_MainUILayer::ShowRespinsLeft(int respins) {
    m_pMarquee->setFrameState(true, respins);
    m_pBottomUILayer->setFreeSpinNum(respins, kRespins, true);
}

// The last open cell comes closer while it may still bring the grand.
void Train_MainUILayer::CellHasLanded(int cell) {
    if (m_pBoard->IsHeld(cell)) return;
    const bool isLast = cell == m_pBoard->OpenCells().back();
    if (TrainResult().iCellValue[cell] == kBonus && !Rule().judgeGridDisabled(cell)) {
        ShowRespinsLeft(TrainLogic().m_iRespinCount = kRespins);
        m_pBoard->Hold(cell);
        Effects().ShowBonutSymbolAni(cell, Train_EffectMain::CoinState::kLand);
        m_pContentNode->Shake();
    }
    const bool goesOn = TrainLogic().m_iRespinCount > 0 && !HasWonGrand();
    Focus(m_pBoard->OpenCells().size() == 1 && (!isLast || goesOn));
}

// --- jackpots

void Train_MainUILayer::doShowJPWin(int kind, int64_t coins) {
    m_pBonusWin = make<Train_EffectJPWin>(this, kind, coins, kJackpotCountSeconds);
    AddInMiddle(m_pBonusWin.get(), kJackpotZ);
}

void Train_MainUILayer::CallBackGeJPGameMoney(int kind) {
    Close(m_pBonusWin);
    PlayMusic();
    if (kind == Train_EffectJPWin::kMajorWin) return std::exchange(m_afterMajor, {})();
    ClearTips();
    m_pBottomUILayer->setTotalWin(TrainLogic().TakeGrand(), 1);
    Frame().setMyBonusGrand(0);
    scheduleOnce(&Train_MainUILayer::doEnterRespin, 1);
}

// --- the end

void Train_MainUILayer::flyNumToBottom() {
    constexpr int kTrainSymbol = 12;
    const bool isFull = std::exchange(TrainLogic().m_bGrandHit, false);
    std::vector<int> cells;
    for (int cell = 0; cell < kCells; ++cell) {
        const int symbol = TrainLogic().m_board.symbol[cell], kind = TrainLogic().m_board.kind[cell];
        const bool isHeld = isFull || symbol == kBonus || symbol == kTrainSymbol;
        if ((isHeld && kind != kNoCoin) || kind == kMajorCoin) cells.push_back(cell);
    }
    const auto collect = [this](int cell, const NextCoin& next) {
        const auto fly = [this, cell, next] {
            flyNumToBottomSingle(cell);
            next(kCoinSeconds);
        };
        if (TrainLogic().m_board.kind[cell] != kMajorCoin) return fly();
        m_afterMajor = [this, fly] { RunLater(this, kCoinSeconds, fly); };
        doShowJPWin(Train_EffectJPWin::kMajorWin, TrainLogic().getBonusMoneyByType(kMajor));
    };
    ClearTips();
    CollectInTurn(this, std::move(cells), kCoinSeconds, collect,
                  [this] { scheduleOnce(&Train_MainUILayer::doShowRespinExit, 1); });
}

void Train_MainUILayer::flyNumToBottomSingle(int cell) {
    const int kind = TrainLogic().m_board.TakeCoin(cell);
    Effects().RemoveCoinValue(cell);
    Node* coin = MakeCoin(kind, {.loop = "idle_num"});
    coin->setScale(1.3f);
    const auto addToWin = [this, kind] {
        Slot_BaseSound::PlayEffectSound("train_respin_sum");
        m_pBottomUILayer->setTotalWin(TrainLogic().TimesBet(Train_GameLogic::MultipleOfCoin(kind)), 0);
        FlashSkeleton(this, "eff_spine_XK_slot_score_feedback", "score", BottomBarPlace());
    };
    FlyWithTrail(this, {.from = Middle() + Effects().PlaceOf(cell),
                        .to = {Middle().x, 35},
                        .ease = TrailFlight::kSineInOut,
                        .cargo = coin,
                        .endScale = 0.5f,
                        .trail = {.picture = "slot_BBGcointwpic_Eff_dfdcg.png", .width = 40, .stay = 0.3f},
                        .sparks = {.files = {"slot_trailing_Eff_VezereZoraz.plist"}, .place = {19, -9.5f}},
                        .onArrival = addToWin});
}

void Train_MainUILayer::doShowRespinExit(float) {
    m_bSpinStarted = false;
    PlayMotion(m_pRespinBgAni.get(), {"bg_disappear"});
    m_pTreeAni->setVisible(false);
    Close(m_pFreeGameWin);
    m_pFreeGameWin = make<Train_EffectBonusWin>(this, 0, +TrainResult().llRespinWin, kWinCountSeconds);
    AddInMiddle(m_pFreeGameWin.get());
}

void Train_MainUILayer::LeaveBoard() { ShowFreeGame(EndsFreeGames()); }

}  // namespace SLOTCOMMON_NS
