/*
 * Hands the shared theme classes what to load and show for Pearl, almost wholly as data passed to
 * their constructors. The loading screen lists its background, sheets and placed pictures, and
 * adds one more picture on entering, which it also scales and moves to the back. The root view
 * names its folder, texts, sheets, sounds and pictures, and a list of steps for the skeletons.
 */
#include "slots/themes/pearl/Pearl_GameView.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

Pearl_GameLoading::Pearl_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBg_pearl.jpg",
                         .sheets = {"slot_baseWordUi_pearl.plist", "slot_loadingUi_pearl.plist"},
                         .pictures = {{"pearl_logo.png", {25, 50}},
                                      {"pearl_loading_zcjb_word.png", {-425, -90}},
                                      {"pearl_loading_rt.png", {425, 80}},
                                      {"pearl_loading_zzl_word.png", {425, -125}}}}) {}

void Pearl_GameLoading::onEnter() {
    Slot_ThemeLoading::onEnter();
    Sprite* left = AddSlotPicture(Content(), "pearl_loading_lf.png", {-425, 90});
    left->setScale(1.2f);
    // Negative, so it is drawn behind its siblings of order 0 although it was added after the
    // base's work.
    left->setLocalZOrder(-1);
}

// There are fifteen steps: the first five and the last are empty, and the nine between name one
// skeleton each. An entry put in between shifts those after it.
Pearl_GameView::Pearl_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate,
                     {.folder = "pearl",
                      .searched = {"sound", "effect"},
                      .texts = "pearlWord.txt",
                      .sheets = {"slot_msgBox_pearl.plist", "slot_baseWordUi_pearl.plist"},
                      .sounds = {"pearl_loading"},
                      .ahead = {"pearl_freegame_xz_bg.jpg", "pearl_freegame_bg.jpg", "pearl_freegame_ui.png",
                                "pearl_freegame_free_num.png", "pearl_rule_ui.png"},
                      .steps = {{},
                                {},
                                {},
                                {},
                                {},
                                {{Pearl::kPearlSkeleton}},
                                {{ChoiceGame::kScatterSkeleton}},
                                {{"vorn_collectcoins_EFF_universal"}},
                                {{Pearl::kChoiceSkeleton}},
                                {{ChoiceGame::kResultSkeleton}},
                                {{ChoiceGame::kAddedSkeleton}},
                                {{Pearl::kWildSkeleton}},
                                {{Pearl::kMultipleSkeleton}},
                                {{ChoiceGame::kFrameSkeleton}},
                                {}}}) {}

}  // namespace SLOTCOMMON_NS
