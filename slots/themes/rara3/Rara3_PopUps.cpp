/*
 * Describes Rara3's pop-ups mostly as data. A Style() fills a Slot_PopUpStyle with skeletons,
 * pictures, numbers, button and sounds, and the helpers in the unnamed namespace hold the parts
 * that several pop-ups share. Decorate() then hangs a glow on the button, while AppearStages() and
 * LeaveStages() tie an action to a named stage of the pop-up. The two win pop-ups pass their style
 * through AsAllAboardWin with the rolling sound, and the super jackpot starts from
 * AllAboardJackpot. The rules are one table given to the base constructor.
 */
#include "slots/themes/rara3/Rara3_PopUps.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rara3/Rara3_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace Rara3;

namespace {

using PopUp = Slot_PopUpStyle;

constexpr const char *kSpinsFont = "AB_fr_num.fnt", *kRollSound = "west_score_roll.wav",
                     *kSceneSound = "west_scene_trans";

// The fade-out is tied to the event "danchu" and not to a time. Rara3_EffectAddFreeGame, which has
// no button to wait for, sets outAt instead.
PopUp::Dimmer QuickDimmer() { return {.fadeIn = 0.1f, .fadeOut = 0.3f, .outEvent = "danchu"}; }

// One skeleton is used twice, with its _d animations in the first layer and its _u animations in
// the second. Both halves need the same three stages: appear, loop and disappear.
std::vector<PopUp::Layer> TwoLayers(const std::string& name) {
    return {{Skeleton(name), "appear_d", "loop_d", "disappear_d"},
            {Skeleton(name), "appear_u", "loop_u", "disappear_u"}};
}

// The look "jrfg" of AddGlow goes with this button and "js" with TakeButton(), so a pop-up that
// changes its button has to change its Decorate() as well.
PopUp::Button StartButton() { return {Picture("jrfg_btn.png"), Picture("jrfg_btn_ks.png"), "btn"}; }
PopUp::Button TakeButton() { return {Picture("js_btn.png"), Picture("js_btn_wzsj.png"), "btn"}; }

// Nothing is shown of a win of 0.
PopUp::Number AmountOf(int64_t win) { return {.font = win > 0 ? "AB_js_num.fnt" : "", .place = {0, 10}}; }

// `look` begins the names of its animations.
void AddGlow(ui::Button* button, const std::string& look) {
    // A pop-up without a button gets no glow.
    if (!button) return;
    // For the look "js" these are "js_idle" and "js_dianji", which the skeleton "btn" must
    // contain.
    const std::string idle = look + "_idle", press = look + "_dianji";
    // Children are placed from the button's lower left corner, so its anchor point in points puts
    // the glow where the button itself is positioned.
    ExSkeletonAnimation* glow =
        AddSkeleton(button, Skeleton("btn"), {.loop = idle}, button->getAnchorPointInPoints());
    // The glow is a child of the button, so the plain pointer in the listener lasts as long as the
    // button keeps that child. A widget holds one touch listener: setting another here would
    // replace this one.
    button->addTouchEventListener([=](Ref*, ui::TouchEventType type) {
        // Ended comes when the finger is lifted on the button; a touch that slides off it does not
        // play the press. The idle motion follows the press, or the glow would stop there.
        if (type == ui::TouchEventType::Ended) PlayMotion(glow, {press, idle});
    });
}

// The effect and its sound wait for the stage "zc". The skeleton is added to the pop-up itself and
// taken away after 1.2 seconds, so it cannot outlive the pop-up.
SkeletonStages Transfer(Node* popUp) {
    return {{"zc", [popUp] {
                 Slot_BaseSound::PlayEffectSound("rara3_free_transfer");
                 RemoveAfter(AddSkeleton(popUp, Skeleton("zc_btof"), {"zc_b_to_f"}), 1.2f);
             }}};
}

}  // namespace

// --- free games

Slot_PopUpStyle Rara3_EffectFreeGameEnter::Style() const {
    // The number of spins is written without grouping. The switch to free games hangs on the event
    // "change" during the 1.2 seconds of leaving, and the same time is given to the skeleton in
    // Transfer().
    return {.dimmer = QuickDimmer(),
            .layers = TwoLayers("tc_cf_freegame"),
            .pictures = {{Picture("jrfg_wzbg.png"), "frame"},
                         {Picture("jrfg_wz.png"), "freespins"},
                         {Picture("jrfg_wz3.png"), "text"}},
            .spins = {.font = kSpinsFont, .slot = "num", .isGrouped = false},
            .button = StartButton(),
            .sound = "rara3_free_frame",
            .leaving = {.seconds = 1.2f, .changeEvent = "change"}};
}

void Rara3_EffectFreeGameEnter::Decorate() { AddGlow(m_pButton.get(), "jrfg"); }

// Entering and ending free games use the same transfer, so a change to it shows in both.
SkeletonStages Rara3_EffectFreeGameEnter::LeaveStages() { return Transfer(this); }

Slot_PopUpStyle Rara3_EffectAddFreeGame::Style() const {
    // There is no button: the pop-up is timed by stay. The dimmer starts to go at 1.7 and takes
    // 0.2, so the reels are bright again at about 1.9 seconds, before the 3.7 are over.
    return {.dimmer = {.fadeIn = 0.1f, .fadeOut = 0.2f, .outAt = 1.7f},
            .layers = {{Skeleton("tc_zccf_freegame"), "zccf_d"}, {Skeleton("tc_zccf_freegame"), "zccf_u"}},
            .pictures = {{Picture("jrfg_wzbg.png"), "frame2"},
                         {Picture("jrfg_szbg.png"), "frame1"},
                         {Picture("jrfg_wz2.png"), "freespins"}},
            .spins = {.font = kSpinsFont, .slot = "num", .isGrouped = false},
            .sound = "rara3_free_frame",
            .stay = 3.7f};
}

// The spins are added to the bottom bar at the stage "jia" of the animation, not when the pop-up
// opens.
SkeletonStages Rara3_EffectAddFreeGame::AppearStages() {
    return {{"jia", [this] { m_pMainUILayer->addBottomFreeGame(); }}};
}

Slot_PopUpStyle Rara3_EffectFreeGameWin::Style() const {
    // AsAllAboardWin gets the finished style and adds the counting of the amount to it. Unlike the
    // other pop-ups here, this one sets inReplay to false for its leaving.
    return AsAllAboardWin(
        {.dimmer = QuickDimmer(),
         .layers = TwoLayers("tc_js_freegame"),
         .pictures = {{Picture("js_bg1.png"), "di"},
                      {Picture("js_bg2.png"), "frame"},
                      {Picture("js_bt.png"), "title"},
                      {Picture("js_wz1.png"), "dalam", {20, 0}},
                      {Picture("js_wz2.png"), "freespins"}},
         .spins = {.font = kSpinsFont, .slot = "num"},
         .amount = AmountOf(m_llWinMoney),
         .button = TakeButton(),
         .sound = "rara3_free_frame",
         .leaving = {.sound = kSceneSound, .seconds = 0.9f, .changeEvent = "change", .inReplay = false}},
        kRollSound, 870);
}

void Rara3_EffectFreeGameWin::Decorate() { AddGlow(m_pButton.get(), "js"); }

SkeletonStages Rara3_EffectFreeGameWin::LeaveStages() { return Transfer(this); }

// --- the board

Slot_PopUpStyle Rara3_EffectAllAboardEnter::Style() const {
    // The skeleton "tc_bonus" serves both ends of the board: its cf_ animations are for entering
    // and its js_ animations for the win. No Transfer() is played here; the scene sound
    // accompanies the leaving.
    return {.dimmer = QuickDimmer(),
            .layers = {{Skeleton("tc_bonus"), "cf_appear", "cf_loop", "cf_disappear"}},
            .pictures = {{Picture("hcjs_di.png"), "di"}, {Picture("zc_wz.png"), "cf_text"}},
            .button = StartButton(),
            .sound = "west_frame_appear",
            .leaving = {.sound = kSceneSound, .seconds = 3, .changeEvent = "change"}};
}

void Rara3_EffectAllAboardEnter::Decorate() { AddGlow(m_pButton.get(), "jrfg"); }

Slot_PopUpStyle Rara3_EffectAllAboardWin::Style() const {
    // No seconds are given for the leaving, because endsWithDimmer ties its end to the dimmer. The
    // spins slot is used with a font of its own, scaled to 0.6 and shifted by (2, -2) to fit the
    // frame.
    return AsAllAboardWin(
        {.dimmer = QuickDimmer(),
         .layers = {{Skeleton("tc_bonus"), "js_appear", "js_loop", "js_disappear"}},
         .pictures = {{Picture("hcjs_di.png"), "di"},
                      {Picture("hcjs_frame.png"), "frame"},
                      {Picture("hcjs_wz1.png"), "js_text"},
                      {Picture("js_bt.png"), "title"}},
         .spins = {.font = "AB_jb_num.fnt", .slot = "num", .place = {2, -2}, .scale = 0.6f},
         .amount = AmountOf(m_llWinMoney),
         .button = TakeButton(),
         .sound = "rara3_allaboard_backg",
         .leaving = {.sound = kSceneSound, .changeEvent = "change", .endsWithDimmer = true}},
        kRollSound, 520);
}

void Rara3_EffectAllAboardWin::Decorate() { AddGlow(m_pButton.get(), "js"); }

Slot_PopUpStyle Rara3_EffectBonusWin::Style() const {
    const std::string skeleton = Skeleton("superjackpot");
    // Only the _d layer has a loop; the _u layer just appears.
    Slot_PopUpStyle style =
        AllAboardJackpot({{skeleton, "super_appear_d", "super_loop"}, {skeleton, "super_appear_u"}}, 168);
    // Set after AllAboardJackpot has returned, so that these two sounds replace the family's and
    // the rest of its style stays.
    style.sound = "rara3_super_jackpot";
    style.counting.tick = kRollSound;
    return style;
}

// --- the rules

Rara3_RuleUILayer::Rara3_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"rara3_rule_ui.plist"},
           .scene = "rara3_rule.csb",
           .pages = Slot_RulePagesStyle::Numbered(3, {.node = "Panel_%d"}),
           .dots = {.unlit = "slots_abzeus_rule_drop2.png",
                    .lit = "slots_abzeus_rule_drop.png",
                    .first = {-50, -192}},
           .previous = {.picture = "slots_abzeus_rule_btn_jt.png", .place = {-230, -260}},
           .next = {.picture = "slots_abzeus_rule_btn_jt.png", .place = {230, -260}, .mirrored = true},
           .close = {.picture = "slots_abzeus_rule_btn.png",
                     .place = {0, -260},
                     .caption = "slots_abzeus_rule_btn_wz.png"},
           .sound = {}}) {}

}  // namespace SLOTCOMMON_NS
