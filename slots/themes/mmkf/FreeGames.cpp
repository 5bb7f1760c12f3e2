// Mmkf's free games, and the changes of scene around them.
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mmkf/MmkfFades.h"
#include "slots/themes/mmkf/Mmkf_EffectFreeGameEnter.h"
#include "slots/themes/mmkf/Mmkf_EffectMain.h"
#include "slots/themes/mmkf/Mmkf_MainUILayer.h"
#include "slots/themes/mmkf/Mmkf_PopUps.h"
#include "slots/themes/mmkf/Mmkf_Roller.h"
#include "slots/themes/mmkf/Mmkf_TopTipsUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char *kFreeBackground = "mmkf_free_bg.jpg", *kFreeFrameBackground = "mmkf_free_frame_bg.png";

// The picture of free games fades away on the usual one.
void FadeBackTo(Sprite* sprite, const char* usual, const char* free) {
    // The usual picture is put in at once, and the free one is laid over it as a child that fades
    // and then removes itself. So nothing seems to change at first, and the sprite itself never
    // turns transparent.
    ChangeSlotPicture(sprite, usual);
    const Size size = sprite->getContentSize();
    AddSlotPicture(sprite, free, {size.width / 2, size.height / 2})
        ->runAction(Sequence::create(FadeOut::create(Mmkf::kSceneFade), RemoveSelf::create()));
}

}  // namespace

// --- the turntable

void Mmkf_MainUILayer::doEnterFreeGame(float) {
    // With 7 of 10 games left the turntable has had its turn, so play goes straight on. With 10 of
    // 10 it is still to come.
    if (Base().iFreeLeft != Base().iFreeTotal) return CallBackEnterFreeGame();
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    // Left and total are also equal when both are 0, so the scatters decide whether there is a win
    // to show.
    if (result.iScatterCount < Mmkf::kScattersToWin)
        return AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameCheckFreeGame);
    ShowWinningCells(result.iScatterPos);
    m_pTopTips->StopRoll();
    PlayMotion(m_pCat.get(), {"animation1_2", "animation1_loop"});
    Slot_BaseSound::PlayEffectSound("mmkf_scatter_pay");
    scheduleOnce(&Slot_BaseMainUILayer::doShowEnterFreeGame, 2);
}

void Mmkf_MainUILayer::doShowEnterFreeGame(float) {
    LockBars();
    // The last turntable and whatever lies on the free node go first. The new turntable is put on
    // the pop-up holder, but gets the free node as the host for its card.
    Close(m_pFreeGameEnter);
    m_pFreeNode->removeAllChildren();
    m_pFreeGameEnter = make<Mmkf_EffectFreeGameEnter>(this, m_pFreeNode.get());
    m_pPopUpHolder->addChild(m_pFreeGameEnter.get());
}

void Mmkf_MainUILayer::ChangeSceneToEnterFreeTurntable() {
    constexpr float kCloser = 1.2f;
    ChangeSlotPicture(m_pBackground.get(), "mmkf_bg.jpg");
    // The background and its animated holder are enlarged together to stay in line;
    // ChangeSceneToEnterFreeGame sets both back to 1.
    m_pBackground->setScale(kCloser);
    m_pBackgroundHolder->setScale(kCloser);
    HideBoard(true);
    Slot_BaseSound::PlayBackGroundMusic("mmkf_free_enter_bgm", true);
}

void Mmkf_MainUILayer::HideBoard(bool hide) {
    Mmkf::HideOrShow(m_pReelFrame.get(), hide);
    Mmkf::HideOrShow(m_pTopTips.get(), hide);
    // The loop has no fixed count: it ends at the first column for which there is no reel.
    for (int column = 0; Reel(column); ++column) {
        Mmkf::HideOrShow(Reel(column), hide);
        Reel<Mmkf_Roller>(column)->IsHideAniIcon(hide);
    }
    Effects().IsHideEffect(hide);
}

// --- free spins

void Mmkf_MainUILayer::ChangeSceneToEnterFreeGame() {
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    m_pBottomUILayer->setTotalWin(0, 1);
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    SetFreeGameLook(true);
    m_pBackground->setScale(1);
    m_pBackgroundHolder->setScale(1);
    HideBoard(false);
    ShowFreeGameScene();
}

void Mmkf_MainUILayer::ShowFreeGameScene() {
    ChangeSlotPicture(m_pBackground.get(), kFreeBackground);
    for (const auto& strip : m_vcFrameBackground) ChangeSlotPicture(strip.get(), kFreeFrameBackground);
    // Zero seconds sets the opacity directly and stops a fade still under way, so the same scene
    // can also be put up when a player comes back in the middle of free games.
    Mmkf::Fade(m_pFreeLight.get(), 255, 0);
    Mmkf::Fade(m_pUpperBackground.get(), 0, 0);
    Mmkf::Fade(m_pCat.get(), 0, 0);
    ChangeAnimatedBackground("eff_spine_mmkf_freebg");
}

void Mmkf_MainUILayer::CallBackEnterFreeGame() {
    // The turntable has brought its own music, so the game's music is started again after it.
    // Without a turntable the music is left alone.
    if (m_pFreeGameEnter) PlayMusic();
    m_pFreeNode->removeAllChildren();
    Slot_LineGameUILayer::CallBackEnterFreeGame();
}

// After a spin the reels no longer show what the player has left.
void Mmkf_MainUILayer::NextFrameCheckFreeGame(Ref* sender) {
    // Only an idle screen with free games left gets the wilds and scatters of the saved game back;
    // during play the reels have newer symbols.
    if (m_iMainUiType == kSpinIdle && Base().iFreeLeft > 0) Effects().ContinuePlayItemShowSpeEffect();
    Slot_LineGameUILayer::NextFrameCheckFreeGame(sender);
}

void Mmkf_MainUILayer::OnBtnContinueFreeGame(Ref* sender) {
    // A player who left with 4 of 10 games goes on in the free scene at once. With 10 of 10 none
    // has been played, so the turntable is shown again.
    if (Base().iFreeLeft != Base().iFreeTotal) {
        Slot_LineGameUILayer::OnBtnContinueFreeGame(sender);
        return ShowFreeGameScene();
    }
    m_pTopTips->StopRoll();
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    doShowEnterFreeGame(0);
}

// --- their end

void Mmkf_MainUILayer::doShowFreeGameResult(float) {
    ShowWinningCells({});
    Slot_LineGameUILayer::doShowFreeGameResult(0);
}

// The amount passed in isn't used: the card counts up to ShownTotalWin(), for eight seconds.
Node* Mmkf_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    constexpr float kCountSeconds = 8;
    return make<Mmkf_EffectFreeGameWin>(this, spins, ShownTotalWin(), kCountSeconds);
}

void Mmkf_MainUILayer::PlayCatAni() {
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayEffectSound("mmkf_trans");
    Close(m_pFreeGameWin);
    LockBars();
    // The cat stays in its holder until CallBackGetFreeGameMoney empties it.
    m_pCatHolder->addChild(make<Mmkf_EffectCat>(this));
}

void Mmkf_MainUILayer::ChangeSceneToExitFreeGame() {
    SetFreeGameLook(false);
    for (const auto& strip : m_vcFrameBackground)
        FadeBackTo(strip.get(), "mmkf_frame_bg.png", kFreeFrameBackground);
    FadeBackTo(m_pBackground.get(), "mmkf_bg.jpg", kFreeBackground);
    for (const auto& animated : m_pBackgroundHolder->getChildren()) {
        Mmkf::Fade(animated.get(), 0);
        // The café animation comes in after 0.2 seconds, the length of the fade. Swapped at once,
        // the free background would vanish without fading.
        RunLater(animated.get(), Mmkf::kSceneFade, [this] { ChangeAnimatedBackground(kCafeSkeleton); });
    }
    Mmkf::Fade(m_pFreeLight.get(), 0);
    Mmkf::Fade(m_pUpperBackground.get(), 255);
    // The cat has been at opacity 0 during the free games, so its waiting motion is started before
    // it fades in.
    PlayMotion(m_pCat.get(), {.loop = kCatWaits});
    Mmkf::Fade(m_pCat.get(), 255);
}

void Mmkf_MainUILayer::CallBackGetFreeGameMoney() {
    m_pCatHolder->removeAllChildren();
    FlyFreeGameMoneyInItsLook();
}

void Mmkf_MainUILayer::CallBackAllFlyEnd(int flight) {
    // Only the coins of the free games end them and bring the rolling tips back. The base class
    // hears of every flight, this one included.
    if (flight == kFreeGameCoins) {
        ShowFreeGame(false);
        m_pTopTips->PlayRoll();
    }
    Slot_LineGameUILayer::CallBackAllFlyEnd(flight);
}

void Mmkf_MainUILayer::DoReplayGameStart() {
    // The usual scene and the end of the free spins come before the base class starts the replay,
    // which then finds the look of the normal game.
    ChangeSceneToExitFreeGame();
    Logic()->EndFreeSpins();  // so that no wild stays from the last showing
    Slot_LineGameUILayer::DoReplayGameStart();
}

}  // namespace SLOTCOMMON_NS
