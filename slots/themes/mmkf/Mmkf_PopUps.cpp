#include "slots/themes/mmkf/Mmkf_PopUps.h"

#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mmkf/MmkfFades.h"
#include "slots/themes/mmkf/Mmkf_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kCatJumps = "zc_yw", *kLastRulePage = "mmkf_rule_page3.png";

}  // namespace

// --- the result

Slot_PopUpStyle Mmkf_EffectFreeGameWin::Style() const {
    constexpr const char* kSkeleton = "eff_spine_mmkf_Youwin";
    return {.layers = {{kSkeleton, "cx_down", "loop"}, {kSkeleton, 1}},
            .pictures = {{"mmkf_fgwin_zi_in.png", "freespin", {-166, 0}},
                         {"mmkf_fgwin_zi.png", "freespin", {60, 0}}},
            .spins = {.font = "mmkf_fgwin_zi_num.fnt",
                      .slot = "freespin",
                      .place = {-105, 5},
                      .isGrouped = false},
            .amount = {.font = "mmkf_fgwin_num.fnt", .slot = "num", .place = {0, 7}},
            .amountScales = {{100'000'000'000, 0.64f}, {1'000'000'000, 0.72f}, {1, 0.86f}},
            .button = {"mmkf_btn_GN.png", "mmkf_btn_GN_back.png", "btn"},
            .stopsMusic = true,
            .music = "mmkf_rewards_music",
            .sound = "mmkf_rewards_start",
            .counting = {.touchAfter = 3},
            .leaving = {.seconds = Mmkf::kSceneFade, .inReplay = false}};
}

void Mmkf_EffectFreeGameWin::Decorate() {
    if (m_llWinMoney > 0) Slot_BaseSound::PlayEffectSound("mmkf_rewards_num", 0.1f);
}

bool Mmkf_EffectFreeGameWin::onTouchBegan(Touch* touch, Event* event) {
    constexpr float kLastSeconds = 2;
    return m_count.Passed() > m_fRollTime - kLastSeconds ||
           Slot_BaseEffectFreeGameWin::onTouchBegan(touch, event);
}

void Mmkf_EffectFreeGameWin::OnCounted() {
    AddSkeleton(this, "eff_spine_mmkf_shuzibao", {0});
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayEffectSound("mmkf_rewards_stop");
    Slot_BaseEffectFreeGameWin::OnCounted();
}

void Mmkf_EffectFreeGameWin::OnClickGet(Ref* sender) {
    Slot_BaseSound::StopAllEffectSound();
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseEffectFreeGameWin::OnClickGet(sender);
}

SkeletonStages Mmkf_EffectFreeGameWin::LeaveStages() {
    m_pButton->setEnabled(false);
    Mmkf::Fade(m_pMainAni.get(), 0);
    FadeDimmer(0, Mmkf::kSceneFade);
    return {};
}

void Mmkf_EffectFreeGameWin::Report() {
    if (ScreenState::Logic()->IsInReplayGame()) return m_pMainUILayer->ShowReplayEnd();
    Screen<Mmkf_MainUILayer>()->PlayCatAni();
}

// --- the cat

Mmkf_EffectCat::Mmkf_EffectCat(Mmkf_MainUILayer* screen) : m_pMainUILayer(screen) {}

// It waits until the screen is dark.
void Mmkf_EffectCat::onEnter() {
    PZGameLayer::onEnter();
    m_pDimmer = AddModalMask(this, 0);
    Mmkf::Fade(m_pDimmer.get(), 200);
    m_pCat = AddSkeleton(this, "eff_spine_mmkf_zc", {kCatJumps});
    m_pCat->setTimeScale(0);
    RunLater(this, Mmkf::kSceneFade, [this] { Jump(); });
}

void Mmkf_EffectCat::Jump() {
    m_pCat->setTimeScale(1);
    RunStages(m_pCat.get(), {kCatJumps}, {{"zc1", [this] { ChangeScene(); }}},
              [this] { CallBackGetFreeGameMoney(); });
}

void Mmkf_EffectCat::ChangeScene() {
    Mmkf::Fade(m_pCat.get(), 0);
    Mmkf::Fade(m_pDimmer.get(), 0);
    if (!m_pMainUILayer) return;
    if (m_pMainUILayer->IsJudgeGameSpeeding()) Slot_BaseSound::StopAllEffectSound();
    m_pMainUILayer->ChangeSceneToExitFreeGame();
}

void Mmkf_EffectCat::CallBackGetFreeGameMoney() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackGetFreeGameMoney();
}

// --- entering

Mmkf_EffectEnter::Mmkf_EffectEnter(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Mmkf_EffectEnter::onEnter() {
    PZGameLayer::onEnter();
    scheduleOnce(&Mmkf_EffectEnter::scheduleEnter, 0);
}

void Mmkf_EffectEnter::scheduleEnter(float) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackUserLoginOK();
}

// --- the rules

Mmkf_RuleUILayer::Mmkf_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"mmkf_rule_ui.plist"},
           .background = {{"mmkf_frame_L.png"}, {"mmkf_rule_title.png", {10, 269}}},
           .pages = {{{{"mmkf_rule_page1.png", {8, 3}}}},
                     {{{"mmkf_rule_page2.png", {8, 2}}}},
                     {{{kLastRulePage, {8, -21}}}}},
           .dots = {.unlit = "mmkf_rule_spot2.png",
                    .lit = "mmkf_rule_spot.png",
                    .first = {-32, -236},
                    .step = 39},
           .previous = {.picture = "mmkf_rule_btn_jt.png", .place = {-220, -298}},
           .next = {.picture = "mmkf_rule_btn_jt.png", .place = {238, -298}, .mirrored = true},
           .close = {.picture = "mmkf_btn_GN.png", .place = {8, -298}, .caption = "mmkf_btn_GN_back.png"}}) {}

void Mmkf_RuleUILayer::OnPageShown(int, Node* content) {
    if (Node* picture = content->getChildByName(kLastRulePage))
        AddSlotPicture(picture, "mmkf_rule_page3_title.png", {picture->getContentSize().width / 2, 414});
}

}  // namespace SLOTCOMMON_NS
