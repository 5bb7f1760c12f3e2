// How Tgrc's free games begin, grow and end.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/tgrc/Tgrc_EffectMain.h"
#include "slots/themes/tgrc/Tgrc_GameLogic.h"
#include "slots/themes/tgrc/Tgrc_MainUILayer.h"
#include "slots/themes/tgrc/Tgrc_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

static constexpr SceneTransition kCandyCurtain = {"eff_spine_XK_tgrc_zc", "zc", 3, 3.87f};

static void ShowStretched(Sprite* picture, const std::string& name, const Size& size) {
    ChangeSlotPicture(picture, name);
    picture->setStretchEnabled(true);
    picture->setContentSize(size);
}

void Tgrc_MainUILayer::ShowFreeGameLook(bool on) {
    ShowStretched(m_pBgImage.get(), on ? "tgrc_free_bg.jpg" : "tgrc_base_bg.jpg", {1560, 720});
    PlayMotion(m_pBgAni.get(), {.loop = on ? "free" : "base"});
    m_pRenYyAni->setSkin(on ? "free" : "base");
    ShowStretched(m_pFrameImage.get(), on ? "tgrc_frame_free.png" : "tgrc_frame_base.png", {810, 490});
    for (const auto& line : m_pLineSprites)
        ChangeSlotPicture(line.get(), on ? "tgrc_line_free.png" : "tgrc_line_base.png");
    Slot_MultiplierMainUILayer::ShowFreeGameLook(on);
}

// --- they are won

float Tgrc_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    doRemoveItemEffect(0);
    for (const int cell : CellsOf(MultiplierBoard::kScatter)) Effects().ShowScatterPay(cell);
    if (!isAdded) Slot_BaseSound::PlayEffectSound("tgrc_extra_scatterpay");
    return 2;
}

Node* Tgrc_MainUILayer::CreateFreeGameEnter(int spins) { return make<Tgrc_EffectFreeGameEnter>(this, spins); }

Node* Tgrc_MainUILayer::CreateAddFreeGame(int spins) { return make<Tgrc_EffectAddFreeGame>(this, spins); }

void Tgrc_MainUILayer::doShowEnterFreeGame(float) {
    Slot_MultiplierMainUILayer::doShowEnterFreeGame(0);
    FrameAs().SetAddMoney(0);
}

void Tgrc_MainUILayer::CallBackZhuanChang() {
    playTgrcEffect(kFreeGamesBegin);
    scheduleOnce(&Tgrc_MainUILayer::doShowZcEffect, 1.2f);
}

void Tgrc_MainUILayer::doShowZcEffect(float) {
    Slot_BaseSound::PlayBackGroundMusic("tgrc_free_reward_appear", false);
    PlayTransition(
        kCandyCurtain, [this] { ShowFreeGame(true); }, [this] { CallBackEnterFreeGame(); });
}

int64_t Tgrc_MainUILayer::HeldBackWin() {
    return Base().iFreeLeft < Base().iFreeTotal ? Base().llFreeWin : 0;
}

// A recording that begins again is still in them, and its result hides the character.
void Tgrc_MainUILayer::DoReplayGameStart() {
    Tgrc_GameLogic::EndFreeGames();
    if (!m_pRenAni->isVisible()) playTgrcEffect(kIdle);
    Slot_MultiplierMainUILayer::DoReplayGameStart();
}

// --- they are over

Node* Tgrc_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    playTgrcEffect(kFreeGamesOver);
    return make<Tgrc_EffectFreeGameWin>(this, spins, ShownTotalWin(), 4);
}

void Tgrc_MainUILayer::CallBackGetFreeGameMoney() {
    if (Logic()->IsInReplayGame()) return ShowReplayEnd();
    Close(m_pFreeGameWin);
    playTgrcEffect(kIdle);
    const auto change = [this] {
        Tgrc_GameLogic::EndFreeGames();
        ShowFreeGame(false);
    };
    PlayTransition(kCandyCurtain, change, [this] { FlyFreeGameMoney(); });
}

}  // namespace SLOTCOMMON_NS
