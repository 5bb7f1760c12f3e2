/*
 * Sets up the root view and the loading screen, mostly by handing tables of resource names to
 * their base classes. Only the way out of the loading screen is written here as steps.
 */
#include "slots/themes/egypt/Egypt_GameView.h"

namespace SLOTCOMMON_NS {

// The names under ahead are the main screen's background in free games and the skeleton of the
// pop-ups, so a change there has to be made here too.
Egypt_GameView::Egypt_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate,
                     {.folder = "egypt",
                      .searched = {"ani", "bmusic"},
                      .texts = "lanterns47Word.txt",
                      .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                      .ahead = {"VK_slot_aj_freebg.jpg", "slot_popoup_Eff_aj"},
                      .steps = {{{"eff_spine_slot_Egypt_dt_icon", "vorn_collectcoins_EFF_universal"},
                                 {"vorn_collectcoins_EFF_universal.png"}},
                                {{"slot_freespinsEff_lanterns47"}},
                                {.skeletons = {"slot_symbol2_Eff_aj", "slot_symbol3_Eff_aj"}},
                                {.skeletons = {"slot_symbol4_Eff_aj", "slot_symbol5_Eff_aj"}},
                                {{"slot_symbollow_Eff_aj"}},
                                {{"slot_nearwin_Eff_aj"}},
                                {{"slot_symbol_b_Eff_aj"}},
                                {{"slot_jpdtEff_lanterns47"}}}}) {}

// The two pictures on each side share an x, 425 or -425, and stand 156 apart, from 34 down to
// -122.
Egypt_GameLoading::Egypt_GameLoading()
    : Slot_ThemeLoading({.background = "VK_slot_aj_lod.jpg",
                         .sheets = {"egypt_base_word_ui.plist", "egypt_loding_ui.plist"},
                         .pictures = {{"slot_aj_loading_nz.png", {0, 0}},
                                      {"slot_aj_loading_icon2.png", {425, 34}},
                                      {"slot_aj_loading_icon1.png", {-425, 34}},
                                      {"slot_aj_loading_wz2.png", {425, -122}},
                                      {"slot_aj_loading_wz1.png", {-425, -122}}}}) {}

void Egypt_GameLoading::Leave() {
    constexpr float kSeconds = 0.2f;
    FadeAway(Background(), 0);
    // The content's fade and the wait below share one constant, because leaving sooner would cut
    // the fade short.
    FadeAway(Content(), kSeconds);
    LeaveAfter(kSeconds);
}

}  // namespace SLOTCOMMON_NS
