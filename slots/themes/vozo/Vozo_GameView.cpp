/*
 * Names the art and sound that Vozo's loading screen and root view need, and leaves all behaviour
 * to their bases. Both constructors fill in one description and pass it up, so a new picture or
 * skeleton is a change of data here. Designated initializers must keep the order in which the
 * description declares its members.
 */
#include "slots/themes/vozo/Vozo_GameView.h"

namespace SLOTCOMMON_NS {

// The two wings mirror each other at 400 left and right of the middle, and each caption lies 200
// below its wing, at -80 against 120.
Vozo_GameLoading::Vozo_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBg_duzava5.jpg",
                         .sheets = {"slot_baseWordUI_duzava5.plist"},
                         .pictures = {{"slot_logo_duzava5.png", {0, 30}},
                                      {"slot_loadingL_duzava5.png", {-400, 120}},
                                      {"vozo_loading_zcjb_word.png", {-400, -80}},
                                      {"slot_loadingR_duzava5.png", {400, 120}},
                                      {"vozo_loading_lvl_word.png", {400, -80}}}}) {}

// The first five steps are empty, and each of the ten after them names one skeleton. Nine of these
// names are the constants that the drawing code shares, so a renamed file is changed in one place.
Vozo_GameView::Vozo_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate,
                     {.folder = "vozo",
                      .searched = {"sound"},
                      .comesFirst = true,
                      .texts = "duzava5Word.txt",
                      .sheets = {"slot_msgBoxUI_duzava5.plist", "slot_baseWordUI_duzava5.plist"},
                      .sounds = {"vozo_loading"},
                      .ahead = {"vozo_freegame_xz_bg.jpg", "vozo_freegame_bg.jpg", "vozo_freegame_ui.png",
                                "vozo_js_num.png", "vozo_freegame_xz_hb_num.png", "vozo_freegame_num.png",
                                "vozo_rule_ui.png"},
                      .steps = {{},
                                {},
                                {},
                                {},
                                {},
                                {{"vorn_collectcoins_EFF_universal"}},
                                {{ChoiceGame::kScatterSkeleton}},
                                {{Vozo::kGlowSkeleton}},
                                {{Vozo::kChoiceSkeleton}},
                                {{ChoiceGame::kResultSkeleton}},
                                {{ChoiceGame::kAddedSkeleton}},
                                {{Vozo::kWildSkeleton}},
                                {{Vozo::kLotusSkeleton}},
                                {{ChoiceGame::kFrameSkeleton}},
                                {{Vozo::kBonusSkeleton}}}}) {}

}  // namespace SLOTCOMMON_NS
