/*
 * Names the pictures, sheets, skeletons and texts of the loading screen and the root view, and
 * hands them to their base classes, which do the work.
 */
#include "slots/themes/mahjong/Mahjong_GameView.h"

namespace SLOTCOMMON_NS {

// The pictures come in pairs: the wild at x of about -431 and the scatter at 431, each with its
// word picture about 158 lower.
Mahjong_GameLoading::Mahjong_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBG_mahjong1.jpg",
                         .sheets = {"slot_loadingUI_mahjong1.plist", "slot_baseWordUI_mahjong1.plist"},
                         .skeleton = "slot_loadingEff_mahjong1",
                         .animation = "loading",
                         .pictures = {{"mj1_loading_img_wild.png", {-430.98f, 51.3f}},
                                      {"mj1_loading_img_wild_word.png", {-439.03f, -107.07f}},
                                      {"mj1_loading_img_scatter.png", {431.33f, 50.75f}},
                                      {"mj1_loading_img_scatter_word.png", {434.5f, -107.07f}}}}) {}

// Several of these names also stand in MahjongLook and CardsOfMahjong, such as
// "eff_spine_mj1_symbol" and "eff_spine_mj1_cftc", so a renamed asset has to change in both
// places.
Mahjong_GameView::Mahjong_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate, {.folder = "mj",
                     .searched = {"sound"},
                     .texts = "mahjongWord.txt",
                     .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                     .ahead = {"solts_mj1_bg_red.jpg", "eff_spine_mj1_cftc", "eff_spine_mj1_js",
                               "eff_spine_mj1_xjsk", "slots_mj1_free_num.png", "slots_mj1_lv_num.png"},
                     .steps = {{{"vorn_collectcoins_EFF_universal"}, {"vorn_collectcoins_EFF_universal.png"}},
                               {{"eff_spine_mj1_nearwin"}},
                               {{"eff_spine_mj1_symbol"}}}}) {}

}  // namespace SLOTCOMMON_NS
