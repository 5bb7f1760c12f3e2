// How Thor's free games begin and end, and the way over the turntable.
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/thor/Thor_FrameUILayer.h"
#include "slots/themes/thor/Thor_GameLogic.h"
#include "slots/themes/thor/Thor_MainUILayer.h"
#include "slots/themes/thor/Thor_PopUps.h"
#include "slots/themes/thor/Thor_RandomLayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

static constexpr float kTurntableFlash = Thor::kScreenCovered + 1.6f;

void Thor_MainUILayer::doEnterFreeGame(float) {
    constexpr int kSkipsTurntable = 7;
    if (InFreeGames() || !HasEnoughScatters() || Rule().getSlotPrizeResult().iScatterCount >= kSkipsTurntable)
        return Slot_CascadeMainUILayer::doEnterFreeGame(0);
    RunStep(&Thor_MainUILayer::doShowEnterZhuanPanGame, ShowFreeGameTrigger(false));
}

// In free games the scatters come on the top reel.
float Thor_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    Slot_BaseSound::PlayEffectSound("thor_free_trigger");
    for (int reel = 0; reel < Thor::kReels; ++reel)
        if (isAdded == (reel == 0)) ShowScatters(reel);
    return 1.5f;
}

Node* Thor_MainUILayer::CreateFreeGameEnter(int spins) {
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    return make<Thor_EffectFreeGameEnter>(this, spins);
}

Node* Thor_MainUILayer::CreateAddFreeGame(int spins) { return make<Thor_EffectAddFreeGame>(this, spins); }

Node* Thor_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Thor_EffectFreeGameWin>(this, spins, ShownTotalWin(), 4.5f);
}

void Thor_MainUILayer::ShowFreeGameLook(bool on) {
    Slot_CascadeMainUILayer::ShowFreeGameLook(on);
    ChangeSlotPicture(m_pBgSprite.get(), on ? "thor_freegame_bj.jpg" : "thor_basegame_bj.jpg");
    Frame().SetFrameByGameType(on);
    Frame().SetScaleBet(Thor_GameLogic::m_gameInfo.iMultiple, on, Thor_FrameUILayer::kStill);
}

Node* Thor_MainUILayer::CreateZhuanChang(float seconds) {
    Slot_BaseSound::PlayEffectSound("thor_gamble_trans");
    Node* flash = AddSkeleton(this, Thor::kCardSkeleton, {"xs_u"}, Middle(), 1);
    flash->setScaleY(1.5f);
    RemoveAfter(flash, seconds);
    return flash;
}

void Thor_MainUILayer::DoReplayGameStart() {
    Close(m_pRandomLayer);
    Slot_CascadeMainUILayer::DoReplayGameStart();
}

// --- resuming

PZGameLayer::Job Thor_MainUILayer::UnfinishedGame() {
    const int step = Thor_GameLogic::m_gameInfo.iZhuanPanStep;
    if (IsFreeSpin() && step >= Thor::kFirstLevel && step < Thor::kTopLevel)
        return JobOf(&Thor_MainUILayer::OnBtnContinueZhuanPanGame);
    return Slot_CascadeMainUILayer::UnfinishedGame();
}

void Thor_MainUILayer::ResumeChain() {
    m_iLandedColumns = Thor::kColumns;
    Frame().SetScaleBet(Thor_GameLogic::m_gameInfo.iMultiple, IsFreeSpin(), Thor_FrameUILayer::kStill);
}

void Thor_MainUILayer::PlaceGrid() {
    Slot_CascadeMainUILayer::PlaceGrid();
    ShowWays();
}

// --- the turntable

void Thor_MainUILayer::doShowEnterZhuanPanGame(float) {
    LockBars();
    Slot_BaseSound::StopAllEffectSound();
    AddModalMask(CreateZhuanChang(kTurntableFlash), 0);  // nobody turns the wheel behind it
    RunLater(this, Thor::kScreenCovered, [this] { OnBtnContinueZhuanPanGame(nullptr); });
}

void Thor_MainUILayer::OnBtnContinueZhuanPanGame(Ref*) {
    LockBars();
    m_iMainUiType = kSpinStopped;
    Close(m_pRandomLayer);
    m_pRandomLayer = make<Thor_RandomLayer>(this, Thor_GameLogic::m_gameInfo.iZhuanPanStep);
    AddInMiddle(m_pRandomLayer.get());
}

void Thor_MainUILayer::CallBackBonusInfoNotice() {
    const int step = Thor_GameLogic::m_gameInfo.iZhuanPanStep;
    if (step == Thor::kCollected) return CallBackZhuanPanEnterFreeGame(true);
    if (m_pRandomLayer) m_pRandomLayer->CallBackChangeZhuangTai(step);
}

void Thor_MainUILayer::CallBackZhuanPanEnterFreeGame(bool toFreeGames) {
    CreateZhuanChang(kTurntableFlash);
    RunLater(this, Thor::kScreenCovered, [this, toFreeGames] {
        Close(m_pRandomLayer);
        if (toFreeGames) ShowFreeGame(true);
    });
    if (toFreeGames) return RunStep(&Thor_MainUILayer::doShowEnterFreeGame, 0.9f);
    Thor_GameLogic::shareGameLogic()->LoseFreeGames();
    PlayMusic();
    RunStep(&Thor_MainUILayer::doCheckPopEffect, 2);
}

}  // namespace SLOTCOMMON_NS
