#include "slots/themes/jjbx/Jjbx_GameView.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kScenes = "eff_spine_jjbx_cj";  // the atlas that they share

Jjbx_MsgBox::Jjbx_MsgBox()
    : Slot_ThemeMsgBox({.frame = "slot_frameS_jjbx.png",
                        .confirm = {"jjbx_btn_S_green.png", "jjbx_btn_S_green_word.png"},
                        .cancel = {"jjbx_btn_S_violet.png", "jjbx_btn_S_violet_word.png"},
                        .alwaysCancel = true}) {}

Jjbx_GameLoading::Jjbx_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBG_jjbx.jpg",
                         .sheets = {"slot_loadingUI_jjbx.plist", "slot_baseWord_jjbx.plist"},
                         .pictures = {{"jjbx_loading_scatterl_word.png", {-434, -110}},
                                      {"jjbx_loading_fu_word.png", {428, -110}}},
                         .barFrame = "jjbx_loading_p3.png",
                         .bar = "jjbx_loading_p2.png",
                         .barPlace = {-6, 100},
                         .coin = "jjbx_loading_gold%d.png",
                         .coinStart = -241,
                         .coinWay = 482,
                         .caption = "jjbx_loading_zi.png",
                         .captionPlace = {-40, -42},
                         .percentPlace = {57, -40},
                         .barShift = {-3, 0},
                         .barCover = "jjbx_loading_p1.png"}) {}

Jjbx_GameView::Jjbx_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate, {.folder = "jjbx",
                     .searched = {"sound"},
                     .texts = "jjbxWord.txt",
                     .sheets = {"slot_baseWord_jjbx.plist", "slot_btnUI_jjbx.plist"},
                     .sounds = {"jjbx_game_loading"},
                     .ahead = {"jjbx_bg_2.jpg", "jjbx_bg_free_di.jpg", "jjbx_bg_jp.jpg",
                               "jjbx_youwin_number.png", "jjbx_youwin_number2.png", "base_game_youwin_n1.png",
                               "jjbx_icon_scatter_num.png", "jjbx_icon_scatter_num2.png"},
                     .steps = {{.skeletons = {"eff_spine_jjbx_jpyx_cj"}, .atlas = kScenes},
                               {.skeletons = {"eff_spine_jjbx_mfyx_cj"}, .atlas = kScenes},
                               {{"eff_spine_jjbx_bbg_js"}},
                               {{"eff_spine_jjbx_jbjl"}},
                               {{"eff_spine_jjbx_jackpot"}},
                               {{"eff_spine_jjbx_jbwj"}},
                               {{"eff_spine_jjbx_spin", "slot_winframeEff_lanterns47"}},
                               {{"eff_spine_jjbx_bbg_bao"}},
                               {{"eff_spine_jjbx_bbg_fu"}},
                               {{"slot_5OFAKINDEFF_lanterns47"}},
                               {{"eff_spine_jjbx_xzjm"}},
                               {{"eff_spine_jjbx_dt_icon"}},
                               {.skeletons = {"eff_spine_jjbx_zyx_cj"}, .atlas = kScenes},
                               {{"vorn_collectcoins_EFF_universal"}},
                               {{"eff_spine_jjbx_dtyz"}}}}) {}

}  // namespace SLOTCOMMON_NS
