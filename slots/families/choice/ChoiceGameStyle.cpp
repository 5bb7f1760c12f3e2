/*
 * Fills in the message box and the rule pages. The themes differ here only by the prefix that Own
 * puts before each picture and sheet; sizes and places are shared.
 */
#include "slots/families/choice/ChoiceGameStyle.h"

namespace SLOTCOMMON_NS {

Slot_MsgBoxStyle ChoiceGameStyle::MessageBox() const {
    // Confirm stands in the middle of the 600 wide panel when alone; beside cancel it moves to
    // 150, as far from the middle as cancel at 450.
    return {.panel = {600, 310},
            .frame = Own("xttk_bg.png"),
            .frameIs = Slot_MsgBoxStyle::Frame::Stretched,
            .frameInsets = {299, 80, 2, 2},
            .textSize = {540, 200},
            .textPlace = {300, 194},
            .textColor = Color3B::WHITE,
            .confirm = {Own("xttk_btn_bg.png"), Own("xttk_btn_bg_yes.png")},
            .confirmPlace = {300, 66},
            .cancel = {Own("xttk_btn_bg.png")},
            .confirmBesideCancel = {150, 66},
            .cancelPlace = {450, 66},
            .cross = Own("xttk_btn_close.png"),
            .crossPlace = {590, 300}};
}

Slot_RulePagesStyle ChoiceGameStyle::RulePages() const {
    // The same arrow serves both directions, mirrored for the next page.
    return {.sheets = {Own("rule_ui.plist")},
            .background = {{Own("rule_bg.png")}, {Own("rule_title.png"), {0, 270}}},
            .pages = Slot_RulePagesStyle::Numbered(3, {{{Own("rule_word%d.png")}}}),
            .previous = {.picture = Own("rule_btn_jt.png"), .place = {-230, -280}},
            .next = {.picture = Own("rule_btn_jt.png"), .place = {230, -280}, .mirrored = true},
            .close = {.picture = Own("rule_btn_back.png"), .place = {0, -280}}};
}

}  // namespace SLOTCOMMON_NS
