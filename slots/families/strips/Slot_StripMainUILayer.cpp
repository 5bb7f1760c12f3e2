#include "slots/families/strips/Slot_StripMainUILayer.h"

#include "common/ComMethod.h"
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- entering

Slot_StripMainUILayer::Slot_StripMainUILayer(const StripHabits& habits)
    : Slot_LineGameUILayer({.secondsEach = kSecondsALine}), m_habits(habits) {}

Slot_StripEffectMain& Slot_StripMainUILayer::StripEffects() const {
    return static_cast<Slot_StripEffectMain&>(*m_pEffectMain.get());
}

void Slot_StripMainUILayer::AddBackground(int z) {
    m_pBgSprite = CreateSlotPicture(m_habits.background);
    AddInMiddle(m_pBgSprite.get(), z);
}

void Slot_StripMainUILayer::AddNearWin(NearWinStyle style) {
    const std::string sound = std::exchange(style.sound, {});
    style.countOf = [this](int column) {
        return static_cast<int>(CellsOf(column, StripEffects().Scatter()).size());
    };
    m_pNearWin = NearWin::Add(this, std::move(style), [this, sound](int column) {
        Slot_SoundManage::getInstance()->StopSoundByName(Slot_StripEffectMain::kLightSound);
        if (!sound.empty()) Slot_SoundManage::getInstance()->StopSoundByName(sound);
        if (column == NearWin::kOff) return StripEffects().removeColLightEffect();
        if (!sound.empty()) Slot_BaseSound::PlayEffectSound(sound);
        StripEffects().playColLightEffect(column);
    });
}

void Slot_StripMainUILayer::NextFramePlayEnterEffect(Ref*) {
    GreetPlayer();
    LockBars();
    RunLater(this, m_habits.enterSeconds, [this] { CallBackUserLoginOK(); });
}

void Slot_StripMainUILayer::CallBackUserLoginOK() {
    if (Logic()->IsInReplayGame()) return DoReplayLogin();
    PointAtRules();
    PlayMusic();
    LetPlayerBegin();
}

// --- the spin

float Slot_StripMainUILayer::ShowBanner(const std::string& skeleton, int animation, bool fades,
                                        std::optional<float> given) {
    constexpr float kFade = 0.2f;
    Node* banner = Node::create();
    AddInMiddle(banner);
    Node* shade = ComMethod::AddBgLayerColor(banner, 200, kFade);
    ExSkeletonAnimation* picture = AddSkeleton(banner, skeleton, {animation});
    const float seconds = given.value_or(SecondsOf(picture, animation));
    const auto fadeOut = [&](Node* node) {
        node->runAction(
            Sequence::create(DelayTime::create(std::max(seconds - kFade, 0.0f)), FadeTo::create(kFade, 0)));
    };
    fadeOut(shade);
    if (fades) fadeOut(picture);
    RemoveAfter(banner, seconds);
    return seconds;
}

void Slot_StripMainUILayer::PlayReelSound() const {
    Slot_SoundManage::getInstance()->StopSoundByName(m_habits.reelSound);
    Slot_BaseSound::PlayEffectSound(m_habits.reelSound);
}

std::vector<int> Slot_StripMainUILayer::CellsOf(int column, int symbol) const {
    const std::span<const int32_t> grid = Logic()->GetLastResult().grid;
    const Slot_BaseRoller* reel = Reel(column);
    std::vector<int> cells;
    for (int place = reel ? reel->ResultCount() - 1 : -1; place >= 0; --place)
        if (const int cell = reel->CellOf(place); cell < std::ssize(grid) && grid[cell] == symbol)
            cells.push_back(cell);
    return cells;
}

bool Slot_StripMainUILayer::NeedsOneScatter(int column) const {
    return column + 1 < Columns() && m_pNearWin->CountUpTo(column) >= 2;
}

void Slot_StripMainUILayer::AwaitScatter(int column) {
    if (!m_pNearWin->LightNext(column)) return;
    m_pNearWin->HoldReels(column);
    m_pNearWin->SlowNextReel(column);
}

void Slot_StripMainUILayer::PoseScatters(int column, ScatterPose pose) {
    for (const int cell : CellsOf(column, StripEffects().Scatter())) StripEffects().ShowScatter(cell, pose);
}

void Slot_StripMainUILayer::InitScatterType(ScatterPose pose) {
    for (int column = 0; column < Columns(); ++column) PoseScatters(column, pose);
}

// A scatter on the last reel has a moment for itself.
void Slot_StripMainUILayer::CallBackAllRollStop() {
    const bool waits =
        m_iMainUiType != kSpinFastStop && !CellsOf(Columns() - 1, StripEffects().Scatter()).empty();
    const float delay = waits ? 0.4f : 0;
    RunLater(this, delay, [this] { InitScatterType(ScatterPose::kIdle); });
    m_iMainUiType = kSpinStopped;
    m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    scheduleOnce(&Slot_BaseMainUILayer::CreateDropPropIcon, delay);
    scheduleOnce(&Slot_BaseMainUILayer::doShowActCoinEffect, delay);
    scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, delay + 0.1f);
}

const Slot_BasePrizeItem* Slot_StripMainUILayer::NextPrizeItem() {
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    if (m_iLineIndex >= result.iPrizeItemCount) return nullptr;
    return &result.stPrizeItem[std::exchange(m_iLineIndex, (m_iLineIndex + 1) % result.iPrizeItemCount)];
}

// --- free games

void Slot_StripMainUILayer::ShowTriggerScatters() {
    doRemoveItemEffect(0);
    InitScatterType(ScatterPose::kWins);
    Slot_BaseSound::PlayEffectSound(m_habits.triggerSound);
}

// The win of the spin stays on the bar.
void Slot_StripMainUILayer::doShowEnterFreeGame(float) {
    Close(m_pFreeGameEnter);
    m_pFreeGameEnter = CreateFreeGameEnter(Base().iFreeTotal);
    AddInMiddle(m_pFreeGameEnter.get());
}

void Slot_StripMainUILayer::CallBackCreateTranstion(int mode) {
    constexpr const char* kAnimation = "transition";
    Slot_BaseSound::PlayEffectSound("egypt_scene_trans");
    log("CallBackCreateTranstion[%d]", mode);
    ExSkeletonAnimation* curtain = AddSkeleton(this, m_habits.transition, {}, Middle());
    const float seconds = SecondsOf(curtain, kAnimation);
    log("CallBackCreateTranstion       dt[%f]", seconds);
    const auto change =
        RunStages(curtain, {kAnimation}, {{"change", [this, mode] { ShowFreeGame(mode == kFreeGame); }}});
    RunLater(this, seconds, [this, mode, change] {
        change();
        mode == kFreeGame ? BeginFreeGames() : CallBackGetFreeGameMoney();
    });
    RemoveAfter(curtain, seconds);
}

void Slot_StripMainUILayer::ShowFreeGameLook(bool on) {
    Slot_LineGameUILayer::ShowFreeGameLook(on);
    ChangeSlotPicture(m_pBgSprite.get(), on ? m_habits.freeBackground : m_habits.background);
    if (on) m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    initGameLayer(on ? kFreeGame : kBaseGame);
}

void Slot_StripMainUILayer::CallBackAllFlyEnd(int flight) {
    if (flight == kBonusCoins) PlayMusic();
    Slot_LineGameUILayer::CallBackAllFlyEnd(flight);
}

}  // namespace SLOTCOMMON_NS
