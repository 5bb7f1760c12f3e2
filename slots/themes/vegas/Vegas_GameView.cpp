/*
 * Holds constructors alone: each fills a style table and hands it to its framework base, which
 * acts on it. The root view names the theme's folder, texts, sheets and pictures, the loading
 * screen its own art, and the message box its frame and buttons. The tables use designated
 * initializers, so their entries have to follow the order in which the style types declare them.
 */
#include "slots/themes/vegas/Vegas_GameView.h"

namespace SLOTCOMMON_NS {

// The cancel button and the cross share one picture and the same x, 587.5, and differ in height
// alone, 70 against 315. New art for both has to be named twice.
Vegas_MsgBox::Vegas_MsgBox()
    : Slot_ThemeMsgBox({.frame = "TS_sl_tc.png",
                        .frameIs = Slot_MsgBoxStyle::Frame::Whole,
                        .confirm = {"TS_sl_tc_an.png"},
                        .confirmPlace = {304, 20},
                        .cancel = {"TS_sl_tc_x.png"},
                        .cancelPlace = {587.5f, 70},
                        .cross = "TS_sl_tc_x.png",
                        .crossPlace = {587.5f, 315},
                        .sheets = {"Vegas_btn_ui.plist", "Vegas_word_ui.plist"}}) {}

// Two pictures stand 418 to the left and to the right, with a word under each at -108. The third
// is in the middle and has no word.
Vegas_GameLoading::Vegas_GameLoading()
    : Slot_ThemeLoading(
          {.background = "Vegas_loading_bg.jpg",
           .sheets = {"Vegas_loding_ui.plist", "slot_wordUI_lanterns47.plist", "Vegas_base_word_ui.plist"},
           .pictures = {{"Vegas_loading_01.png", {-418, 35}},
                        {"Vegas_word01.png", {-418, -108}},
                        {"Vegas_loading_02.png", {418, 37}},
                        {"Vegas_word02.png", {413, -108}},
                        {"Vegas_loading_03.png", {0, 57}}}}) {}

// Of the fifteen steps the first, second and fourteenth are empty. eff_spine_xk_slot_vn_tsk is
// also the title animation of the pop-ups, and they draw with the fonts named here, so a rename
// has to be made there too.
Vegas_GameView::Vegas_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "vegas",
                                .searched = {"sound", "word", "fnt"},
                                .texts = "vegas.txt",
                                .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                                .ahead = {"vegas_fgbg_d.jpg", "vegas_xg_bg_d.png", "Vegas_bonus_ui.png",
                                          "Vegas_fgenter_ui.png", "vegas_xg_font2_d.png",
                                          "vegas_fgenter_font_d.png", "vegas_fgenter_font1_d.png"},
                                .steps = {{},
                                          {},
                                          {{"eff_spine_vegas_lady", "vorn_collectcoins_EFF_universal"},
                                           {"vorn_collectcoins_EFF_universal.png"}},
                                          {{"eff_spine_xk_lobby_game_btn_slot"}},
                                          {{"eff_spine_xk_slot_vn_bonus_game"}},
                                          {{"eff_spine_xk_slot_icon_light"}},
                                          {{"eff_spine_vegas_wild_VK"}},
                                          {{"eff_spine_xk_slot_vn_tsk"}},
                                          {{"slot_winframeEff_lanterns47"}},
                                          {{"eff_spine_xk_slot_vn_jsgx"}},
                                          {{"slot_youwonEff_lanterns47"}},
                                          {{"slot_dragonEff_lanterns47"}},
                                          {{"eff_spine_slot_rivo_fw"}},
                                          {},
                                          {{"slot_jpdtEff_lanterns47"}}}}) {}

}  // namespace SLOTCOMMON_NS
