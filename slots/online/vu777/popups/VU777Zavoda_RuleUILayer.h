// The two pages of rules of the 777 room.
#pragma once

#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

// Has no behaviour of its own: it hands the base layer a description of its sheet, background, two
// pages, dots and buttons. A change to the rules is therefore a change to this data, in which
// places are given for each picture.
class VU777Zavoda_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    // Both arrows use one picture, mirrored for the next page. The first dot is at -9 and the
    // second 30 further, at 21, so their middle is 6, right above the close button.
    explicit VU777Zavoda_RuleUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseRuleUILayer(
              screen, {.sheets = {"cz777_rule_ui.plist"},
                       .background = {{"cz777_frame_L.png", {10, -10}}, {"cz777_rule_word.png", {-364, 220}}},
                       .pages = {{.pictures = {{"cz777_rule_1.png", {7, 22}}}},
                                 {.pictures = {{"cz777_rule_2.png", {7, 22}},
                                               {"cz777_rule_2_title.png", {17, 193}}}}},
                       .dots = {.unlit = "cz777_rule_spot.png",
                                .lit = "cz777_rule_spot2.png",
                                .first = {-9, -191},
                                .step = 30},
                       .previous = {.picture = "cz777_rule_arrow.png", .place = {-252, -258}},
                       .next = {.picture = "cz777_rule_arrow.png", .place = {266, -258}, .mirrored = true},
                       .close = {.picture = "cz777_btn_L.png",
                                 .place = {6, -255},
                                 .caption = "cz777_btn_L_word.png",
                                 .captionLift = 8},
                       .sound = "jjbx_btn_info"}) {}
};

}  // namespace SLOTONLINE_NS
