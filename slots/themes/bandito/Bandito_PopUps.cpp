#include "slots/themes/bandito/Bandito_PopUps.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kTipSheet = "bandito_tip_ui.plist", *kSpinsFont = "slot_xm_respin_2_num.fnt";
constexpr const char *kPopUpGlow = "slot_popFX_Eff_xm", *kPopUpButton = "slot_xm_js_btn.png";

// A glow, the card and another glow. Their animations have these names, and the layer's at the end.
std::vector<Slot_PopUpStyle::Layer> CardLayers(const std::string& appear, const std::string& loop = {},
                                               const std::string& leave = {}) {
    const auto layer = [&](const char* skeleton, const char* ending, bool isMain) -> Slot_PopUpStyle::Layer {
        const auto clip = [&](const std::string& name) {
            return name.empty() ? Clip() : Clip(name + ending);
        };
        return {skeleton, clip(appear), clip(loop), clip(leave), isMain};
    };
    return {layer(kPopUpGlow, "_down", false), layer("slot_pop_Eff_xm", "_mid", true),
            layer(kPopUpGlow, "_top", false)};
}

Slot_PopUpStyle::Leaving SceneChange(bool inReplay) {
    return {.sound = "Viruzo_scene_trans",
            .seconds = 3,
            .transition = {.skeleton = "slot_transition_Eff_xm", .appear = "transition", .isMain = true},
            .changeEvent = "change",
            .inReplay = inReplay};
}

}  // namespace

Slot_PopUpStyle Bandito_EffectFreeGameEnter::Style() const {
    return {.sheets = {kTipSheet},
            .dimmer = {.fadeIn = 0.2f, .inEvent = "in", .fadeOut = 0.5f, .outEvent = "out"},
            .layers = CardLayers("trigger_appear", "trigger_loop", "trigger_disappear"),
            .pictures = {{"slot_xm_respin_fk.png", "frame"},
                         {"slot_xm_respin_fg.png", "freespins"},
                         {"slot_xm_respin_wz.png", "text_d"}},
            .spins = {.font = kSpinsFont, .slot = "num", .place = {0, 5}, .scale = 0.5f, .isGrouped = false},
            .button = {kPopUpButton, "slot_xm_js_btn_wz.png", "btn"},
            .leaving = SceneChange(true)};
}

Slot_PopUpStyle Bandito_EffectAddFreeGame::Style() const {
    return {.sheets = {kTipSheet},
            .dimmer = {.fadeIn = 0.1f, .fadeOut = 0.2f, .outAt = 1.8f},
            .layers = CardLayers("retrigger"),
            .pictures = {{"slot_xm_respin_fk.png", "frame"}, {"slot_xm_respin_zfg.png", "freespins"}},
            .spins = {.font = kSpinsFont, .slot = "num", .isGrouped = false},
            .stay = 3};
}

SkeletonStages Bandito_EffectAddFreeGame::AppearStages() {
    const auto increase = [this] {
        if (m_pMainUILayer) m_pMainUILayer->addBottomFreeGame();
    };
    return {{"increase", increase}, {"out", [this] { FadeDimmer(0, 0.4f); }}};
}

Slot_PopUpStyle Bandito_EffectFreeGameWin::Style() const {
    return {.sheets = {kTipSheet},
            .dimmer = {.fadeIn = 0.2f, .fadeOut = 0.5f, .outEvent = "out"},
            .layers = CardLayers("settlement_appear", "settlement_loop", "settlement_disappear"),
            .pictures = {{"slot_xm_js_db.png", "frame_d"},
                         {"slot_xm_js_fk.png", "frame"},
                         {"slot_xm_xm_js_bt.png", "title"},
                         {"slot_xm_js_wz.png", "in"},
                         {"slot_xm_js_wz_2.png", "freespins"}},
            .spins = {.font = kSpinsFont, .slot = "num", .place = {0, 12}, .scale = 0.5f},
            .amount = {.font = "slot_xm_respin_num.fnt",
                       .slot = "sum",
                       .place = {0, 38},
                       .maxWidth = 630,
                       .margin = 5},
            .button = {.picture = kPopUpButton,
                       .caption = "slot_xm_js_btn_wz_2.png",
                       .slot = "btn",
                       .whileCounting = Slot_PopUpStyle::Button::kSkips},
            .stopsMusic = true,
            .counting = {.tick = "ace2_score_roll.wav", .endStopsSounds = true, .touchAfter = 1.5f},
            .stay = 2,
            .leaving = SceneChange(false)};
}

void Bandito_EffectFreeGameWin::OnClickGet(Ref* sender) {
    if (!IsCounting()) Slot_BaseSound::StopAllEffectSound();
    Slot_BaseEffectFreeGameWin::OnClickGet(sender);
}

void Bandito_EffectFreeGameWin::OnCounted() {
    FlashSkeleton(this, kPopUpGlow, "num_roll");
    Slot_BaseEffectFreeGameWin::OnCounted();
}

Bandito_RuleUILayer::Bandito_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"bandito_rule_ui.plist", "bandito_rule_word.plist"},
           .scene = "bandito_rule.csb",
           .pages = Slot_RulePagesStyle::Numbered(3, {.node = "Panel_%d"}),
           .dots = {.unlit = "slot_xm_rule_btn_fy.png",
                    .lit = "slot_xm_rule_btn_fy1.png",
                    .first = {-50, -191}},
           .previous = {.picture = "slot_xm_rule_btn_1.png", .place = {-349, -255}, .mirrored = true},
           .next = {.picture = "slot_xm_rule_btn_1.png", .place = {349, -255}},
           .close = {.picture = "slot_xm_rule_btn.png", .place = {0, -255}, .caption = "slot_xm_rule_bg.png"},
           .sound = "rivo2_btn_info"}) {}

}  // namespace SLOTCOMMON_NS
