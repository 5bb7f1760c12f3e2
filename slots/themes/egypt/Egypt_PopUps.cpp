/*
 * Describes the pop-ups of the free games and the pages of the rules, mostly as style tables that
 * the base classes turn into nodes. The free game pop-ups share one skeleton file: the style names
 * its slots for pictures and numbers, and Decorate lays a second, short-lived animation over it.
 * The pop-up for added games also drives the screen, through an event in its animation.
 */
#include "slots/themes/egypt/Egypt_PopUps.h"

#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/egypt/Egypt_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kPopUpSkeleton = "slot_popoup_Eff_aj", *kPopUpButton = "slot_aj_btn.png";

// The skeleton is removed after these seconds whether its animation has ended or not, so they have
// to be changed together with the animation.
void Overlay(Node* popUp, const char* animation, float seconds) {
    RemoveAfter(AddSkeleton(popUp, kPopUpSkeleton, {animation}), seconds);
}

// The scale is a parameter because the pop-up at the end of free games shrinks long numbers.
Slot_PopUpStyle::Number SpinsNumber(float scale = 1) {
    return {.font = "slot_aj_fg_num.fnt", .slot = "num", .scale = scale, .isGrouped = false};
}

Slot_RulePagesStyle::Page TitledPage(const char* title) { return {.pictures = {{title, {0, 225}}}}; }

}  // namespace

Slot_PopUpStyle Egypt_EffectFreeGameEnter::Style() const {
    Slot_PopUpStyle style = StyleOn(kPopUpSkeleton);
    style.pictures = {{"slot_aj_jrfg_wz.png", "freespins"}};
    style.spins = SpinsNumber();
    style.button = {kPopUpButton, "slot_aj_btn_wz1.png", "btn"};
    style.sound = "egypt_frame_appear1";
    return style;
}

void Egypt_EffectFreeGameEnter::Decorate() { Overlay(this, "trigger_appear_top", 0.87f); }

void Egypt_EffectFreeGameEnter::OnLeave() { Overlay(this, "trigger_disappear_top", 0.6f); }

Slot_PopUpStyle Egypt_EffectAddFreeGame::Style() const {
    // This one has no button. It stays for a set time, 2.67 seconds, so "increase" has to come
    // before that.
    return {.dimmer = {.fadeIn = 0.2f, .fadeOut = 0.3f, .outEvent = "out"},
            .layers = {{kPopUpSkeleton, "retrigger_appear_down"}},
            .pictures = {{"slot_aj_jrfg_wz1.png", "freespins"}},
            .spins = SpinsNumber(),
            .sound = "egypt_frame_appear2",
            .stay = 2.67f};
}

void Egypt_EffectAddFreeGame::Decorate() { Overlay(this, "retrigger_appear_top", 0.9f); }

// The games are counted when the animation sends "increase", not when the pop-up opens. The count
// is changed first, and then the symbol panel is asked for with kAddedGames. If the screen is gone
// by then, neither happens.
SkeletonStages Egypt_EffectAddFreeGame::AppearStages() {
    const auto increase = [this] {
        if (!m_pMainUILayer) return;
        Screen<Egypt_MainUILayer>()->CallBackChangeFreeTimes();
        Screen<Egypt_MainUILayer>()->CallBackCreateChooseSymbol(Egypt_MainUILayer::kAddedGames);
    };
    return {{"increase", increase}};
}

Slot_PopUpStyle Egypt_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style = StyleOn(kPopUpSkeleton);
    style.pictures = {
        {"slot_aj_js_wz1.png", "dalam"}, {"slot_aj_js_bt.png", "title"}, {"slot_aj_js_wz2.png", "freespins"}};
    // Two digits need more room: 9 spins are shown at full size, 10 at 0.7.
    style.spins = SpinsNumber(m_iSpins > 9 ? 0.7f : 1);
    style.amount = {.font = "slot_aj_js_num.fnt", .slot = "sum", .place = {0, 20}, .maxWidth = 800};
    // The button is hidden while the amount counts up.
    style.button = {.picture = kPopUpButton,
                    .caption = "slot_aj_btn_wz2.png",
                    .slot = "btn",
                    .whileCounting = Slot_PopUpStyle::Button::kHidden};
    style.sound = "egypt_frame_appear1";
    return style;
}

void Egypt_EffectFreeGameWin::Decorate() { Overlay(this, "settlement_appear_top", 1); }

bool Egypt_EffectFreeGameWin::onTouchBegan(Touch* touch, Event* event) {
    // While the count runs, or before touches are allowed, the sounds go on. In either case the
    // base class still gets the touch and decides the answer.
    if (m_iCanTouch && !IsCounting()) Slot_BaseSound::StopAllEffectSound();
    return Slot_StripFreeGameWin::onTouchBegan(touch, event);
}

void Egypt_EffectFreeGameWin::OnLeave() { Overlay(this, "settlement_appear_top", 0.57f); }

// Both arrows use the same picture, and the next one is mirrored. They stand at equal distances
// from the middle, with the close button between them.
Egypt_RuleUILayer::Egypt_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"egypt_rule_ui.plist"},
           .scene = "egypt_rule_node.csb",
           .pageView = "PageView_1",
           .pages = {TitledPage("slot_aj_gz_fbt1.png"), TitledPage("slot_aj_gz_fbt1.png"),
                     TitledPage("slot_aj_gz_fbt2.png")},
           .dots = {.lit = "slot_aj_gz_yq2.png", .first = {-50, -207}},
           .previous = {.picture = "slot_aj_gz_btn2.png", .place = {-320, -280}},
           .next = {.picture = "slot_aj_gz_btn2.png", .place = {320, -280}, .mirrored = true},
           .close = {.picture = "slot_aj_gz_btn.png", .place = {0, -280}, .caption = "slot_aj_gz_btn_wz.png"},
           .silentArrows = true}) {}

}  // namespace SLOTCOMMON_NS
