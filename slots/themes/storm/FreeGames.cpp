// How Storm's free games begin, grow and end.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/storm/Storm_EffectMain.h"
#include "slots/themes/storm/Storm_FrameUILayer.h"
#include "slots/themes/storm/Storm_GameLogic.h"
#include "slots/themes/storm/Storm_MainUILayer.h"
#include "slots/themes/storm/Storm_PopUps.h"

namespace SLOTCOMMON_NS {

// Those that came in the middle of the chain are counted by the screen.
static int SpinsWon(int counted) {
    const int told = Storm_GameLogic::m_gameInfo.iAddFreeGame;
    return told > 0 ? told : counted;
}

// In free games the ball is there from the start, and gets its number with the first value.
void Storm_MainUILayer::ShowFreeGameLook(bool on) {
    Slot_MultiplierMainUILayer::ShowFreeGameLook(on);
    PlayMotion(m_pBgAni.get(), {.loop = on ? "free" : "base"});
    ChangeSlotPicture(m_pBgSprite.get(), on ? "storm_fgbg.jpg" : "storm_bg.jpg");
    Frame().SetFrameType(on);
    setFreeGameTotalNum(0, false);
    if (!on) return;
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    Frame().SetAddMoney(0);
}

void Storm_MainUILayer::CreateGuoChang(bool toFreeGames) {
    Slot_BaseSound::PlayEffectSound("storm_bj_change");
    PlayTransition(
        {"eff_spine_XK_slot_Riro_transition", "transition", 1.7f, 3.33f, 10},
        [this, toFreeGames] { ShowFreeGame(toFreeGames); },
        [this, toFreeGames] { toFreeGames ? CallBackEnterFreeGame() : CallBackGetFreeGameMoney(); });
}

float Storm_MainUILayer::ShowFreeGameTrigger(bool) {
    Slot_BaseSound::PlayEffectSound("storm_scatter_win");
    for (const int cell : CellsOf(MultiplierBoard::kScatter))
        Effects().PlayScatterAni(cell, Storm_EffectMain::kPays);
    CountPrize(Storm_GameLogic::m_gameInfo.iScatterWin);
    return 1.5f;
}

Node* Storm_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Storm_EffectFreeGameEnter>(this, SpinsWon(spins));
}

Node* Storm_MainUILayer::CreateAddFreeGame(int spins) {
    return make<Storm_EffectAddFreeGame>(this, SpinsWon(spins));
}

Node* Storm_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Storm_EffectFreeGameWin>(this, spins, ShownTotalWin(), 0);
}

float Storm_MainUILayer::ExtendFreeGames() {
    setFreeGameTotalNum(Storm_GameLogic::m_gameInfo.iFreeGameMultiple, false);
    return Slot_MultiplierMainUILayer::ExtendFreeGames();
}

void Storm_MainUILayer::ResumeFreeGames() {
    ShowFreeGame(true);
    setFreeGameTotalNum(Storm_GameLogic::m_gameInfo.iFreeGameMultiple, false);
}

void Storm_MainUILayer::CallBackAllFlyEnd(int flight) {
    Slot_MultiplierMainUILayer::CallBackAllFlyEnd(flight);
    PlayMusic();
}

}  // namespace SLOTCOMMON_NS
