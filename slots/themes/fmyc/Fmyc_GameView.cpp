/*
 * Describes the theme's looks and files as data for the framework's shared base classes: the
 * message box, the loading screen and the root view. The constructors do no work beyond handing a
 * style to the base. The view's style takes its loading steps from FmycLoadingSteps.
 */
#include "slots/themes/fmyc/Fmyc_GameView.h"

namespace SLOTCOMMON_NS {

// Each button is named by two pictures, and the text gets an area of 470 by 200.
Fmyc_MsgBox::Fmyc_MsgBox()
    : Slot_ThemeMsgBox({.frame = "fmyc_frame_S.png",
                        .frameIs = Slot_MsgBoxStyle::Frame::Whole,
                        .textSize = {470, 200},
                        .confirm = {"fmyc_btn_S_GN.png", "fmyc_btn_S_GN_confirm.png"},
                        .cancel = {"fmyc_btn_S_RD.png", "fmyc_btn_S_RD_cancel.png"},
                        .alwaysCancel = true}) {}

// The caption at x -57 and the percentage at x 47 share the height -53, so they read as one line;
// moving one means moving the other.
Fmyc_GameLoading::Fmyc_GameLoading()
    : Slot_ThemeLoading({.background = "vk_slot_fmyc_load_bg.jpg",
                         .sheets = {"vk_slot_fmyc_load_ui.plist", "vk_slot_fmyc_load_word.plist"},
                         .pictures = {{"fmyc_loading_left_word.png", {-430, -125}},
                                      {"fmyc_loading_right_word.png", {430, -125}}},
                         .caption = "fmyc_loading_word3.png",
                         .captionPlace = {-57, -53},
                         .percentPlace = {47, -53},
                         .percentKerning = -3}) {}

// Splits the files into steps. The names have to match those that the layers ask for, as with
// "eff_spine_fmyc_jbp" in Fmyc_FrameUILayer, or the early load doesn't serve them. The last step
// names an atlas, since both its skeletons draw from "eff_spine_fmyc_jp_gold", as they do in
// Fmyc_EffectBonusWin.
static std::vector<Slot_ThemeFiles::Step> FmycLoadingSteps() {
    return {
        {{"eff_spine_fmyc_icon_1_1", "eff_spine_fmyc_icon_1_2", "eff_spine_fmyc_icon_1_3",
          "eff_spine_fmyc_icon_1_4"},
         {"eff_spine_fmyc_icon_1.png"}},
        {{"eff_spine_fmyc_icon_1_1_kuang", "eff_spine_fmyc_icon_1_2_kuang", "eff_spine_fmyc_icon_1_3_kuang",
          "eff_spine_fmyc_icon_1_4_kuang", "eff_spine_fmyc_icon_jp"}},
        {{"vorn_collectcoins_EFF_universal", "eff_spine_fmyc_icon_spin"}},
        {{"eff_spine_fmyc_jbp", "eff_spine_fmyc_jp_down"}},
        {{"eff_spine_fmyc_ruchang_jz", "eff_spine_fmyc_jp_gold"}},
        {{"eff_spine_fmyc_icon_5", "eff_spine_fmyc_jp_up"},
         {"eff_spine_fmyc_jp_up2.png", "eff_spine_fmyc_jp_up3.png", "eff_spine_fmyc_jp_up4.png"}},
        {{"eff_spine_fmyc_icon_4", "eff_spine_fmyc_ruchang_up"}},
        {{"eff_spine_fmyc_icon_3", "eff_spine_fmyc_yazhu"}},
        {{"eff_spine_fmyc_icon_2", "eff_spine_fmyc_youwin"}},
        {{"eff_spine_fmyc_icon_6", "eff_spine_fmyc_xjb"}},
        {{"eff_spine_fmyc_icon_0_2"}},
        {{"eff_spine_fmyc_freespin"},
         {"eff_spine_fmyc_freespin2.png", "eff_spine_fmyc_freespin3.png", "eff_spine_fmyc_freespin4.png"}},
        {{"eff_spine_fmyc_bg"}},
        {{"eff_spine_fmyc_icon_12"}},
        {{"eff_spine_fmyc_icon_13", "eff_spine_fmyc_icon_14"}},
        {.skeletons = {"eff_spine_fmyc_jp_goldbao", "eff_spine_fmyc_jp_goldluo"},
         .atlas = "eff_spine_fmyc_jp_gold"}};
}

// The sheet "vk_slot_fmyc_load_word.plist" is also named by Fmyc_GameLoading and by the main
// screen's onCreate, so a new name has to go into all three places.
Fmyc_GameView::Fmyc_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "fmyc",
                                .searched = {"music", "eff"},
                                .texts = "fly_house.txt",
                                .sheets = {"vk_slot_fmyc_tips_ui.plist", "vk_slot_fmyc_load_word.plist"},
                                .sounds = {"fmyc_game_loading"},
                                .ahead = {"fmyc_jp_bg.jpg", "fmyc_result_num2.png", "base_game_youwin_n1.png",
                                          "eff_spine_jnnf_lxk", "fmyc_result_num.png"},
                                .steps = FmycLoadingSteps()}) {}

}  // namespace SLOTCOMMON_NS
