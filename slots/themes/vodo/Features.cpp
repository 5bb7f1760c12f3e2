// Vodo's free games and its GRAND. Both end with flying coins, which pay them.
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/vodo/Vodo_EffectMain.h"
#include "slots/themes/vodo/Vodo_FrameUILayer.h"
#include "slots/themes/vodo/Vodo_GameLogic.h"
#include "slots/themes/vodo/Vodo_MainUILayer.h"
#include "slots/themes/vodo/Vodo_PopUps.h"
#include "slots/themes/vodo/Vodo_PosConf.h"
#include "slots/themes/vodo/Vodo_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- free games

float Vodo_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    // For added free games ShowScatters isn't even called. 0 means that nothing was shown and
    // there is nothing to wait for.
    if (isAdded || !ShowScatters(&Vodo_EffectMain::playItemShowEffect)) return 0;
    Slot_BaseSound::PlayEffectSound("game_scatter_bell");
    return 2;
}

Node* Vodo_MainUILayer::CreateFreeGameEnter(int) { return make<Vodo_EffectFreeGameEnter>(this); }

void Vodo_MainUILayer::OnBtnContinueFreeGame(Ref* sender) {
    refreshTurnTableItem();
    Slot_BaseMainUILayer::OnBtnContinueFreeGame(sender);
}

Node* Vodo_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    constexpr float kCountSeconds = 6;
    // The amount handed in is ignored; the pop-up counts to ShownTotalWin.
    return make<Vodo_EffectFreeGameWin>(this, spins, ShownTotalWin(), kCountSeconds);
}

// The looks of free games stay while the coins fly.
void Vodo_MainUILayer::CallBackGetFreeGameMoney() { FlyFreeGameMoneyInItsLook(); }

// --- the GRAND

// A GRAND that has been won stays on the plaque until it's shown.
void Vodo_MainUILayer::CallBackJPInfoNotice() {
    // With a win still held in the bonus money, news of the pool leaves the plaque alone.
    if (Logic()->getBonusMoney() == 0) Frame().setBonusGrand(Vodo_GameLogic::m_baseInfo.llGrandPool);
}

bool Vodo_MainUILayer::HasWonBonusGame() {
    // Both are needed: the wheel's index is 0 and there is an amount to pay. Index 0 without money
    // isn't a win.
    return Vodo_GameLogic::m_gameInfo.iWheelIndex == 0 && Vodo_GameLogic::m_gameInfo.llGrandMoney > 0;
}

void Vodo_MainUILayer::CallBackEnterBonusGame() {
    // The plaque and the published GRAND are reset before the pop-up is made. The pop-up takes its
    // amount from the bonus money.
    Frame().ResetBonusGrand(Local().m_iBetIndex);
    Vodo_GameLogic::PublishGrand(0);
    CallBackGetJPGame();
}

void Vodo_MainUILayer::CallBackGetJPGame() {
    constexpr float kCountSeconds = 8;
    constexpr int kGrandInHistory = 7;
    const int64_t grand = Logic()->getBonusMoney();
    // Closes an earlier pop-up before its pointer is replaced, so that two can't be open at once.
    Close(m_pBonusWin);
    m_pBonusWin = make<Vodo_EffectBonusWin>(this, 0, grand, kCountSeconds);
    AddInMiddle(m_pBonusWin.get());
    SlotWinHistory::add(Player().m_iGameID, kGrandInHistory, grand, 0);
}

void Vodo_MainUILayer::CallBackGetBonusGameMoney() {
    CallBackScreenShot(Logic()->getBonusMoney(), 0, -1, true, 0);
}

// --- their coins

Node* Vodo_MainUILayer::CreateFlyGold(int flight, int) {
    auto* coins = make<Slot_BaseEffectFlyGoldNew>(this);
    // The height of the top bar, measured from 689 above the middle. With the bar at 1200 and the
    // middle at 400, the coins get 111.
    coins->init(flight, {0, Vodo_PosConf::g_ptTopUIPos.y - (Middle().y + 689)},
                Slot_BaseEffectFlyGoldNew::kUpright);
    return coins;
}

void Vodo_MainUILayer::CallBackFirstFlyEnd(int flight) {
    // The win is added when the first coins arrive, not when the last do. After the GRAND has been
    // taken, the plaque is set again for the current bet.
    if (flight == kBonusCoins) {
        AddWin(Vodo_GameLogic::TakeGrand());
        return Frame().setBonusValue(Local().m_iBetIndex);
    }
    AddWin(TakeFreeGameWin());
    for (const auto& reel : m_pRoller) reel->setRollerBG(false);
}

void Vodo_MainUILayer::CallBackAllFlyEnd(int flight) {
    // After the GRAND only the music has to start again. After free games their looks go, and the
    // wheel is reset before its items are refreshed.
    if (flight == kBonusCoins) {
        PlayMusic();
    } else {
        ShowFreeGame(false);
        Vodo_GameLogic::ResetWheel();
        refreshTurnTableItem();
    }
    // Comes last for both flights, once the screen is back in its normal state.
    Slot_BaseMainUILayer::CallBackAllFlyEnd(flight);
}

}  // namespace SLOTCOMMON_NS
