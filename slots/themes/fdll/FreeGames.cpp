// The free games that full bags start.
#include "slots/effects/Flights.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fdll/Fdll_EffectFreeGameEnter.h"
#include "slots/themes/fdll/Fdll_EffectFreeGameWin.h"
#include "slots/themes/fdll/Fdll_EffectReduceSymbol.h"
#include "slots/themes/fdll/Fdll_FLSLayer.h"
#include "slots/themes/fdll/Fdll_FrameUILayer.h"
#include "slots/themes/fdll/Fdll_GameLogic.h"
#include "slots/themes/fdll/Fdll_MainUILayer.h"
#include "slots/themes/fdll/Fdll_PosConf.h"
#include "slots/themes/fdll/Fdll_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace fdll;
using namespace ScreenState;

namespace {

bool IsBagFull(Bag bag) { return Fdll_GameLogic::shareGameLogic()->IsFull(bag); }

// Of five from the left. The gods keep their order, and close up around the middle one.
int SlotInLineUp(Bag bag) {
    // Each full bag on one side pushes the god one slot to the other. One god alone stands in slot
    // 2. With Fu and Lu full, Fu has one on its right and gets 2 - 1 = 1, and Lu gets 2 + 1 = 3.
    // With all three full, Shou, Fu and Lu get 0, 2 and 4.
    constexpr int kMiddle = 2;
    const int onLeft = (bag != kShou && IsBagFull(kShou)) + (bag == kLu && IsBagFull(kFu));
    const int onRight = (bag != kLu && IsBagFull(kLu)) + (bag == kShou && IsBagFull(kFu));
    return kMiddle + onLeft - onRight;
}

}  // namespace

// --- the way in

void Fdll_MainUILayer::NextFrameCheckFreeGame(Ref* sender) {
    // Free games can be left over when the screen is idle. Then the look and the line-up are set
    // at once, without the pop-up; the look goes first, as it calls DisibleFLSAni on the layer
    // where the line-up is then played.
    if (m_iMainUiType == kSpinIdle && Base().iFreeLeft > 0) {
        CallBackChangeGame(kFreeGame);
        CallBackFreeGameEnterAni();
    }
    Slot_BaseMainUILayer::NextFrameCheckFreeGame(sender);
}

void Fdll_MainUILayer::doEnterFreeGame(float) {
    // Games won during free games need no second entrance, so laugh, silence and pop-up are all
    // passed over.
    if (InFreeGames()) return CallBackEnterFreeGame();
    for (const Bag bag : kAllBags)
        if (IsBagFull(bag)) m_pFLSLayer->PlayGetFreeGameAni(bag);
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayEffectSound("fdll_laugh");
    scheduleOnce(&Fdll_MainUILayer::doShowEnterFreeGame, 2.2f);
}

Node* Fdll_MainUILayer::CreateFreeGameEnter(int) {
    // Only auto spins that were to run until free games end here; a run with a fixed number keeps
    // its count.
    if (Local().m_iAutoSpinNum == Slot_BaseLocalInfo::kUntilFreeGames)
        Local().EndAutoSpins("free games have come");
    Slot_BaseSound::PlayEffectSound("fdll_free_enter");
    auto* popUp = make<Fdll_EffectFreeGameEnter>(this);
    popUp->selectFreeGame(Base().iFreeLeft);
    return popUp;
}

void Fdll_MainUILayer::CallBackFreeGameEnterSX() {
    for (const Bag bag : kAllBags)
        if (IsBagFull(bag)) m_pFLSLayer->PlayFreeEnterDisibleAni(bag);
}

void Fdll_MainUILayer::CallBackFreeGameEnterAni() {
    for (const Bag bag : kAllBags)
        if (IsBagFull(bag)) m_pFLSLayer->PlayFreeEnterAni(bag, SlotInLineUp(bag));
}

void Fdll_MainUILayer::CallBackFreeGameEnterEnd() {
    Close(m_pFreeGameEnter);
    ShowFreeGame(true);
    // Without a full bag of Lu the games begin at once. Otherwise this method does not begin them
    // itself, but puts the symbol reduction over the reels.
    if (!IsBagFull(kLu)) return CallBackEnterFreeGame();
    doRemoveItemEffect(0);
    Node* reduction = make<Fdll_EffectReduceSymbol>(this, Fdll_GameLogic::GetFudaiAccumNum(kLu) + 1);
    reduction->setPosition(Fdll_PosConf::g_ptRollerPos + Vec2(0, 24));
    addChild(reduction);
}

// --- the looks

void Fdll_MainUILayer::CallBackChangeGame(int look) {
    look == kFreeGame ? ShowFreeGameLook() : ShowMainGameLook();
    m_pFreeScene->setVisible(look == kFreeGame);
    m_pRollerLayer->ChangeGameType(look);
}

void Fdll_MainUILayer::ShowFreeGameLook() {
    // Background and scene depend on how many bags are full, not on which. The jackpot display
    // depends on Fu's bag alone.
    const bool areSeveral = Fdll_GameLogic::shareGameLogic()->FullBagCount() >= 2;
    m_pBackground->setTexture(areSeveral ? "fdll_free_bg_2.jpg" : "fdll_free_bg_1.jpg");
    PlayMotion(m_pFreeScene.get(), {.loop = areSeveral ? "yw" : "hh"});
    if (IsBagFull(kFu)) {
        Frame().ShowFreeGameJP(true);
        Frame().SetFreeGameJP(Fdll_GameLogic::m_baseInfo.iJPCollected);
    }
    m_pFLSLayer->DisibleFLSAni();
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    m_pBottomUILayer->setTotalWin(0, 1);
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
}

void Fdll_MainUILayer::ShowMainGameLook() {
    m_pBackground->setTexture(kMainBackground);
    // Until here the full bags tell which free games are being played, so they are emptied only on
    // the way out. It must come before the lines below, which read the bags' states for the gods
    // and the panels.
    Fdll_GameLogic::EmptyFullBags();
    Frame().ShowFreeGameJP(false);
    for (const Bag bag : kAllBags) m_pFLSLayer->PlayFree2MainAni(bag, Fdll_GameLogic::GetFudaiState(bag));
    m_pRollerLayer->ChangeFudaiAccum(Local().m_iBetIndex, true);
    m_pBottomUILayer->setFreeSpinNum(0, 0, false);
}

// --- the way out

Node* Fdll_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    constexpr float kCountSeconds = 6;
    // The pop-up counts to ShownTotalWin; the amount passed in is not used.
    return make<Fdll_EffectFreeGameWin>(this, spins, ShownTotalWin(), kCountSeconds);
}

// The music waits for the coins.
void Fdll_MainUILayer::CallBackGetFreeGameMoney() {
    Close(m_pFreeGameWin);
    // With nothing won there are no coins whose flight could end, so the end is reported by hand.
    // Both ways thus go through the same clearing up in CallBackAllFlyEnd.
    if (Base().llFreeWin < 1) return CallBackAllFlyEnd(kFreeGameCoins);
    FlyGold(kFreeGameCoins, Slot_BaseEffectFlyGoldNew::kUpright);
}

void Fdll_MainUILayer::CallBackAllFlyEnd(int flight) {
    // Other flights end here too, and they must not close the free games. The base class hears of
    // each flight, for this one after the main game's look has been asked for.
    if (flight == kFreeGameCoins) {
        Frame().ResetFreeGameJP(-1);
        Fdll_GameLogic::ForgetJackpotIcons();
        ShowFreeGame(false);
    }
    Slot_BaseMainUILayer::CallBackAllFlyEnd(flight);
}

}  // namespace SLOTCOMMON_NS
