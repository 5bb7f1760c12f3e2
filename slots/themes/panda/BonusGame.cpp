// Panda's bonus game: coins stay and the machines spin again, until three spins have brought no new one. Full
// machines win a jackpot.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/panda/Panda_EffectMain.h"
#include "slots/themes/panda/Panda_FrameUILayer.h"
#include "slots/themes/panda/Panda_GameLogic.h"
#include "slots/themes/panda/Panda_MainUILayer.h"
#include "slots/themes/panda/Panda_PopUps.h"
#include "slots/themes/panda/Panda_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the way in

void Panda_MainUILayer::doEnterBonusGame(float) {
    CallBackRemoveBuyLayer(kWholeOffer);
    if (Mode() == Panda::kBonusGame) return CallBackBonusGameLogic(false);
    doRemoveItemEffect(0);
    EmptyBar();
    doShowBonusRollerResult();
    m_pBonusGameEnter = make<Panda_EffectBonusGameEnter>(this);
    AddInMiddle(m_pBonusGameEnter.get());
}

void Panda_MainUILayer::doContinueEnterBonusGame() {
    CallBackRemoveBuyLayer(kWholeOffer);
    EmptyBar();
    Panda_GameLogic::RestoreCoins();
    doShowBonusRollerResult();
}

void Panda_MainUILayer::doShowBonusRollerResult() {
    ShowMode(Panda::kBonusGame);
    PlayMusic();
    for (int machine = 0; machine < Panda::kMachines; ++machine) {
        for (const int cell : Panda_GameLogic::CellsWith(Panda::kCoin, machine))
            Effects().ShowCoin(machine, cell, false);
        LockCoins(machine, Panda_GameLogic::kAllColumns);
        ShowIfFull(machine);
    }
    Panda_GameLogic::TakeCoinsOutOfPlay();
}

void Panda_MainUILayer::CallBackEnterBonusGame() {
    Close(m_pBonusGameEnter);
    CallBackBonusGameLogic(false);
}

// --- a respin

void Panda_MainUILayer::CallBackBonusGameLogic(bool quiet) {
    const int respins = Panda_GameLogic::m_baseInfo.iRespinLeft;
    Frame().setBonusTimesNumber(respins, quiet);
    if (respins < 1) return;
    m_iMainUiType = kSpinIdle;
    m_pBottomUILayer->startAutoSpin();
}

void Panda_MainUILayer::LockCoins(int machine, int column) {
    for (const int cell : Panda_GameLogic::CellsWith(Panda::kCoin, machine, column))
        m_pRollerLayer->SetLayerFlag(machine, cell);
}

bool Panda_MainUILayer::LightLastOpenCell(int machine, int column) {
    if (machine >= Panda::kMachines || !m_pRollerLayer->HasLastOpenCell(machine, column)) return false;
    Slot_BaseSound::PlayEffectSound("game_scatterlong", 0.1f);
    Effects().playColLightEffectByIndex(machine, column);
    return true;
}

// If the next reel may fill its machine, it takes its time.
void Panda_MainUILayer::OnCoinReelRebound(int machine, int column) {
    constexpr int kLonger = 120;
    LockCoins(machine, column);
    const int nextColumn = (column + 1) % Panda::kColumns, nextMachine = machine + (nextColumn == 0);
    if (LightLastOpenCell(nextMachine, nextColumn))
        m_pRollerLayer->AddSpecialRoller(nextMachine, nextColumn, kLonger);
}

void Panda_MainUILayer::OnCoinReelStop(int machine, int column) {
    const std::vector<int> coins = Panda_GameLogic::CellsWith(Panda::kCoin, machine, column);
    LockCoins(machine, column);
    for (const int cell : coins) Effects().ShowCoin(machine, cell, true);
    if (!coins.empty()) {
        Slot_BaseSound::PlayEffectSound("panda_bonus_spinbutton");
        Frame().setBonusTimesNumber(Panda::kRespins, false);
    }
    const bool hasFilled = !coins.empty() && m_pRollerLayer->IsFull(machine);
    if (hasFilled || m_pRollerLayer->HasLastOpenCell(machine, column)) Effects().removeColLightEffect();
    ShowIfFull(machine);
}

void Panda_MainUILayer::ShowIfFull(int machine) {
    if (!m_pRollerLayer->IsFull(machine)) return;
    Effects().playShowEffectByIndex(machine, true);
    Frame().SetJPGetAniByIndex(m_pRollerLayer->FullMachines());
}

void Panda_MainUILayer::doBonusAllRollEnd(float) {
    m_pRollerLayer->ClearFullMachines();
    Panda_GameLogic::TakeCoinsOutOfPlay();
    scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, 1);
}

// With four full machines the respins that are left are void.
void Panda_MainUILayer::EndRespin() {
    if (m_pRollerLayer->FullMachines() == Panda::kMachines) Panda_GameLogic::EndRespins();
    if (Panda_GameLogic::m_baseInfo.iRespinLeft > 0) return CallBackBonusGameLogic(false);
    const int jackpot = Panda_GameLogic::m_gameInfo.iJackpot;
    jackpot >= Panda::kMini&& jackpot <= Panda::kGrand ? CallBackGetJPGame()
                                                       : Effects().playItemAwardEffect();
}

// --- the jackpots

void Panda_MainUILayer::CallBackJPInfoNotice() {
    Frame().setBonusGrand(Panda_GameLogic::m_baseInfo.llGrandPool);
}

void Panda_MainUILayer::CallBackGetJPGame() {
    constexpr int kBigWinKinds = 3;  // in the history they come before the jackpots
    const int jackpot = Panda_GameLogic::m_gameInfo.iJackpot;
    const int64_t win = Panda_GameLogic::m_gameInfo.llJackpotMoney;
    Close(m_pJackpotWin);
    m_pJackpotWin = make<Panda_EffectBonusWin>(this, jackpot, win);
    AddInMiddle(m_pJackpotWin.get());
    SlotWinHistory::add(Player().m_iGameID, kBigWinKinds + jackpot, win, 0);
    if (jackpot != Panda::kGrand) return;
    Frame().ResetBonusGrand();
    Panda_GameLogic::PublishGrand(0);
}

void Panda_MainUILayer::CallBackGetJPGameEnd() {
    Close(m_pJackpotWin);
    Slot_BaseSound::StopAllEffectSound();
    Effects().playShowEffectByIndex(0, false);
    Frame().SetBonusExit();
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    m_pBottomUILayer->setTotalWin(Panda_GameLogic::m_gameInfo.llJackpotMoney, 1);
    Effects().playItemAwardEffect();
}

// --- the way out. The last result's win is all that the game pays.

void Panda_MainUILayer::CallBackBonusFlyAniEnd(int multiple) {
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    m_pBottomUILayer->setTotalWin(SlotProduct<int64_t>(Logic()->getTotalBet(), multiple), 0.4f);
}

void Panda_MainUILayer::doShowBonusGameResult(float) {
    const int64_t win = Panda_GameLogic::m_gameInfo.llWinMoney;
    if (win < 1) return CallBackAllFlyEnd(kBonusCoins);
    Close(m_pBonusWin);
    m_pBonusWin = make<Panda_EffectBonusGameWin>(this, win);
    AddInMiddle(m_pBonusWin.get());
}

void Panda_MainUILayer::CallBackFirstFlyEnd(int flight) {
    AddWin(flight == kBonusCoins ? Panda_GameLogic::m_gameInfo.llWinMoney : TakeFreeGameWin());
}

}  // namespace SLOTCOMMON_NS
