#include "slots/themes/kyxb/Kyxb_PopUps.h"

#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kCard = "eff_spine_XB_TC", *kCardSheet = "kyxb_btn_ui.plist";
constexpr const char *kCardButton = "XB_tc_bnt.png", *kCardFont = "Slot_xb_num2.fnt";

Slot_PopUpStyle::Dimmer CurtainDimmer() { return {.fadeIn = 0.1f, .fadeOut = 0.3f, .outEvent = "danchu"}; }

Slot_PopUpStyle::Leaving Curtain(bool inReplay) {
    return {.sound = "west_scene_trans", .seconds = 3.27f, .changeEvent = "change", .inReplay = inReplay};
}

}  // namespace

Slot_PopUpStyle Kyxb_EffectFreeGameEnter::Style() const {
    return {.sheets = {kCardSheet},
            .dimmer = CurtainDimmer(),
            .layers = {{kCard, "cf_cx_d", "cf_loop", "cfxs_zc_d"}, {kCard, "cf_cx_u", {}, "cfxs_zc_u"}},
            .pictures = {{"XB_tc_fg2.png", "num_y_text"}},
            .spins = {.font = kCardFont, .slot = "num", .place = {-70, 0}, .isGrouped = false},
            .button = {kCardButton, "XB_zj_start.png", "btn"},
            .sound = "west_frame_appear",
            .leaving = Curtain(true)};
}

void Kyxb_EffectFreeGameEnter::OnChange() {
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseEffectFreeGameEnter::OnChange();
}

Slot_PopUpStyle Kyxb_EffectAddFreeGame::Style() const {
    return {.sheets = {kCardSheet},
            .dimmer = {.fadeIn = 0.1f, .fadeOut = 0.2f, .outAt = 1.8f},
            .layers = {{kCard, "zccf_d"}, {kCard, "zccf_u"}},
            .pictures = {{"XB_mfg.png", "num_y_text"}},
            .spins = {.font = kCardFont, .slot = "num", .isGrouped = false},
            .stay = 2.3f};
}

Slot_PopUpStyle Kyxb_EffectFreeGameWin::Style() const {
    return {.dimmer = CurtainDimmer(),
            .layers = {{kCard, "js_cx_d_IND", "js_loop_IND", "jsxs_zc_d_IND"},
                       {kCard, "js_cx_u", {}, "jsxs_zc_u"}},
            .pictures = {{"XB_tc_fg.png", "num_z_text"}, {"XB_tc_fg2.png", "num_y_text"}},
            .spins = {.font = kCardFont, .slot = "num", .place = {2, -2}, .scale = 0.6f},
            .amount = {.font = "Slot_xb_num1.fnt",
                       .slot = "sum",
                       .place = {0, 10},
                       .scale = 0.8f,
                       .maxWidth = 870,
                       .margin = 5},
            .button = {.picture = kCardButton,
                       .caption = "XB_zj_collect.png",
                       .slot = "btn",
                       .whileCounting = Slot_PopUpStyle::Button::kSkips},
            .sound = "west_frame_appear",
            .counting = {.tick = "west_score_roll.wav", .endStopsSounds = true, .touchAfter = 1.5f},
            .stay = 2,
            .leaving = Curtain(false)};
}

Kyxb_RuleUILayer::Kyxb_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen, {.sheets = {"kyxb_rule_ui.plist"},
                   .background = {{"XB_rules_dk.png", {0, 17}}, {"XB_rules_bt.png", {0, 273}}},
                   .scene = "kyxb_rule.csb",
                   .pages = Slot_RulePagesStyle::Numbered(3, {.node = "Panel_%d"}),
                   .dots = {.unlit = "XB_rule_qy1.png", .lit = "XB_rule_qy2.png", .first = {-50, -232}},
                   .previous = {.picture = "XB_rule_bnt_bg.png", .place = {-230, -300}},
                   .next = {.picture = "XB_rule_bnt_bg.png", .place = {230, -300}, .mirrored = true},
                   .close = {.picture = kCardButton, .place = {0, -300}, .caption = "XB_rules_fh.png"},
                   .sound = "west_btn_info"}) {}

}  // namespace SLOTCOMMON_NS
