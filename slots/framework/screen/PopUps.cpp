// What covers the reels in nearly all themes: big wins and their share, flying coins, rules and bulletins.
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseShareLayer.h"
#include "slots/framework/view/Slot_BaseGameView.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- big wins, and the highest one

void Slot_BaseMainUILayer::CallBackShowBigWin() {
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, 0);
}

void Slot_BaseMainUILayer::doShowBigWinEffect(float) {
    const int level = BigWinLevel();
    if (level == 0) return doCheckPopEffect(0);
    ShowBigWin(level, Logic()->GetLastResult().win);
}

Node* Slot_BaseMainUILayer::CreateBigWin(int level, int64_t win) {
    return OpenSlotWindow(SlotWindow::kBigWin,
                          {.kind = level, .id = Player().m_iGameID, .amount = win, .host = this});
}

// The pop-up shows what the bag has won, which the history then takes out of it.
void Slot_BaseMainUILayer::ShowBigWin(int level, int64_t win) {
    Close(m_pBigWin);
    m_pBigWin = CreateBigWin(level, win);
    AddInMiddle(m_pBigWin.get());
    SlotWinHistory::add(Player().m_iGameID, level, win, 0);
    if (!m_pBigWin) CallBackEndBigWin();
}

void Slot_BaseMainUILayer::CallBackEndBigWin() {
    Close(m_pBigWin);
    PlayMusic();
    doCheckPopEffect(0);
}

void Slot_BaseMainUILayer::ShowMaxWin(int64_t win, int multiple, const std::string& sound) {
    Close(m_pMaxWin);
    m_pMaxWin = OpenSlotWindow(
        SlotWindow::kMaxWin,
        {.kind = multiple, .id = Player().m_iGameID, .amount = win, .text = sound, .host = this});
    AddInMiddle(m_pMaxWin.get());
    SlotWinHistory::add(Player().m_iGameID, SlotWinHistory::kMaxWin, win, multiple);
    if (!m_pMaxWin) CallBackMaxWinEnd();
}

void Slot_BaseMainUILayer::CallBackMaxWinEnd() {
    Close(m_pMaxWin);
    if (InFreeGames()) Logic()->EndFreeSpins();
    PlayMusic();
    doCheckPopEffect(0);
}

// --- their share

// A pop-up may report more than once; the chain goes on once.
void Slot_BaseMainUILayer::CallBackScreenShot(int64_t money, float delay, int kind, bool isBonus, int next) {
    constexpr int kAfterMaxWin = 1;
    if (m_pScreenShot) return;
    const auto step = next == kAfterMaxWin ? &Slot_BaseMainUILayer::CallBackMaxWinEnd
                      : isBonus            ? &Slot_BaseMainUILayer::CallBackExitScreenShot
                                           : &Slot_BaseMainUILayer::CallBackEndBigWin;
    scheduleOnce([this, money, kind, step](float) { ShareWin(money, kind, step); }, delay, "share");
}

void Slot_BaseMainUILayer::ShareWin(int64_t money, int kind, void (Slot_BaseMainUILayer::*next)()) {
    Slot_BaseGameView* view = Slot_BaseGameView::shareGameView();
    if (!view) return (this->*next)();
    auto* share = make<Slot_BaseShareLayer>();
    m_pScreenShot = share;
    share->setData(kind, Player().m_iGameID, money, 0);
    view->addChild(share, WindowOrder());
    share->doScreenShotAndShare(view, [screen = WeakRef<Slot_BaseMainUILayer>(this), next] {
        if (!screen || !screen->isRunning()) return;
        screen->m_pScreenShot = nullptr;
        (screen.get()->*next)();
    });
}

void Slot_BaseMainUILayer::CallBackExitScreenShot() {
    Close(m_pBonusWin);
    FlyGold(kBonusCoins);
}

// --- coins fly to the balance

Node* Slot_BaseMainUILayer::CreateFlyGold(int flight, int look) {
    return OpenSlotWindow(SlotWindow::kFlyGold, {.kind = look, .id = flight, .host = this});
}

void Slot_BaseMainUILayer::FlyGold(int flight, int look) {
    Close(m_pFlyGold);
    m_pFlyGold = CreateFlyGold(flight, look);
    if (m_pFlyGold) return AddInMiddle(m_pFlyGold.get());
    CallBackFirstFlyEnd(flight);
    CallBackAllFlyEnd(flight);
}

void Slot_BaseMainUILayer::FlyFreeGameMoney(int look) {
    if (!Logic()->IsInReplayGame() && m_bFreeGameLook) ShowFreeGame(false);  // unless its transition has
    FlyFreeGameMoneyInItsLook(look);
}

void Slot_BaseMainUILayer::FlyFreeGameMoneyInItsLook(int look) {
    if (Logic()->IsInReplayGame()) return ShowReplayEnd();
    Close(m_pFreeGameWin);
    if (Base().llFreeWin > 0) return FlyGold(kFreeGameCoins, look);
    AddWin(TakeFreeGameWin());
    CallBackAllFlyEnd(kFreeGameCoins);
}

void Slot_BaseMainUILayer::CallBackFirstFlyEnd(int flight) {
    if (flight == kFreeGameCoins) AddWin(TakeFreeGameWin());
}

void Slot_BaseMainUILayer::CallBackAllFlyEnd(int flight) {
    Close(m_pFlyGold);
    if (flight == kFreeGameCoins) doCheckNextDothing(0);
    if (flight == kBonusCoins) doCheckPopEffect(0);
}

// --- rules and bulletins

void Slot_BaseMainUILayer::CallBackOpenRule() {
    if (m_pRuleLayer) return;
    m_pRuleLayer = CreateRules();
    if (!m_pRuleLayer) return;
    // After a lost answer the bar with the menu lies in front of nearly all.
    const int bar = m_pTopUILayer ? m_pTopUILayer->getLocalZOrder() : 0;
    AddInMiddle(m_pRuleLayer.get(), std::max(m_pRuleLayer->getLocalZOrder(), bar));
}

void Slot_BaseMainUILayer::CallBackCloseRule() { Close(m_pRuleLayer); }

void Slot_BaseMainUILayer::CallBackCommBullNotice() {
    if (m_pBullLayer) m_pBullLayer->showBull();
}

}  // namespace SLOTCOMMON_NS
