/*
 * Styles the theme's pop-ups and its rule pages. Style returns the data that a pop-up is built
 * from, such as skeleton layers, pictures in their slots, button, sounds and times; Decorate adds
 * particles or starts music, and OnLeave stops sounds. The free game card hands control back to
 * Fmyc_MainUILayer through OnChange. The jackpot card picks its skeletons and music by bonus type
 * from one table, which both its Style and Decorate consult.
 */
#include "slots/themes/fmyc/Fmyc_PopUps.h"

#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fmyc/Fmyc_MainUILayer.h"

namespace SLOTCOMMON_NS {

// --- free games

Slot_PopUpStyle Fmyc_EffectFuNiuGameEnter::Style() const {
    // One event name serves both the dimmer's fade-out and the change to free games, so the two
    // are tied to the same moment of the motion.
    constexpr const char *kSkeleton = "eff_spine_fmyc_freespin", *kCovered = "qiehuan";
    // Counts other than 1 and 2, not just 3, end in the last picture.
    const char* title = m_iPots == 1   ? "fmyc_free_text_BU.png"
                        : m_iPots == 2 ? "fmyc_free_text_GN.png"
                                       : "fmyc_free_text_RD.png";
    return {.dimmer = {.opacity = 128, .fadeIn = 0.3f, .fadeOut = 0.2f, .outEvent = kCovered},
            .layers = {{kSkeleton, "cx_down", "loop", "close_down"}, {kSkeleton, "cx_up", {}, "close_up"}},
            .pictures = {{"fmyc_free_num2.png", "Num"}, {"fmyc_free_num2.png", "Num2"}, {title, "title"}},
            .button = {.picture = "fmyc_btn_M_RD.png",
                       .caption = "fmyc_btn_M_RD_start.png",
                       .slot = "Btn",
                       .sound = "fmyc_free_enter_btn"},
            .sound = "fmyc_free_enter",
            .stay = 6,
            .leaving = {.seconds = 1.5f, .changeEvent = kCovered}};
}

// Hangs the same particles on two slots, so a separate system is created for each.
void Fmyc_EffectFuNiuGameEnter::Decorate() {
    for (const char* slot : {"bird_fly", "bird_fly1"})
        AddPart(ParticleSystem::create("eff_freespin_lizi.plist"), slot);
}

void Fmyc_EffectFuNiuGameEnter::OnChange() { Screen<Fmyc_MainUILayer>()->FreeGameEnterTipExit(); }

Slot_PopUpStyle Fmyc_EffectRespinGameWin::Style() const {
    constexpr const char* kSkeleton = "eff_spine_fmyc_youwin";
    // Three pieces share the slot "title" and are set apart by their places: a text at x -128, the
    // spin count at -82 and another text at 60. The stay is 0.5 s, but 8 s where nothing was won.
    return {.dimmer = {.opacity = 128},
            .layers = {{kSkeleton, "cx_down", "loop_down"},
                       {kSkeleton, "cx_middle", "loop_middle", "gunting_middle", true, {}, 0, "EN"},
                       {kSkeleton, "cx_up"}},
            .pictures = {{"fmyc_result_text2.png", "title", {-128, 0}},
                         {"fmyc_result_text.png", "title", {60, 0}}},
            .spins = {.font = "fmyc_result_num.fnt", .slot = "title", .place = {-82, 7}},
            .amount =
                {.font = "fmyc_result_num2.fnt", .slot = "num", .scale = 0.8f, .maxWidth = 550, .margin = 5},
            .button = {.picture = "fmyc_btn_RD.png",
                       .caption = "fmyc_btn_back.png",
                       .place = {0, -220},
                       .whileCounting = Slot_PopUpStyle::Button::kCollects},
            .sound = "fmyc_free_start",
            .stay = 0.5f,
            .stayWithoutWin = 8,
            .leaving = {.seconds = 3}};
}

void Fmyc_EffectRespinGameWin::Decorate() {
    Slot_BaseSound::PlayBackGroundMusic("fmyc_free_music", true);
    Slot_BaseSound::PlayEffectSound("fmyc_rewards_num", 1.33f);
}

bool Fmyc_EffectRespinGameWin::onTouchBegan(Touch*, Event*) {
    // The touch is claimed also while the card closes, but the collecting and its sound aren't
    // started a second time.
    if (IsClosing()) return true;
    scheduleAutoGet(0);
    Slot_BaseSound::PlayEffectSound("fmyc_rewards_stop");
    return true;
}

// Keeps "fmyc_rewards_num" and the sound of a touch from running on after the card.
void Fmyc_EffectRespinGameWin::OnLeave() { Slot_BaseSound::StopAllEffectSound(); }

// --- jackpots

namespace {

// The end of the name of the skeleton with the coins, and how the animations of the others begin.
struct JackpotLook {
    int bonusType;
    std::string gold, below, above, front, music;
};

// Finds the look by bonus type. An unlisted type gets kNone, with "goldluo" and otherwise empty
// names. The tables are static, so the returned reference stays valid after the call.
const JackpotLook& JackpotLookOf(int bonusType) {
    static const JackpotLook kNone{.gold = "goldluo"};
    static const JackpotLook kLooks[] = {
        {1, "goldbao", "m", "mini", "mini", "fmyc_jp_mini"},
        {2, "goldbao", "m", "minor", "minor", "fmyc_jp_mini"},
        {3, "goldbao", "m", "major", "major", "fmyc_jp_major"},
        {4, "goldluo", "grand", "grand", "grand", "fmyc_jp_major"},
        {11, "goldbao", "m", "mini_up", "mini", "fmyc_jp_mini"},
        {12, "goldbao", "m", "minor_up", "minor", "fmyc_jp_major"},
        {13, "goldluo", "m", "major_up", "major", "fmyc_jp_major"},
        {14, "goldluo", "doublegrand", "doublegrand", "doublegrand", "fmyc_jp_doublegrand"},
        {15, "goldluo", "doublegrand", "doublegrand", "doublegrand", "fmyc_jp_doublegrand"}};
    // The projection compares bonusType alone and the first match wins, so a second row for the
    // same type would go unseen.
    const JackpotLook* look = std::ranges::find(kLooks, bonusType, &JackpotLook::bonusType);
    return look == std::end(kLooks) ? kNone : *look;
}

}  // namespace

Slot_PopUpStyle Fmyc_EffectBonusWin::Style() const {
    const JackpotLook& look = JackpotLookOf(m_iBonusType);
    // Starts from the shared card and replaces its layers, so settings not named here stay as the
    // base has them.
    Slot_PopUpStyle style = ThreePotsJackpotCard::Style();
    // Type 11 gives "eff_spine_fmyc_jp_goldbao", then "m_cx", then "mini_up_cx_d" and last
    // "mini_cx_u": the front layer drops the "_up".
    style.layers = {{.skeleton = "eff_spine_fmyc_jp_" + look.gold,
                     .appear = "cx",
                     .loop = "loop",
                     .atlas = "eff_spine_fmyc_jp_gold"},
                    {"eff_spine_fmyc_jp_down", look.below + "_cx", look.below + "_loop"},
                    {"eff_spine_fmyc_jp_up", look.above + "_cx_d", look.above + "_loop", {}, true},
                    {"eff_spine_fmyc_jp_up", look.front + "_cx_u"}};
    style.amount.slot = "Num";
    style.amount.place = {0, 10};
    style.amount.scale = 0.8f;
    style.amount.maxWidth = 560;
    style.amount.margin = 5;
    style.leaving.sound = "fmyc_rewards_stop";
    return style;
}

void Fmyc_EffectBonusWin::Decorate() {
    const std::string& music = JackpotLookOf(m_iBonusType).music;
    // The name is empty for an unlisted type, which then starts no music here.
    if (!music.empty()) Slot_BaseSound::PlayBackGroundMusic(music, true);
}

void Fmyc_EffectBonusWin::OnLeave() { Slot_BaseSound::StopAllEffectSound(); }

// --- the rules

Fmyc_RuleUILayer::Fmyc_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"fmyc_rule_ui.plist"},
           .background = {{"mfyc_frame_L.png"}, {"fmyc_rule_title.png", {0, 228}}},
           .pages = Slot_RulePagesStyle::Numbered(7, {{{"fmyc_rule_img%d.jpg", {-3, -18}}}}),
           .dots = {.unlit = "fmyc_rule_spot.png",
                    .lit = "fmyc_rule_spot2.png",
                    .first = {-75, -235},
                    .step = 30},
           .previous = {.picture = "fmyc_rule_btn_arrow.png", .place = {-230, -288}},
           .next = {.picture = "fmyc_rule_btn_arrow.png", .place = {230, -288}, .mirrored = true},
           .close = {.picture = "fmyc_btn_GN.png", .place = {0, -288}, .caption = "fmyc_btn_back.png"},
           .sound = "fmyc_btn_info"}) {}

}  // namespace SLOTCOMMON_NS
