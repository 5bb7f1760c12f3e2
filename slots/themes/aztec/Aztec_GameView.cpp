#include "slots/themes/aztec/Aztec_GameView.h"

namespace SLOTCOMMON_NS {

static float UprightHeight() {
    const Size window = Director::getInstance()->getWinSize();
    return std::max(window.width, window.height);
}

Aztec_GameLoading::Aztec_GameLoading()
    : Slot_ThemeLoading({.background = "lod_aztec_b.jpg",
                         .sheets = {"aztec_loading.plist", "word_aztec_u.plist", "bt_aztec_u.plist",
                                    "slot_wordUI_lanterns47.plist"},
                         .pictures = {{"aztk_loading_right_word.png", {155, -375}},
                                      {"aztk_loading_left_word.png", {-160, -375}}},
                         .barFrame = "lod_aztec_h3.png",
                         .bar = "lod_aztec_h.png",
                         .barPlace = {0, UprightHeight() / 2 - 569},
                         .coinStart = -259,
                         .coinWay = 508,
                         .captionPlace = {-40, -50},
                         .percentPlace = {49, -50},
                         .barFrameSize = {497, 40},
                         .percentKerning = -4,
                         .barShift = {0, -1},
                         .barCover = "lod_aztec_h1.png",
                         .barFrameInsets = {24, 24, 2, 2}}) {}

Aztec_GameView::Aztec_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "aztk",
                                .searched = {"ani", "music"},
                                .comesFirst = true,
                                .texts = "lanterns47Word.txt",
                                .sheets = {"aztec_loading.plist"},
                                .ahead = {"aztk_free_sky.jpg", "aztk_youwin_bj.jpg",
                                          "eff_spine_aztec_scatter_x", "aztc_cs_num.png", "aztc_fs_num.png",
                                          "aztc_Free_bl_num.png", "aztc_free_num.png"},
                                .steps = {{{"eff_spine_aztec_cj", "vorn_collectcoins_EFF_universal"}},
                                          {{"eff_spine_aztec_tw"}},
                                          {{"eff_spine_aztec_beishu"}},
                                          {{"eff_spine_aztec_fg"}},
                                          {{"eff_spine_aztec_sxjb"}},
                                          {{"eff_spine_aztec_scatter"}},
                                          {{"eff_spine_aztec_wild"}},
                                          {{"eff_spine_aztec_renwu"}},
                                          {{"eff_spine_aztec_Nearwin"}},
                                          {{"eff_spine_aztec_fg_again"}},
                                          {{"eff_spine_aztec_youwin"}, {"eff_spine_aztec_youwin2.png"}},
                                          {{"eff_spine_aztec_symbol"}},
                                          {{"eff_spine_aztec_fire"}},
                                          {{"eff_spine_aztec_bigwin"}, {"eff_spine_aztec_bigwin2.png"}},
                                          {{"eff_spine_aztec_yanwu"}}}}) {}

}  // namespace SLOTCOMMON_NS
