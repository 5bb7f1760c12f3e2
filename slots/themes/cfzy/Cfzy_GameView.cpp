/*
 * Gives the shared message box, loading screen, rule pages and game view the pictures, places and
 * files of this theme. The classes hold hardly any logic: each fills in a style or description and
 * leaves the work to its base class. Places and file names are therefore what is changed here, and
 * a name must match a file or a picture in a sheet.
 */
#include "slots/themes/cfzy/Cfzy_GameView.h"

namespace SLOTCOMMON_NS {

void Cfzy_MsgBox::ShowMessage(const std::string& text, Slot_BaseMsgBoxType type, PZGameLayer* screen,
                              const Job& confirm, const Job& cancel, int seconds, bool cancelsAtEnd,
                              bool actsAtEnd) {
    // The whole style is set anew with each message, so what a question changes below doesn't stay
    // for the next box. It has to be complete before the base class is called.
    m_style = {.frame = "cfzy_tips_s.png",
               .frameOverlap = 1.5f,
               .textColor = {163, 255, 191},
               .systemFont = true,
               .confirm = {"cfzy_btn_m_red.png", "cfzy_btn_m_blue_trntukan.png"},
               .cancel = {"cfzy_btn_m_blue.png", "cfzy_btn_m_red_kemball.png"},
               .alwaysCancel = true,
               .captionLift = 4};
    if (type == SLOT_MSGBOX_ASK) {
        m_style.fontSize = 30;
        // Only the pictures of the two buttons change places; their other settings stay with them.
        std::swap(m_style.confirm.picture, m_style.cancel.picture);
        m_style.confirmBesideCancel = {175, 70};
        m_style.cancelPlace = {433, 70};
    }
    Slot_BaseMsgBox::ShowMessage(text, type, screen, confirm, cancel, seconds, cancelsAtEnd, actsAtEnd);
}

Cfzy_GameLoading::Cfzy_GameLoading()
    : Slot_ThemeLoading([] {
          // The height is known only at run time, so the description is built in a lambda that
          // runs before the base class is constructed. In a window 640 high, y is 260 - 320 = -60.
          const float y = 260 - Director::getInstance()->getWinSize().height / 2;
          return Look{.background = "cfzy_loading_bg.jpg",
                      .pictures = {{"cfzy_loading_left_word.png", {-432, y}},
                                   {"cfzy_loading_right_word.png", {432, y}}},
                      .percentPlace = {60, -38}};
      }()) {}

// The five pages take their pictures from the numbered names. Their dots start at -72 and go on by
// 36, which puts the third at 0 and the last at 72, so another number of pages needs another
// start. Both arrows use one picture, mirrored for the next page.
Cfzy_RuleUILayer::Cfzy_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen, {.sheets = {"cfzy_rule_ui.plist", "cfzy_btn_ui.plist"},
                   .background = {{"cfzy_frame_rule.png", {0, -3}, Slot_RulePagesStyle::Picture::kHalves, 1},
                                  {"cfzy_rule_title.png", {0, 260}}},
                   .pages = Slot_RulePagesStyle::Numbered(
                       5, {{{"cfzy_rule_word_%d.png", {0, 185}}, {"cfzy_rule_%d.png", {0, -21}}}}),
                   .dots = {.unlit = "cfzy_rule_spot.png",
                            .lit = "cfzy_rule_spot2.png",
                            .first = {-72, -217},
                            .step = 36},
                   .previous = {.picture = "cfzy_rule_arrow.png", .place = {-239, -280}},
                   .next = {.picture = "cfzy_rule_arrow.png", .place = {233, -280}, .mirrored = true},
                   .close = {.picture = "cfzy_btn_l.png",
                             .place = {0, -283},
                             .caption = "cfzy_btn_l_kemball.png",
                             .captionLift = 4.5f}}) {}

// The files are spread over fifteen steps, of which the first two name none. The lambda puts the
// theme's prefix before a name: own("sdjs") is the lightning of Cfzy_EffectShowBonus, and
// own("jackpot") the unlocking in Cfzy_FrameUILayer.
static std::vector<Slot_ThemeFiles::Step> CfzySteps() {
    const auto own = [](const std::string& name) { return "eff_spine_cfzy_" + name; };
    return {{},
            {},
            {{own("again")}},
            {{own("bonusjb")}},
            {{own("bounsgame")}},
            {{own("csbh")}},
            {{own("cut"), own("Bhrk")}},
            {{own("freejs"), "vorn_collectcoins_EFF_universal"}},
            {{own("freespins"), "eff_spine_slot_zuigao"}},
            {{own("hrk"), "eff_spine_slot_defen"}},
            {{own("icon_0"), own("sdjs")}},
            {{own("icon_1"), own("zjts")}},
            {{own("icon_2"), own("jackpotjs"), own("jiemian")}},
            {{"eff_spine_slot_shuzibao", own("icon_3"), "eff_spine_slot_vozo_bdj"}},
            {{own("icon_4"), own("icon_5"), own("icon_6"), own("jackpot")}}};
}

// The frame's own sheets aren't among these; Cfzy_FrameUILayer adds them when it enters.
Cfzy_GameView::Cfzy_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "cfzy",
                                .searched = {"sound"},
                                .texts = "cfzy.txt",
                                .sheets = {"cfzy_msg_box_ui.plist", "cfzy_btn_ui.plist",
                                           "cfzy_base_word.plist", "cfzy_word_ui.plist"},
                                .ahead = {"cfzy_free_bg.jpg", "cfzy_free_roller_bg.png", "cfzy_bonus_bg.jpg",
                                          "base_game_youwin_n1.png"},
                                .steps = CfzySteps()}) {}

}  // namespace SLOTCOMMON_NS
