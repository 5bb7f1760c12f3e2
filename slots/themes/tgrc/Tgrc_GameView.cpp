#include "slots/themes/tgrc/Tgrc_GameView.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kLoadingLogo = "pBJIcon";

Tgrc_GameLoading::Tgrc_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBG_gummy.jpg",
                         .sheets = {"slot_loadingUI_gummy.plist", "slot_baseWordUI_gummy.plist"},
                         .pictures = {{"tgrc_loading_icon_l.png", {400, 14}},
                                      {"tgrc_loading_icon_r.png", {-400, 14}},
                                      {"tgrc_loading_word_L.png", {400, -186}},
                                      {"tgrc_loading_word_R.png", {-400, -186}}}}) {}

void Tgrc_GameLoading::onEnter() {
    Slot_ThemeLoading::onEnter();
    Content()->addChild(CreateSlotPicture("tgrc_loading_logo.png"), -1, kLoadingLogo);
}

void Tgrc_GameLoading::Leave() {
    Background()->setVisible(false);
    Content()->removeChildByName(kLoadingLogo);
    SetProgressVisible(false);
    FadeAway(this, 0.1f);
}

Tgrc_GameView::Tgrc_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "tgrc",
                                .searched = {"sound"},
                                .texts = "gummyWord.txt",
                                .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                                .ahead = {"tgrc_free_bg.jpg", "eff_spine_XK_tgrc_cf", "eff_spine_XK_tgrc_js",
                                          "tgrc_symbol_1num.png", "eff_spine_XK_tgrc_symbol_fenshu",
                                          "tgrc_free_result_csnum.png"},
                                .steps = {{{"vorn_collectcoins_EFF_universal"}},
                                          {{"eff_spine_XK_tgrc_symbol_0", "eff_spine_XK_tgrc_symbol_1"}},
                                          {{"eff_spine_XK_tgrc_symbol_2", "eff_spine_XK_tgrc_symbol_xc"}},
                                          {{"eff_spine_XK_tgrc_symbol_3", "eff_spine_XK_tgrc_symbol_7"}},
                                          {{"eff_spine_XK_tgrc_symbol_4"}},
                                          {{"eff_spine_XK_tgrc_symbol_8"}},
                                          {{"eff_spine_XK_tgrc_symbol_5", "eff_spine_XK_tgrc_symbol_6"}},
                                          {{"eff_spine_XK_tgrc_symbol_9"}},
                                          {{"eff_spine_XK_tgrc_symbol_10"}},
                                          {{"eff_spine_XK_tgrc_symbol_zjk"}}}}) {}

}  // namespace SLOTCOMMON_NS
