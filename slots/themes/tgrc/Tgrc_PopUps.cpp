#include "slots/themes/tgrc/Tgrc_PopUps.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/tgrc/Tgrc_MainUILayer.h"

namespace SLOTCOMMON_NS {

static constexpr const char *kAwardCard = "eff_spine_XK_tgrc_cf", *kResultCard = "eff_spine_XK_tgrc_js";
static constexpr const char *kGreenButton = "tgrc_btn_GN.png", *kBackCaption = "tgrc_btn_GN_back.png";

// --- free games are won

Slot_PopUpStyle Tgrc_EffectFreeGameEnter::Style() const {
    return {.dimmer = {.fadeIn = 0.1f},
            .layers = {{kAwardCard, "cf_cx_d", "cf_loop", "cf_xs"}, {kAwardCard, "cf_cx_u"}},
            .pictures = {{"tgrc_free_num_10.png", "cishu"}, {"tgrc_free_title.png", "freespins"}},
            .button = {kGreenButton, "tgrc_btn_S_GN_start.png", "anniu"},
            .stay = 3,
            .leaving = {.sound = "Tgrc_trans_enter", .seconds = 0.3f}};
}

void Tgrc_EffectFreeGameEnter::Decorate() { RemoveAfter(m_vcLayer.back().get(), 1); }

void Tgrc_EffectFreeGameEnter::OnLeave() {
    Slot_BaseSound::StopBackGroundMusic();
    FadeDimmer(0, 0.3f);
    RemoveAfter(m_pMainAni.get(), 0.4f);
}

void Tgrc_EffectFreeGameEnter::Report() { Screen<Tgrc_MainUILayer>()->CallBackZhuanChang(); }

Slot_PopUpStyle Tgrc_EffectAddFreeGame::Style() const {
    return {.dimmer = {.fadeOut = 0.3f, .outAt = 2.7f},
            .layers = {{kAwardCard, "zccf"}},
            .pictures = {{"tgrc_free_num_add5.png", "cishu"}, {"tgrc_free_title.png", "freespins"}},
            .stay = 3};
}

// --- they are over

Slot_PopUpStyle Tgrc_EffectFreeGameWin::Style() const {
    return {.dimmer = {.opacity = 0},
            .layers = {{kResultCard, "youwin_appear_d", "youwin_appear_loop", "youwin_disapper_h"},
                       {kResultCard, "youwin_appear_u"}},
            .pictures = {{"tgrc_free_result_title.png", "youwin"},
                         {"tgrc_free_result_in.png", "in"},
                         {"tgrc_free_result_fs.png", "freespins"}},
            .spins = {.font = "tgrc_free_result_csnum.fnt", .slot = "cishu", .isGrouped = false},
            .amount = {.font = "tgrc_free_result_num.fnt",
                       .slot = "jine",
                       .place = {0, 13},
                       .maxWidth = 420,
                       .margin = 5},
            .button = {.picture = kGreenButton, .caption = kBackCaption, .slot = "anniu"},
            .stopsMusic = true,
            .music = "tgrc_free_reward_appear",
            .counting = {.endStopsSounds = true, .touchAfter = 1.5f, .hint = true},
            .leaving = {.seconds = 0.1f, .inReplay = false}};
}

void Tgrc_EffectFreeGameWin::Decorate() {
    RunLater(this, 0.3f, [this] { FadeDimmer(200, 0.2f); });
    RemoveAfter(m_vcLayer.back().get(), 1.17f);
}

void Tgrc_EffectFreeGameWin::OnCounted() {
    Slot_BaseEffectFreeGameWin::OnCounted();
    PlayMotion(m_pMainAni.get(), {"youwin_disapper", "youwin_disapper_loop"});
    m_pButton->setTouchEnabled(false);
    RunLater(this, 0.63f, [this] { m_pButton->setTouchEnabled(true); });
}

Tgrc_RuleUILayer::Tgrc_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen, {.sheets = {"tgrc_rule_ui.plist"},
                   .scene = "rule_layer_node.csb",
                   .pages = Slot_RulePagesStyle::Numbered(3, {.node = "rule_node_%d"}),
                   .dots = {.litNode = "dian_sp", .first = {-100, -217}, .step = 100},
                   .previous = {.node = "Button_2"},
                   .next = {.node = "Button_2_0"},
                   .close = {.picture = kGreenButton, .place = {0, -285}, .caption = kBackCaption}}) {}

}  // namespace SLOTCOMMON_NS
