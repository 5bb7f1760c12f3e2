// Csfff's free games, which begin when the bats have flown in.
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/csfff/Csfff_EffectBat.h"
#include "slots/themes/csfff/Csfff_GameLogic.h"
#include "slots/themes/csfff/Csfff_MainUILayer.h"
#include "slots/themes/csfff/Csfff_PopUps.h"
#include "slots/themes/csfff/Csfff_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// Also scatters that a wild reel has covered come back.
float Csfff_MainUILayer::ShowFreeGameTrigger(bool) {
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    if (result.iScatterCount < 3) return 0;
    doRemoveItemEffect(0);
    for (int cell = 0; cell < Csfff::kCells; ++cell) {
        const int column = cell / Csfff::kRows, row = cell % Csfff::kRows;
        if (result.iScatterPos[cell] < 1 || !Reel(column)) continue;
        Reel(column)->setRuleItemVisble(row, -1, false, 0);
        Effects().playRuleItemShowEffect(column, row, Csfff_GameLogic::m_iShowGrid[cell]);
    }
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayEffectSound("csfff_scatterfeature");
    return 3;
}

Node* Csfff_MainUILayer::CreateFreeGameEnter(int) { return make<Csfff_EffectFreeGameEnter>(this); }

void Csfff_MainUILayer::doShowEnterFreeGame(float) {
    Slot_BaseMainUILayer::doShowEnterFreeGame(0);
    ShowFreeGame(true);
}

Node* Csfff_MainUILayer::CreateAddFreeGame(int spins) {
    PlayMusic();
    return make<Csfff_EffectAddFreeGame>(this, spins);
}

void Csfff_MainUILayer::ShowFreeGameLook(bool on) {
    Slot_BaseMainUILayer::ShowFreeGameLook(on);
    ChangeSlotPicture(m_pBackground.get(), on ? "csfff_free.jpg" : "csfff_bg.jpg");
    on ? m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr)
       : m_pBats->playBatEffect(Csfff_EffectBat::kHidden);
}

void Csfff_MainUILayer::CallBackEnterFreeGame() {
    if (!m_pFreeGameEnter) return Slot_BaseMainUILayer::CallBackEnterFreeGame();
    Close(m_pFreeGameEnter);
    FlyBatsIn();
}

void Csfff_MainUILayer::FlyBatsIn() {
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayEffectSound("csfff_bat_fly");
    m_pBats->playBatEffect(Csfff_EffectBat::kFlyIn);
}

void Csfff_MainUILayer::OnBtnContinueFreeGame(Ref*) {
    if (Base().iFreeLeft < 1) return;
    HoldBackWin(HeldBackWin());
    m_pBottomUILayer->setTotalWin(Base().llFreeWin, 1);
    ShowFreeGame(true);
    m_iMainUiType = kSpinAsked;
    FlyBatsIn();
}

Node* Csfff_MainUILayer::CreateFreeGameWin(int, int64_t) {
    int level = std::size(Base().iBigWinMultiple);
    while (level > 0 && MultipleOf(ShownTotalWin()) < Base().iBigWinMultiple[level - 1]) --level;
    return level > 0 ? make<Csfff_EffectFreeGameWin>(this, level, ShownTotalWin()) : nullptr;
}

}  // namespace SLOTCOMMON_NS
