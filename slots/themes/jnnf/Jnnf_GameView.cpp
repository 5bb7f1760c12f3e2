/*
 * Fills in the settings with which shared base classes build the theme's message box, loading
 * screen and root view. It is nearly all data: pictures, places and the resources to load. The
 * only behaviour of its own is in the loading screen's onEnter, which changes the drawing order.
 */
#include "slots/themes/jnnf/Jnnf_GameView.h"

namespace SLOTCOMMON_NS {

// Named settings must stand in the order in which their struct declares them, here and in the two
// constructors below. One that is left out keeps its default.
Jnnf_MsgBox::Jnnf_MsgBox()
    : Slot_ThemeMsgBox({.frame = "jnnf_frame_S.png",
                        .frameOverlap = 1,
                        .textSize = {470, 200},
                        .confirm = {"jnnf_btn_S_GN.png", "jnnf_btn_S_GN_confirm.png"},
                        .cancel = {"jnnf_btn_S_RD.png", "jnnf_btn_S_RD_cancel.png"},
                        .alwaysCancel = true,
                        .upright = true}) {}

// The coin's way is symmetrical: from -241 over 482 it ends at 241, so start and way must change
// together. The coin's name is a pattern that takes a number, unlike the other pictures.
Jnnf_GameLoading::Jnnf_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBG_cow.jpg",
                         .sheets = {"slot_loadingUI_cow.plist", "slot_loadingWord_cow.plist"},
                         .skeleton = "slot_bgEff_cow",
                         .animation = "loading",
                         .pictures = {{"jnnf_loading_left_word.png", {-180, -350}},
                                      {"jnnf_loading_right_word.png", {200, -350}}},
                         .barFrame = "jnnf_loading_p3.png",
                         .bar = "jnnf_loading_p2.png",
                         .barPlace = {-6, 100},
                         .coin = "jnnf_loading_gold%d.png",
                         .coinStart = -241,
                         .coinWay = 482,
                         .caption = "jnnf_loading_word3.png",
                         .captionPlace = {-40, -42},
                         .percentPlace = {57, -40},
                         .percentKerning = -3,
                         .barShift = {-3, 0},
                         .barCover = "jnnf_loading_p1.png"}) {}

// The animation lies in front of all.
void Jnnf_GameLoading::onEnter() {
    // The order is changed after the base class has entered, and only if there is a skeleton,
    // since Skeleton() can give null.
    Slot_ThemeLoading::onEnter();
    if (Skeleton()) Skeleton()->setLocalZOrder(1);
}

// The names must match those used where the resources are shown: "eff_spine_jnnf_jbp" is
// Jnnf::kPotSkeleton, "eff_spine_jnnf_JPchi" is the jackpot plate's, and the numbered icons are
// those that Jnnf_EffectMain::Style builds from symbol numbers. A renamed resource has to change
// in both places. A step holds one or two skeletons, except the one that holds only pictures: the
// sparks and the trail of the coins that fly from a scatter.
Jnnf_GameView::Jnnf_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          {.folder = "jnnf",
           .searched = {"music", "eff"},
           .texts = "cowWord.txt",
           .sheets = {"slot_tipUI_cow.plist"},
           .sounds = {"jnnf_game_loading"},
           .ahead = {"jnnf_jp_bg.jpg", "base_game_youwin_n1.png", "jnnf_free_integral_num.png",
                     "jnnf_free_icon_2_RD_num.png", "jnnf_free_icon_2_BU_num.png", "jnnf_youwin_number.png"},
           .steps = {{{"eff_spine_jnnf_icon_0"}},
                     {{"eff_spine_jnnf_icon_1", "eff_spine_jnnf_icon_2"}},
                     {{"eff_spine_jnnf_tk"}},
                     {{"eff_spine_jnnf_respinUI", "eff_spine_jnnf_allup"}},
                     {.pictures = {"eff_spine_jnnf_twjinbi_lizi.png", "jnnf_tuowei.png"}},
                     {{"eff_spine_jnnf_icon_low"}},
                     {{"eff_spine_jnnf_icon_3"}},
                     {{"eff_spine_jnnf_JPchi", "eff_spine_jnnf_jpjs"}},
                     {{"eff_spine_jnnf_icon_4", "eff_spine_jnnf_icon_5"}},
                     {{"eff_spine_jnnf_jbp", "eff_spine_jnnf_icon_6"}},
                     {{"eff_spine_jnnf_icon_7"}},
                     {{"eff_spine_jnnf_zccf"}},
                     {{"eff_spine_jnnf_icon_8", "eff_spine_jnnf_icon_9"}},
                     {{"eff_spine_jnnf_icon_10", "eff_spine_jnnf_twjinbi"}},
                     {{"eff_spine_jnnf_icon_11", "vorn_collectcoins_EFF_universal"}}}}) {}

}  // namespace SLOTCOMMON_NS
