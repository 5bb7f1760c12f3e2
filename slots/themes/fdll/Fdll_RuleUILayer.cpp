/*
 * Describes Fdll's rules as plain data, from which Slot_BaseRuleUILayer makes the pages, dots and
 * buttons. Afterwards onCreate puts the three buttons at a height that depends on the frame
 * picture.
 */
#include "slots/themes/fdll/Fdll_RuleUILayer.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kRuleFrame = "fdll_frame_L.png";

Slot_RulePagesStyle RulePages() {
    using Style = Slot_RulePagesStyle;
    auto pages =
        Style::Numbered(5, {{{"fdll_rule_page_%d.png", {0, -30}}, {"fdll_rule_subtitle_%d.png", {0, 345}}}});
    // The fourth page goes under the third's subtitle. The second picture of the pattern above is
    // the subtitle, so pictures[0] stays the page's own.
    pages[3].pictures[1] = pages[2].pictures[1];
    return {.sheets = {"fdll_rule_ui.plist"},
            .background = {{.name = kRuleFrame, .kind = Style::Picture::kHalves},
                           {"fdll_rule_title.png", {0, 445}}},
            .pages = std::move(pages),
            .dots = {.unlit = "fdll_rule_spot.png",
                     .lit = "fdll_rule_spot2.png",
                     .first = {-70, -395},
                     .step = 35},
            .previous = {.picture = "fdll_rule_btn_jt.png", .place = {-225, 0}},
            .next = {.picture = "fdll_rule_btn_jt.png", .place = {225, 0}, .mirrored = true},
            .close = {.picture = "fdll_btn_L.png", .caption = "fdll_btn_L_back.png"},
            .zOrder = 0};
}

}  // namespace

Fdll_RuleUILayer::Fdll_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(screen, RulePages()) {}

// The buttons stand on the frame's lower edge.
void Fdll_RuleUILayer::onCreate() {
    // This takes the frame as centred on y 0. With a height of 800 the buttons come to 40 - 400 =
    // -360, in place of the y that RulePages gave.
    const float y = 40 - CreateSlotPicture(kRuleFrame)->getContentSize().height / 2;
    for (const char* button : {"BtnPrevious", "BtnNext", "BtnBack"}) getChildByName(button)->setPositionY(y);
}

}  // namespace SLOTCOMMON_NS
