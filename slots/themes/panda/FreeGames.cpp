// Panda's wheel, and the free games that it wins. In them, scatters are collected for another wheel.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/panda/Panda_EffectMain.h"
#include "slots/themes/panda/Panda_EffectZCSpin.h"
#include "slots/themes/panda/Panda_FrameUILayer.h"
#include "slots/themes/panda/Panda_GameLogic.h"
#include "slots/themes/panda/Panda_MainUILayer.h"
#include "slots/themes/panda/Panda_PopUps.h"
#include "slots/themes/panda/Panda_RandomLayer.h"
#include "slots/themes/panda/Panda_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

constexpr float kPopUpPause = 0.2f;

static bool HasAllScatters() {
    return Panda_GameLogic::m_baseInfo.iFreeGameAccumNum >= Panda_GameLogic::m_baseInfo.iFreeGameStatusGrade;
}

// --- the wheel

void Panda_MainUILayer::doShowCrossAniToRandom(float) {
    doRemoveItemEffect(0);
    if (Mode() != Panda::kFreeGame) return m_pZCSpin->DoNormalTOFreeCrossAni();
    Frame().ShowFreeAccumAni(Panda_FrameUILayer::kHandOver);
    m_pZCSpin->DoFreeTOFreeCrossAni();
}

void Panda_MainUILayer::CallBackDelatOpenZP() { scheduleOnce(&Panda_MainUILayer::doOpenRandomTableGame, 0); }

void Panda_MainUILayer::doOpenRandomTableGame(float) {
    ShowMode(Panda::kFreeGame);
    m_pRandomTable->InitTableNumber(Panda_GameLogic::m_baseInfo.iWheelLevel);
    m_pRandomTable->ShowRandomTable(true, true);
}

void Panda_MainUILayer::CallBackStartRandomGame() { Panda_GameLogic::shareGameLogic()->SendZhuanPanReq(); }

void Panda_MainUILayer::CallBackSelectFreeGameNotice() {
    const FreeGameTurnNotice& result = Panda_GameLogic::shareGameLogic()->m_wheelInfo;
    m_pRandomTable->SetRunResult(result.iInner, result.iOuter);
}

// After the last free spin it may have won none.
void Panda_MainUILayer::CallBackRandomTableEnd() {
    m_pRandomTable->ShowRandomTable(false);
    doCheckPopEffect(0);
}

// --- the way in

void Panda_MainUILayer::doEnterFreeGame(float) {
    if (Base().iFreeLeft == Base().iFreeTotal) return CallBackShowRandomTableNumber();
    if (Panda_GameLogic::m_baseInfo.iWheelLevel > 0) {
        doRemoveItemEffect(0);
        return scheduleOnce(&Panda_MainUILayer::doShowCrossAniToRandom, kPopUpPause);
    }
    if (m_pRandomTable->m_iAward < 1) return CallBackEnterFreeGame();
    scheduleOnce(&Slot_BaseMainUILayer::doShowAddFreeGame, kPopUpPause);
}

void Panda_MainUILayer::CallBackShowRandomTableNumber() {
    resetRoll();
    m_pRandomTable->ShowRandomTable(false);
    scheduleOnce(&Slot_BaseMainUILayer::doShowEnterFreeGame, kPopUpPause);
}

void Panda_MainUILayer::doShowEnterFreeGame(float) {
    EmptyBar();
    ShowMode(Panda::kFreeGame);
    ShowFreeSpins();
    m_pRandomTable->m_iAward = Base().iFreeLeft;
    doShowAddFreeGame(0);
}

void Panda_MainUILayer::doShowAddFreeGame(float) {
    Frame().setFreeTitleSprShow(true);
    Close(m_pFreeGameEnter);
    m_pFreeGameEnter = make<Panda_EffectFreeGameEnter>(this, m_pRandomTable->m_iAward);
    AddInMiddle(m_pFreeGameEnter.get());
}

void Panda_MainUILayer::CallBackEnterFreeGame() {
    if (m_pFreeGameEnter) {
        Close(m_pFreeGameEnter);
        m_pRandomTable->m_iAward = 0;
        Frame().SetFreeAccumPerNumber(0);
        PlayMusic();
    }
    ShowFreeSpins();
    Slot_LineGameUILayer::CallBackEnterFreeGame();
}

void Panda_MainUILayer::ShowFreeSpins() { Frame().setFreeAccumNumber(Base().iFreeLeft, Base().iFreeTotal); }

// --- a free spin

bool Panda_MainUILayer::CollectScatters(int machine, int column, bool behindDoors) {
    std::vector<int> cells = Panda_GameLogic::CellsWith(Panda::kScatter, machine, column);
    std::erase_if(cells,
                  [=](int cell) { return Panda_GameLogic::IsBehindDoor(machine, cell) != behindDoors; });
    for (const int cell : cells) Effects().CollectScatter(machine, cell);
    return !cells.empty();
}

void Panda_MainUILayer::CallBackFreeAddNumberAni(bool hasArrived) {
    if (!hasArrived && !HasAllScatters()) Frame().ShowFreeAccumAni(Panda_FrameUILayer::kCollect);
    if (!hasArrived) return;
    if (HasAllScatters()) Frame().ShowFreeAccumAni(Panda_FrameUILayer::kComplete);
    Frame().SetFreeAccumPerNumber(Panda_FrameUILayer::kOneMore);
}

void Panda_MainUILayer::doFreeAllRollEnd(float) {
    constexpr float kDoorSeconds = 1.2f, kScatterSeconds = 2;
    bool findsScatter = false;
    for (int machine = 0; machine < Panda::kMachines; ++machine) {
        for (int cell = 0; cell < Panda::kCells; ++cell) {
            if (!Panda_GameLogic::IsBehindDoor(machine, cell)) continue;
            Effects().OpenDoor(machine, cell);
            findsScatter |= Panda_GameLogic::getFreeItemId(machine, cell) == Panda::kScatter;
        }
    }
    m_pRollerLayer->ShowRollerRealIcon();
    if (findsScatter) scheduleOnce(&Panda_MainUILayer::doShowScatterAni, kDoorSeconds);
    scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect,
                 kDoorSeconds + (findsScatter ? kScatterSeconds : 0));
}

void Panda_MainUILayer::doShowScatterAni(float) {
    Slot_BaseSound::PlayEffectSound("game_scatter_2");
    for (int machine = 0; machine < Panda::kMachines; ++machine)
        CollectScatters(machine, Panda_GameLogic::kAllColumns, true);
}

void Panda_MainUILayer::ShowFreeGameWins() {
    constexpr int kMidWin = 6;  // prices of a spin, on one machine
    const Panda_GameLogic& logic = *Panda_GameLogic::shareGameLogic();
    const bool hasWon = Panda_GameLogic::m_gameInfo.llWinMoney > 0;
    bool hasLines = false, hasMidWin = false;
    if (hasWon) AddFreeSpinWin();
    doRemoveItemEffect(0);
    for (int machine = 0; machine < Panda::kMachines; ++machine) {
        const auto& lines = logic.getFreeNewPrizeLine()[machine];
        if (lines.size() < 2) continue;
        Effects().ShowWinOnMachine(machine, lines.back().iCells);
        hasLines = true;
        hasMidWin |= MultipleOf(logic.WinOnMachine(machine)) >= kMidWin;
    }
    if (!hasWon && !hasLines) return doAllAniEffectEnd(0);
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    if (!hasLines)
        PlayWinSound();
    else if (hasMidWin)
        Slot_BaseSound::PlayEffectSound("game_midwin");
    else
        Slot_BaseSound::PlayEffectSound("game_smallwin", 0.2f);
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, 2);
}

// --- the way out

Node* Panda_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Panda_EffectFreeGameWin>(this, spins, ShownTotalWin());
}

void Panda_MainUILayer::CallBackGetFreeGameMoney() {
    Slot_BaseSound::StopAllEffectSound();
    FlyFreeGameMoneyInItsLook();
}

// --- resuming

void Panda_MainUILayer::ResumeFreeGames() {
    const int wheel = Panda_GameLogic::m_baseInfo.iWheelLevel;
    HoldBackWin(HeldBackWin());
    EmptyBar();
    m_pBottomUILayer->setTotalWin(Base().llFreeWin, wheel > 0 ? 0.01f : 1);
    if (wheel < 1) return ShowFreeGame(true);
    ShowMode(Panda::kFreeGame);
    m_pRandomTable->InitTableNumber(wheel);
    m_pRandomTable->ShowRandomTable(true);
}

void Panda_MainUILayer::OnBtnContinueRandomTable(Ref*) { m_pRandomTable->CallBackBtnShow(); }

void Panda_MainUILayer::OnBtnContinueFreeGame(Ref*) {
    if (Base().iFreeLeft < 1) return;
    if (HasAllScatters())
        Frame().ShowFreeAccumAni(Panda_FrameUILayer::kComplete);
    else
        Frame().SetFreeAccumPerNumber(Panda_GameLogic::m_baseInfo.iFreeGameAccumNum);
    doEnterFreeGame(0);
}

}  // namespace SLOTCOMMON_NS
