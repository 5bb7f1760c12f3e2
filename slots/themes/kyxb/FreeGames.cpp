// How Kyxb's free games begin, grow and end.
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/kyxb/Kyxb_BottomUILayer.h"
#include "slots/themes/kyxb/Kyxb_EffectMain.h"
#include "slots/themes/kyxb/Kyxb_FrameUILayer.h"
#include "slots/themes/kyxb/Kyxb_MainUILayer.h"
#include "slots/themes/kyxb/Kyxb_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

float Kyxb_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    if (!isAdded) playPeopleEffect(kFreeGamesWon);
    initScatterEffectType(Kyxb_EffectMain::kPay);
    Slot_BaseSound::PlayEffectSound("Kyxb_scatter_win");
    Slot_BaseSound::PlayEffectSound(Random::between(0, 1) == 0 ? "Kyxb_hu" : "Kyxb_hu2", 1.0f);
    return 1.5f;
}

Node* Kyxb_MainUILayer::CreateFreeGameEnter(int spins) { return make<Kyxb_EffectFreeGameEnter>(this, spins); }

Node* Kyxb_MainUILayer::CreateAddFreeGame(int spins) { return make<Kyxb_EffectAddFreeGame>(this, spins); }

Node* Kyxb_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Kyxb_EffectFreeGameWin>(this, spins, ShownTotalWin(), 4.5f);
}

void Kyxb_MainUILayer::ShowPictures(bool freeGame) {
    SetFreeGameLook(freeGame);
    ChangeSlotPicture(m_pBgSprite.get(), freeGame ? "XB_freegame_bg.jpg" : "XB_beasgame_bg.jpg");
    ChangeSlotPicture(m_pReelFrontSprite.get(), freeGame ? "XB_game_pm_fg.png" : "XB_game_pm_bg.png");
    ChangeSlotPicture(m_pReelBackSprite.get(), freeGame ? "XB_game_pm_fgd.png" : "XB_game_pm_bgd.png");
    PlayMotion(m_pSceneAni.get(), {.loop = freeGame ? "qj_free" : "qj_base"});
}

// After free games the column keeps their last multiplier.
void Kyxb_MainUILayer::ShowFreeGameLook(bool on) {
    constexpr int kFallsToEight = 3;
    ShowPictures(on);
    if (on) {
        Frame().SetMultiplesFrameFree();
        return doRemoveItemEffect(0);
    }
    m_pBottomUILayer->setFreeSpinNum(0, 0, false);
    Frame().SetFreeGameTimes(0, Kyxb_FrameUILayer::kHide);
    if (!Logic()->IsInReplayGame()) Frame().setMultiplesFrameNum(m_iEliminateCount + kFallsToEight);
}

float Kyxb_MainUILayer::BeginFreeGames() {
    PlayMusic();
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    Frame().SetFreeGameTimes(Base().iFreeLeft, Kyxb_FrameUILayer::kAppear);
    playPeopleEffect(kFreeGamesBegin);
    Frame().setMultiplesFrameNumDisappear();
    return 2;
}

float Kyxb_MainUILayer::ExtendFreeGames() {
    Slot_CascadeMainUILayer::ExtendFreeGames();
    Frame().SetFreeGameTimes(Base().iFreeLeft, Kyxb_FrameUILayer::kAdd);
    return 1;
}

void Kyxb_MainUILayer::ResumeFreeGames() {
    ShowPictures(true);
    PlayMusic();
    Frame().SetFreeGameTimes(Base().iFreeLeft, Kyxb_FrameUILayer::kAppear);
    Frame().countinueSetMultiplesFrameNum(GetCanEliminateByInfo() ? Step().index : 0);
}

}  // namespace SLOTCOMMON_NS
