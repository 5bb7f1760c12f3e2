#include "slots/themes/ace/Ace_PopUps.h"

#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ace/Ace_MainUILayer.h"
#include "slots/themes/ace/Ace_MultipleFrame.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kTriggerSkeleton = "slot_trigger_Eff_%s", *kPopUpButton = "VK_slot_%s_jrfree_btn.png";
constexpr float kEntryFade = 0.3f;

Slot_PopUpStyle::Leaving SceneChange(const Ace_Style& style, float seconds, bool inReplay) {
    return {.seconds = seconds,
            .transition = {.skeleton = style.Art("slot_transition_Eff_%s"),
                           .appear = "transition",
                           .isMain = true},
            .changeEvent = "change",
            .inReplay = inReplay};
}

Slot_RulePagesStyle RulePages(const Ace_Style& style) {
    constexpr float kDotStep = 50, kButtonsY = -460;
    const std::string arrow = style.Art("VK_slot_%s_rule_btn2.png");
    return {.sheets = {style.File("rule_ui.plist"), style.File("word_ui.plist")},
            .scene = style.File("rule.csb"),
            .pages = Slot_RulePagesStyle::Numbered(style.rulePages, {.node = "Panel_%d"}),
            .dots = {.unlit = style.Art("VK_slot_%s_rule_drop2.png"),
                     .lit = style.Art("VK_slot_%s_rule_drop.png"),
                     .first = {-kDotStep * (style.rulePages - 1) / 2, -397},
                     .step = kDotStep},
            .previous = {.picture = arrow, .place = {-style.ruleArrows, kButtonsY}},
            .next = {.picture = arrow, .place = {style.ruleArrows, kButtonsY}, .mirrored = true},
            .close = {.picture = style.Art("VK_slot_%s_rule_btn.png"),
                      .place = {0, kButtonsY},
                      .caption = style.Art("VK_slot_%s_rule_btnwz.png")},
            .sound = {}};
}

}  // namespace

// --- free games are won

Slot_PopUpStyle Ace_EffectFreeGameEnter::Style() const {
    const std::string skeleton = m_ace.Art(kTriggerSkeleton);
    return {.dimmer = {.fadeIn = 0.2f, .fadeOut = kEntryFade, .outEvent = "out"},
            .layers = {{skeleton, "trigger_appear_down", "trigger_loop", "trigger_disappear"},
                       {skeleton, "trigger_appear_top"}},
            .pictures = {{m_ace.Art("VK_slot_%s_jrfree_wz.png"), "freespins"}},
            .spins = {.font = m_ace.entryFont, .slot = "num", .isGrouped = false},
            .button = {m_ace.Art(kPopUpButton), m_ace.Art("VK_slot_%s_jrfree_btnwz.png"), "btn"},
            .sound = m_ace.File("frame_appear"),
            .leaving = SceneChange(m_ace, m_ace.entryLeaves, true)};
}

void Ace_EffectFreeGameEnter::Decorate() {
    LiftCaption(m_pButton.get(), 5);
    RemoveAfter(m_vcLayer.back().get(), 1.6f);
}

// The multipliers change once the screen is bright again.
SkeletonStages Ace_EffectFreeGameEnter::LeaveStages() {
    const auto change = [this] {
        Ace_MultipleFrame* frame = &Screen<Ace_MainUILayer>()->Multiples();
        RunLater(frame, kEntryFade, [frame] { frame->changeMulFrameEff(); });
    };
    return {{"out", change}};
}

// --- more of them

Slot_PopUpStyle Ace_EffectAddFreeGame::Style() const {
    const std::string skeleton = m_ace.Art(kTriggerSkeleton), size = Ace::IsTallWindow() ? "" : "_s";
    return {.dimmer = {.fadeIn = 0.1f, .fadeOut = 0.2f, .outAt = 1.8f},
            .layers = {{skeleton, "retrigger_appear_down" + size}, {skeleton, "retrigger_appear_top" + size}},
            .pictures = {{m_ace.Art("VK_slot_%s_zcjrfree_wz.png"), "freespins"}},
            .spins = {.font = m_ace.Art("VK_slot_%s_cs_num.fnt"), .slot = "num", .isGrouped = false},
            .stay = 3.7f};
}

SkeletonStages Ace_EffectAddFreeGame::AppearStages() {
    return {{"out", [this] { FadeDimmer(0, 0.4f); }},
            {"increase", [this] { m_pMainUILayer->addBottomFreeGame(); }}};
}

// --- they are over

Slot_PopUpStyle Ace_EffectFreeGameWin::Style() const {
    const std::string skeleton = m_ace.Art("slot_settlement_Eff_%s"),
                      font = m_ace.Art("VK_slot_%s_js_num.fnt");
    const int language = ScreenState::Player().m_iLanguageType;
    const bool hasSkin = language >= 1 && language <= std::ssize(m_ace.resultSkins);
    return {.dimmer = {.fadeIn = 0.1f, .fadeOut = 0.4f, .outEvent = "out"},
            .layers = {{.skeleton = skeleton,
                        .appear = "settlement_appear_down",
                        .loop = "settlement_loop_down",
                        .leave = "settlement_disappear_down",
                        .skin = hasSkin ? m_ace.resultSkins[language - 1] : ""},
                       {skeleton, "settlement_appear_top", {}, "settlement_disappear_top"}},
            .pictures = {{m_ace.Art("VK_slot_%s_zcjrfree_wz2.png"), "in"},
                         {m_ace.Art("VK_slot_%s_zcjrfree_wz3.png"), "freespins"}},
            .spins = {.font = font, .slot = "num", .place = {language == 1 ? -25.0f : 0.0f, 0}},
            .amount = {.font = font, .slot = "sum", .maxWidth = 630, .margin = 5},
            .button = {.picture = m_ace.Art(kPopUpButton),
                       .caption = m_ace.Art("VK_slot_%s_zcjrfree_btnwz.png"),
                       .slot = "btn",
                       .whileCounting = Slot_PopUpStyle::Button::kSkips},
            .sound = m_ace.File("frame_appear"),
            .counting = {.tick = m_ace.File("score_roll.wav"), .endStopsSounds = true, .touchAfter = 1.5f},
            .stay = 2,
            .leaving = SceneChange(m_ace, 3.5f, false)};
}

void Ace_EffectFreeGameWin::OnClickGet(Ref* sender) {
    if (!IsCounting()) Slot_BaseSound::StopAllEffectSound();
    Slot_BaseEffectFreeGameWin::OnClickGet(sender);
}

Ace_RuleUILayer::Ace_RuleUILayer(Slot_BaseMainUILayer* screen, const Ace_Style& style)
    : Slot_BaseRuleUILayer(screen, RulePages(style)) {}

}  // namespace SLOTCOMMON_NS
