// Vegas's respins: values stay and the other cells spin again, until three spins have brought no new one.
#include "slots/effects/CollectInTurn.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/vegas/VegasArt.h"
#include "slots/themes/vegas/Vegas_EffectMain.h"
#include "slots/themes/vegas/Vegas_Flights.h"
#include "slots/themes/vegas/Vegas_FrameUILayer.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"
#include "slots/themes/vegas/Vegas_MainUILayer.h"
#include "slots/themes/vegas/Vegas_PopUps.h"
#include "slots/themes/vegas/Vegas_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the way in

void Vegas_MainUILayer::doEnterReSpinGame(float) {
    if (IsRespinning()) return CallBackEnterReSpinGame();
    doRemoveItemEffect(0);
    ShowOnBar(0);
    ShowRespinBoard();
    m_pRespinEnter = make<Vegas_EffectRespinEnter>(this);
    AddInMiddle(m_pRespinEnter.get());
}

void Vegas_MainUILayer::ShowRespinBoard() {
    SendJackpots();
    ShowFeatureLook(true);
    ShowBoard(true);
    m_pRespinBoard->ShowGrid(Vegas_GameLogic::shareGameLogic()->m_iRespinFirstResult,
                             Vegas_GameLogic::RespinResult);
    Effects().playStopRespinEnterBetEffect(m_bBigRoller);
    Frame().setRespinTimes(Vegas_GameLogic::m_baseInfo.cRespinLeft);
}

void Vegas_MainUILayer::CallBackEnterReSpinGame() {
    Close(m_pRespinEnter);
    scheduleOnce(&Vegas_MainUILayer::DelatyRollerRun, 1);
}

void Vegas_MainUILayer::OnBtnContinueRespin(Ref*) {
    if (Vegas_GameLogic::m_baseInfo.cRespinLeft < 1) return;
    ResumeFeature();
    CallBackEnterReSpinGame();
}

// --- a respin

void Vegas_MainUILayer::CallBackRespinRollerReBound(int cell) {
    if (m_iMainUiType == kSpinFastStop) return;
    if (Vegas_GameLogic::RespinResult[cell] != 0) {
        m_pRespinBoard->RollerOn(cell).CallBackSetvisiable(false);
        return Effects().playRespinEnterBetEffect(cell, m_bBigRoller && cell == Vegas::kBigCell);
    }
    if (!m_bBigRoller && !std::exchange(m_iRespinColStopped[cell / Vegas::kRows], true))
        Slot_BaseSound::PlayEffectSound("game_reel_stop");
}

void Vegas_MainUILayer::CallBackrespinAllRollerStop() {
    m_iRespinColStopped = {};
    if (Vegas_GameLogic::m_gameInfo.iRespinLeft == Vegas::kRespins) Frame().setRespinTimes(Vegas::kRespins);
    Effects().playStopRespinEnterBetEffect(m_bBigRoller);
    doAllAniEffectEnd(0);
}

// --- the collection

int64_t Vegas_MainUILayer::GrandWin() const {
    const bool isFull = Vegas_GameLogic::shareGameLogic()->m_iRespinCellCount == Vegas::kCells;
    return isFull ? Frame().JackpotWin(Vegas::kGrand) : 0;
}

void Vegas_MainUILayer::CreateGrandTips(float) {
    if (m_pGrandJp) return;
    m_pGrandJp = make<Vegas_EffectGrandJp>(this, GrandWin());
    AddInMiddle(m_pGrandJp.get());
}

void Vegas_MainUILayer::CallBackGreadJpEnd() {
    Close(m_pGrandJp);
    doRemoveItemEffect(0);
    AddToBar(GrandWin());
    PlayRespinFlyEffect();
}

void Vegas_MainUILayer::PlayRespinFlyEffect() {
    std::vector<int> cells;
    for (int cell = 0; cell < Vegas::kCells; ++cell) {
        const int64_t value = Vegas_GameLogic::RespinResult[cell];
        const bool isSeen = !m_bBigRoller || !Vegas::IsUnderBigCell(cell) || cell == Vegas::kBigCell;
        if (isSeen && value != 0 && value != Vegas::kMultiplierValue) cells.push_back(cell);
    }
    const auto fly = [this](int cell, const NextCoin& next) {
        const Vec2 bar{Middle().x, m_bBigRoller ? 40.0f : 60.0f};
        addChild(make<Vegas_RespinFly>(m_bBigRoller && cell == Vegas::kBigCell,
                                       Middle() + Vegas::PlaceOf(cell), bar, [this, cell, next] {
                                           CallBackReSpinOneFlyEnd(cell);
                                           next(0);
                                       }));
    };
    CollectInTurn(this, cells, 0, fly,
                  [this] { RunStep(&Slot_BaseMainUILayer::doCheckPopEffect, m_bBigRoller ? 1 : 0); });
}

void Vegas_MainUILayer::CallBackReSpinOneFlyEnd(int cell) {
    constexpr int kCellsOfBigOne = Vegas::kLastBigCell - Vegas::kFirstBigCell + 1;
    Slot_BaseSound::PlayEffectSound("vegas2_respin_fly3");
    TotalwinBaozha();
    const int64_t value = Vegas_GameLogic::RespinResult[cell];
    const int64_t coins = Vegas::IsJackpotValue(value) ? Frame().JackpotWin(static_cast<int>(-value) - 1)
                                                       : std::max<int64_t>(value, 0);
    AddToBar(SlotProduct<int64_t>(coins, m_bBigRoller && cell == Vegas::kBigCell ? kCellsOfBigOne : 1));
}

void Vegas_MainUILayer::TotalwinBaozha() {
    constexpr int kBurst = 2;
    FlashSkeleton(this, Vegas::kCollectEffects, kBurst, BottomBarPlace());
}

// --- the way out

void Vegas_MainUILayer::doShowRespinGameResult(float) {
    Close(m_pRespinWin);
    m_pRespinWin = make<Vegas_EffectRespinWin>(this, ShownTotalWin(), GrandWin(),
                                               Vegas_GameLogic::shareGameLogic()->m_iMulCellCount);
    AddInMiddle(m_pRespinWin.get());
}

// In free games the win is part of theirs.
void Vegas_MainUILayer::CallBackRespinWinEnd() {
    const Vegas_GameLogic& logic = *Vegas_GameLogic::shareGameLogic();
    const int64_t win = logic.m_gameInfo.llWinMoney;
    Close(m_pRespinWin);
    doRemoveItemEffect(0);
    ShowBoard(false);
    ShowGrid(logic.m_iRespinFirstResult, logic.m_llRespinFirstValue);
    ShowFeatureLook(m_bBigRoller);
    PlayMusic();
    ShowOnBar(win);
    if (!m_bBigRoller) AddWin(win);
    Frame().setBonusValue(Local().m_iBetIndex);
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, 0);
}

}  // namespace SLOTCOMMON_NS
