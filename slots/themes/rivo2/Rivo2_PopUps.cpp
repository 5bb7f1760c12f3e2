/*
 * Describes Rivo2's pop-ups as data and ties them back to the main screen. A style names the
 * skeletons, pictures, numbers, sounds and times, and the base classes play it; the small hooks
 * beside it tell the screen when to go on. For the respins the screen changes its view behind a
 * transition, on the way in and on the way out, while a jackpot hands its kind back. The rules are
 * built from a description alone, with no hook.
 */
#include "slots/themes/rivo2/Rivo2_PopUps.h"

#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "slots/themes/rivo2/Rivo2_MainUILayer.h"

namespace SLOTCOMMON_NS {

constexpr const char* kPopUpButton = "slot_dfdcg_tc_btn.png";

// With the dimmer at opacity 0 the reels stay in plain view behind it. The event "change" in the
// transition is the moment for swapping the boards.
Slot_PopUpStyle Rivo2_EffectRespinEnter::Style() const {
    return {.dimmer = {.opacity = 0},
            .layers = {{Rivo2::kTransitionSkeleton, "trigger_appear", "trigger_loop", "trigger_disappear"}},
            .pictures = {{"slot_dfdcg_tc_bt_cf.png", "trigger"}, {"slot_dfdcg_tc_bt_cf.png", "trigger2"}},
            .button = {kPopUpButton, "slot_dfdcg_tc_btn_m.png", "btn"},
            .leaving = {.sound = Rivo2::kTransitionSound, .seconds = 1.6f, .changeEvent = "change"}};
}

void Rivo2_EffectRespinEnter::OnChange() { Screen<Rivo2_MainUILayer>()->ShowRespinView(false); }

void Rivo2_EffectRespinEnter::Report() { Screen<Rivo2_MainUILayer>()->FreeGameEnterTipExit(); }

// Two layers of the same skeleton make the lower and the upper part, and only the lower one names
// an animation for leaving.
Slot_PopUpStyle Rivo2_EffectRespinWin::Style() const {
    return {.dimmer = {.fadeIn = 0.1f},
            .layers = {{Rivo2::kSettlementSkeleton, "settlement_appear_down", "settlement_loop_down",
                        "settlement_disappear"},
                       {Rivo2::kSettlementSkeleton, "settlement_appear_top", "settlement_loop_top"}},
            .pictures = {{Rivo2::kSettlementBox, "frame_u"},
                         {Rivo2::kSettlementBox, "frame_d"},
                         {"slot_dfdcg_tc_dk_d.png", "all_frame"},
                         {"slot_dfdcg_tc_bt.png", "title"},
                         {"slot_dfdcg_tc_z.png", "text_d"}},
            .amount = {.font = Rivo2::kSettlementFont,
                       .slot = "all_num",
                       .scale = 0.8f,
                       .maxWidth = 870,
                       .margin = 5},
            .button = {.picture = kPopUpButton,
                       .caption = "slot_dfdcg_tc_btn_t.png",
                       .slot = "btn",
                       .whileCounting = Slot_PopUpStyle::Button::kSkips},
            .sound = "rivo2_respin_frame",
            .counting = {.tick = "west_score_roll.wav", .endStopsSounds = true, .touchAfter = 1.5f},
            .stay = 2,
            .leaving = {.sound = Rivo2::kTransitionSound, .seconds = 1.5f, .inReplay = false}};
}

// The two factors are only shown here, nothing is multiplied. The caller must pass a matching set:
// 50 coins at a bet of 200 need a win of 10000, or the three numbers contradict each other.
void Rivo2_EffectRespinWin::Decorate() {
    AddNumber({.font = Rivo2::kSettlementFont, .slot = "u_num", .scale = 0.7f}, m_llCoins);
    AddNumber({.font = Rivo2::kSettlementFont, .slot = "d_num", .scale = 0.7f}, m_llBet);
}

// A replay gets no transition back to the reels, in step with inReplay being false in the style.
void Rivo2_EffectRespinWin::OnLeave() {
    if (!Rivo2_GameLogic::shareGameLogic()->IsInReplayGame())
        Screen<Rivo2_MainUILayer>()->showChansitionEff();
}

Slot_PopUpStyle Rivo2_EffectBonusWin::Style() const {
    // For a kind that is none, and from the MINI on.
    static constexpr struct {
        // The row is the jackpot's number, so the order must match the constants from kMini to
        // kDoubleGrand, and a new jackpot needs its row at the same place.
        const char *name, *sound;
    } kLooks[] = {{"", ""},
                  {"mini", "rivo2_jp_mini"},
                  {"minor", "rivo2_jp_mini"},
                  {"major", "rivo2_jp_major"},
                  {"grand", "rivo2_jp_major"},
                  {"doublegrand", "rivo2_jp_doublegrand"}};
    // Jackpots are numbered after the picked kinds: kPickedKinds + 4 gives 4, the row of "grand".
    // Kinds outside the jackpots take row 0, as they would index beyond the table.
    const int jackpot = m_iBonusType - Rivo2::kPickedKinds;
    const auto& look = kLooks[jackpot >= Rivo2::kMini && jackpot <= Rivo2::kDoubleGrand ? jackpot : 0];
    // A string, since two const char pointers can't be joined with +. Row 4 gives grand_cx_d,
    // grand_loop and grand_cx_u.
    const std::string name = look.name;
    return {.dimmer = {.opacity = 168, .fadeIn = 0.3f},
            .layers = {{"slot_JPsettD_Eff_dfdcg", name + "_cx_d", name + "_loop"},
                       {"slot_JPsettU_Eff_dfdcg", name + "_cx_u"}},
            .amount = {.font = "base_game_youwin_n1.fnt",
                       .slot = "Num",
                       .place = {0, 10},
                       .scale = 0.8f,
                       .maxWidth = 560,
                       .margin = 5,
                       .kerning = 3,
                       .fadeIn = 0.5f},
            .stopsMusic = true,
            .sound = look.sound,
            .counting = {.endStopsSounds = true, .hint = true, .skipStopsMusic = true, .touchCollects = true},
            .stay = 0.5f,
            .leaving = {.seconds = 1.5f}};
}

// Hands back the whole kind, not the jackpot's number that Style() works out.
void Rivo2_EffectBonusWin::Report() { Screen<Rivo2_MainUILayer>()->CallBackAniBonusEnd(m_iBonusType); }

Rivo2_RuleUILayer::Rivo2_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"rivo2_rule_ui.plist", "rivo2_rule_word.plist"},
           .scene = "rivo2_rule.csb",
           .pages = Slot_RulePagesStyle::Numbered(3, {.node = "Panel_%d"}),
           .dots = {.unlit = "slot_dfdcg_gz_qh1.png", .lit = "slot_dfdcg_gz_qh2.png", .first = {-50, -196}},
           .previous = {.picture = "slot_dfdcg_gz_btn_j.png", .place = {-240, -260}, .mirrored = true},
           .next = {.picture = "slot_dfdcg_gz_btn_j.png", .place = {240, -260}},
           .close = {.picture = "slot_dfdcg_gz_btn.png",
                     .place = {0, -260},
                     .caption = "slot_dfdcg_gz_b.png"},
           .sound = "rivo2_btn_info",
           .zOrder = 0}) {}

}  // namespace SLOTCOMMON_NS
