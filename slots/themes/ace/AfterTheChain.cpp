// What follows a chain of Ace and Ace2: big wins, and free games.
#include "slots/effects/Flights.h"
#include "slots/families/cascade/CellCode.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ace/Ace_EffectMain.h"
#include "slots/themes/ace/Ace_MainUILayer.h"
#include "slots/themes/ace/Ace_MultipleFrame.h"
#include "slots/themes/ace/Ace_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

void Ace_MainUILayer::doShowBigWinEffect(float) {
    if (BigWinLevel() == 0) return RunStep(&Ace_MainUILayer::doCheckPopEffect, m_ace.afterSmallWin);
    Slot_CascadeMainUILayer::doShowBigWinEffect(0);
}

void Ace_MainUILayer::doShowMaxWinEffect(float) {
    ShowMaxWin(Step().maxWin, Step().maxMultiple, m_ace.maxWinSound);
}

void Ace_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Ace_MainUILayer::doCheckPopEffect)) return;
    Slot_BaseSound::StopAllEffectSound();
    Slot_CascadeMainUILayer::doCheckPopEffect(0);
}

// --- free games

float Ace_MainUILayer::ShowFreeGameTrigger(bool) {
    for (int column = 0; column < Ace::kColumns; ++column)
        for (const int cell : Ace_EffectMain::CellsWith(column, Ace::kScatter))
            Effects().playItemShowSpeEffect(cell, CellCode::Of(Ace::kScatter), Ace_EffectMain::kScatterWins);
    m_ace.Play("scatter_win");
    return 1.5f;
}

Node* Ace_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Ace_EffectFreeGameEnter>(this, m_ace, spins);
}

Node* Ace_MainUILayer::CreateAddFreeGame(int spins) {
    return make<Ace_EffectAddFreeGame>(this, m_ace, spins);
}

Node* Ace_MainUILayer::CreateFreeGameWin(int spins, int64_t win) {
    return make<Ace_EffectFreeGameWin>(this, m_ace, spins, win);
}

// The multipliers of free games come later, with a show of their own.
void Ace_MainUILayer::ShowFreeGameLook(bool on) {
    SetFreeGameLook(on);
    ChangeSlotPicture(m_pBackground.get(),
                      m_ace.Art(on ? "slot_%s_vk_fgame_bg.jpg" : "slot_%s_vk_bgame_bg.jpg"));
    if (on) {
        doRemoveItemEffect(0);
        return Multiples().Light(Ace_MultipleFrame::kNoStep);
    }
    m_pBottomUILayer->setFreeSpinNum(0, 0, false);
    Multiples().continueFreeChangeMulFrame(false, 0);
}

void Ace_MainUILayer::ResumeFreeGames() {
    ShowFreeGame(true);
    Multiples().continueFreeChangeMulFrame(true, m_iMulStep);
}

int64_t Ace_MainUILayer::HeldBackWin() {
    const int64_t won = Base().llFreeWin, booked = m_ace.baseInfo.lastBetCost;
    return won > 0 && booked > 0 ? booked : won;
}

bool Ace_MainUILayer::EndsFreeGames() const { return Base().iFreeTotal >= 1; }

void Ace_MainUILayer::CallBackGetFreeGameMoney() { FlyFreeGameMoney(Slot_BaseEffectFlyGoldNew::kUpright); }

int64_t Ace_MainUILayer::TakeFreeGameWin() {
    const int64_t won = Slot_CascadeMainUILayer::TakeFreeGameWin();
    return Logic()->m_bJbdjOpen ? Ace::Difference(won, m_ace.result.freeWinAdjust) : won;
}

}  // namespace SLOTCOMMON_NS
