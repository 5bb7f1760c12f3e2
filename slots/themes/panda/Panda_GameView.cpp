/*
 * Dresses the theme's outer shell by handing tables of asset names and places to shared base
 * classes. The constructors have empty bodies, so how the view, the loading screen and the message
 * box behave is decided in those bases, and a change here is one of data. The tables overlap: a
 * sheet or skeleton named here is used again by the theme's other classes, so a renamed asset has
 * to be changed in each place.
 */
#include "slots/themes/panda/Panda_GameView.h"

namespace SLOTCOMMON_NS {

// The picture panda_ty_btn_VI.png is also the plate of the start button in the free games pop-up,
// so new art for it changes both.
Panda_MsgBox::Panda_MsgBox()
    : Slot_ThemeMsgBox({.frame = "panda_ty_bg_S.png",
                        .frameIs = Slot_MsgBoxStyle::Frame::Whole,
                        .systemFont = true,
                        .confirm = {"panda_ty_btn_GN.png", "panda_ty_btn_VI_qd.png"},
                        .cancel = {"panda_ty_btn_VI.png", "panda_ty_btn_qx.png"},
                        .alwaysCancel = true}) {}

// The two word pictures mirror each other, 435 to the left and to the right of the origin and 115
// below it.
Panda_GameLoading::Panda_GameLoading()
    : Slot_ThemeLoading({.background = "Panda_loading_bg.jpg",
                         .sheets = {"panda_base_word.plist"},
                         .pictures = {{"Panda_loading_scatterl_word.png", {-435, -115}},
                                      {"Panda_loading_bouns_word.png", {435, -115}}},
                         .barFrameSize = {632, 38},
                         .barShift = {0, 1}}) {}

// Each outer entry is one loading step: a list of skeletons, then, if needed, a list of pictures,
// as in the third step. The names have to match those used when the effects are built, such as
// eff_spine_slot_panda_youwon in the win pop-ups.
static std::vector<Slot_ThemeFiles::Step> PandaLoadingSteps() {
    return {{{"eff_spine_slot_panda_xmz", "eff_spine_slot_panda_panda", "eff_spine_slot_panda_door"}},
            {{"eff_spine_slot_panda_ji", "eff_spine_slot_panda_lianhua", "eff_spine_slot_panda_zhuzi",
              "eff_spine_slot_panda_tiger"}},
            {{"eff_spine_slot_panda_cj", "vorn_collectcoins_EFF_universal"},
             {"vorn_collectcoins_EFF_universal.png"}},
            {{"eff_spine_slot_panda_FreeSpins"}},
            {{"eff_spine_slot_panda_jackpot"}},
            {{"eff_spine_slot_panda_respinjm"}},
            {{"eff_spine_slot_panda_respingj"}},
            {{"eff_spine_slot_panda_tj"}},
            {{"slot_winframeEff_lanterns47"}},
            {{"slot_5OFAKINDEFF_lanterns47"}},
            {{"eff_spine_slot_panda_youwon"}},
            {{"eff_spine_slot_panda_respincshf"}},
            {{"eff_spine_slot_panda_zczp"}},
            {{"eff_spine_slot_shuzibao"}},
            {{"eff_spine_slot_panda_jp", "eff_spine_slot_defen", "eff_spine_slot_zuigao"}}};
}

// Several of the pictures listed ahead share their names with the .fnt number fonts of the coins
// and pop-ups.
Panda_GameView::Panda_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "panda",
                                .searched = {"sound"},
                                .texts = "panda.txt",
                                .sheets = {"panda_msg_box.plist", "panda_base_word.plist"},
                                .ahead = {"panda_rule_bg.png", "panda_bonusgame_word.png",
                                          "panda_js_num1.png", "panda_js_num2.png", "panda_freespins_num.png",
                                          "Panda_respin_num1.png", "Panda_respin_num2.png"},
                                .steps = PandaLoadingSteps()}) {}

}  // namespace SLOTCOMMON_NS
