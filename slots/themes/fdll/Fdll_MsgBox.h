// The message box of Fdll.
#pragma once

#include "slots/framework/shared/Slot_BaseMsgBox.h"

namespace SLOTCOMMON_NS {

// Gives the shared message box its look: one table of sizes, pictures and places goes to the base
// class, with the cancel button asked for in every case.
class Fdll_MsgBox : public Slot_ThemeMsgBox<Fdll_MsgBox> {
public:
    // The middle of the 576 wide panel is 288, where confirmPlace lies. With both buttons they
    // stand at 168 and 408, each 120 from the middle, so a width of 230 leaves a gap of 10.
    Fdll_MsgBox()
        : Slot_ThemeMsgBox({.panel = {576, 364},
                            .frame = "fdll_frame_S.png",
                            .frameOverlap = 1,
                            .textSize = {500, 200},
                            .textPlace = {287, 234},
                            .textColor = {255, 209, 150},
                            .fontSize = 32,
                            .systemFont = true,
                            .confirm = {"fdll_btn_S_GN.png", "fdll_btn_S_GN_confirm.png"},
                            .confirmPlace = {288, 95},
                            .cancel = {"fdll_btn_S_RD.png", "fdll_btn_S_RD_cancel.png"},
                            .confirmBesideCancel = {168, 95},
                            .cancelPlace = {408, 95},
                            .alwaysCancel = true,
                            .buttonSize = {230, 78},
                            .sheets = {"fdll_mes_box_ui.plist", "fdll_base_word_ui.plist"},
                            .upright = true}) {}
};

}  // namespace SLOTCOMMON_NS
