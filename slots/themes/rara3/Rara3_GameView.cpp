/*
 * Tells the shared theme view and loading screen which files Rara3 needs, and plays the end of the
 * loading screen. The constructors just pass lists on to their base classes; Leave is the one
 * method with steps of its own.
 */
#include "slots/themes/rara3/Rara3_GameView.h"

namespace SLOTCOMMON_NS {

using namespace Rara3;

// Picture and Skeleton put the theme's prefix before a name, so "cj" becomes
// "eff_spine_slot_ab_zezo_cj". Files without that prefix are written in full, as the last step
// does.
Rara3_GameView::Rara3_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate,
                     {.folder = "rara3",
                      .searched = {"music", "eff"},
                      .texts = "rara3.txt",
                      .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                      .sounds = {},
                      .ahead = {Picture("freegame_bg.jpg"), Picture("hcgame_bg1.jpg"), "AB_jb_num.png"},
                      .steps = {{{Skeleton("cj")}},
                                {{Skeleton("nearwin"), Skeleton("jpchi")}},
                                {{Skeleton("ren")}},
                                {{Skeleton("btn")}},
                                {{Skeleton("bonus_spin")}},
                                {{Skeleton("superjackpot")}},
                                {{Skeleton("symbol_0")}},
                                {{Skeleton("symbol_1"), Skeleton("symbol_1roll")}},
                                {{Skeleton("symbol_2"), Skeleton("symbol_jb")}},
                                {{Skeleton("tc_bonus"), Skeleton("tc_cf_freegame")}},
                                {{Skeleton("tc_js_freegame")}},
                                {{Skeleton("hrk")}},
                                {{Skeleton("tc_zccf_freegame"), Skeleton("waring")}},
                                {{Skeleton("xjsk"), Skeleton("zc_btof")}},
                                {{"vorn_collectcoins_EFF_universal"}, {"rara3_rule_ui.png"}}}}) {}

// The skeleton's name is written in full because in this class Skeleton() is the member that
// returns the animation, and it hides the function that adds the prefix.
Rara3_GameLoading::Rara3_GameLoading()
    : Slot_ThemeLoading({.background = "slot_ab_zezo_loading_bg.jpg",
                         .sheets = {"rara3_loading_ui.plist"},
                         .skeleton = "eff_spine_slot_ab_zezo_loading",
                         .animation = "idle",
                         .skeletonDepth = Look::kBehindBar,
                         .pictures = {{"slot_ab_zezo_loading_scatter.png", {-434, 57}},
                                      {"slot_ab_zezo_loading_scatter_wz.png", {-428, -91}},
                                      {"slot_ab_zezo_loading_hc.png", {424, 60}},
                                      {"slot_ab_zezo_loading_wz.png", {430, -86}}}}) {}

void Rara3_GameLoading::Leave() {
    FadeAway(Background(), 0.2f);
    FadeAway(Content(), 0.2f);
    // Without a skeleton there are still the fades and the wait.
    if (Skeleton()) PlayMotion(Skeleton(), {"zc"});
    // The time counts from this call, not from the end of the fades, so about 2.3 seconds remain
    // for the animation after they are over.
    LeaveAfter(2.5f);
}

}  // namespace SLOTCOMMON_NS
