#include "slots/themes/sakura/Sakura_PopUps.h"

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/sakura/Sakura_Transition.h"

namespace SLOTCOMMON_NS {

static constexpr const char *kCardFont = "slot_tc_num.fnt", *kCardButton = "slot_yjwy_rule_btn.png";

static Slot_PopUpStyle::Layer CardLayer(const std::string& kind) {
    return {.skeleton = "slot_pop1_Eff_yjwy",
            .appear = kind + "_appear_mid",
            .loop = kind + "_loop_mid",
            .leave = kind + "_disappear_mid",
            .z = Sakura_Transition::kContentZ};
}

// --- free games begin

Slot_PopUpStyle Sakura_EffectFreeGameEnter::Style() const {
    return {.dimmer = {.fadeIn = 0.3f, .inEvent = "in"},
            .layers = {CardLayer("trigger")},
            .pictures = {{"slot_yjwy_tc_title2.png", "freespins"}},
            .spins = {.font = kCardFont, .slot = "num", .isGrouped = false},
            .button = {kCardButton, "slot_yjwy_tc_btn_2.png", "btn"},
            .leaving = {.seconds = Sakura_Transition::kIntoSeconds}};
}

void Sakura_EffectFreeGameEnter::Decorate() {
    m_pTransition = Sakura_Transition::Add(this, "slot_yjwy_cf_bj.jpg");
    m_pTransition->ShowBackdrop([] { Slot_BaseSound::PlayEffectSound("sakura_trans_tofree"); });
}

void Sakura_EffectFreeGameEnter::OnLeave() {
    m_pTransition->IntoFreeGames([this] {
        if (m_pMainUILayer) m_pMainUILayer->CallBackCutGameType(1);
        FadeDimmer(0, 0.5f);
    });
}

// --- they grow

Slot_PopUpStyle Sakura_EffectAddFreeGame::Style() const {
    constexpr const char* kSkeleton = "slot_pop2_Eff_yjwy";
    return {.dimmer = {.fadeIn = 0.3f},
            .layers = {{kSkeleton, "retrigger_d"}, {kSkeleton, "retrigger_u"}},
            .pictures = {{"slot_yjwy_tc_mfs.png", "freespins"}},
            .spins = {.font = kCardFont, .slot = "num", .isGrouped = false},
            .stay = 3.7f};
}

SkeletonStages Sakura_EffectAddFreeGame::AppearStages() {
    return {{"increase",
             [screen = m_pMainUILayer] {
                 if (screen) screen->addBottomFreeGame();
             }},
            {"out", [this] { FadeDimmer(0, 0.5f); }}};
}

// --- they end

Slot_PopUpStyle Sakura_EffectFreeGameWin::Style() const {
    return {.dimmer = {.opacity = 0},
            .layers = {CardLayer("settlement")},
            .pictures = {{"slot_yjwy_tc_title.png", "title"},
                         {"slot_yjwy_tc_in.png", "in"},
                         {"slot_yjwy_tc_fs.png", "freespins"},
                         {"slot_yjwy_tc_0.png", "js_qj"}},
            .spins = {.font = kCardFont, .slot = "num", .place = {-3, 3}, .scale = 0.5f},
            .amount = {.font = kCardFont, .slot = "sum", .scale = 0.68f},
            .button = {.picture = kCardButton,
                       .caption = "slot_yjwy_tc_btn_1.png",
                       .slot = "btn",
                       .whileCounting = Slot_PopUpStyle::Button::kSkips},
            .sound = "sakura_free_end",
            .counting = {.tick = "sakura_score_roll.wav",
                         .tickFirst = 0.5f,
                         .endStopsSounds = true,
                         .touchAfter = 1.5f},
            .stay = 2,
            .leaving = {
                .sound = "west_scene_trans", .seconds = Sakura_Transition::kBackSeconds, .inReplay = false}};
}

void Sakura_EffectFreeGameWin::Decorate() {
    m_pTransition = Sakura_Transition::Add(this, "slot_yjwy_tc_bj.jpg");
    m_pCoinAni = AddSkeleton(this, "slot_settlement_coin_Eff_Universal", {"appear", "loop"}, {},
                             Sakura_Transition::kPicturesZ);
    m_pCoinAni->setOpacity(0);
    m_pTransition->ShowBackdrop([this] {
        m_bIsSeen = true;
        m_pCoinAni->setOpacity(255);
        if (m_pMainUILayer) m_pMainUILayer->CallBackCutGameType(0);
    });
}

void Sakura_EffectFreeGameWin::update(float seconds) {
    if (m_bIsSeen) Slot_BaseEffectFreeGameWin::update(seconds);
}

// It shrinks as it gets more digits.
void Sakura_EffectFreeGameWin::ShowAmount(int64_t amount) {
    constexpr int64_t kSmallerFrom[] = {9'999'999, 99'999'999, 999'999'999, 9'999'999'999, 99'999'999'999};
    m_style.amount.scale = 0.9f - 0.1f * (std::ranges::upper_bound(kSmallerFrom, amount) - kSmallerFrom);
    Slot_BaseEffectFreeGameWin::ShowAmount(amount);
}

void Sakura_EffectFreeGameWin::OnLeave() {
    Slot_BaseSound::StopAllEffectSound();
    if (ScreenState::Logic()->IsInReplayGame()) return;
    m_pTransition->BackToMainGame([this] {
        m_pCoinAni->setOpacity(0);
        Slot_BaseSound::PlayEffectSound("sakura_trans_tomain", 0.4f);
    });
}

// --- the rules

Sakura_RuleUILayer::Sakura_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen, {.scene = "sakura_rule.csb",
                   .pages = Slot_RulePagesStyle::Numbered(3, {.node = "Panel_%d"}),
                   .dots = {.unlit = "slot_xm_rule_btn_fy.png",
                            .lit = "slot_xm_rule_btn_fy1.png",
                            .first = {-50, -410}},
                   .previous = {.picture = "slot_yjwy_rule_btn_2.png", .place = {-245, -490}},
                   .next = {.picture = "slot_yjwy_rule_btn_2.png", .place = {245, -490}, .mirrored = true},
                   .close = {.picture = "slot_yjwy_rule_btn_1.png",
                             .place = {0, -490},
                             .caption = "slot_yjwy_rule_wz.png",
                             .captionLift = -8},
                   .sound = {}}) {}

}  // namespace SLOTCOMMON_NS
