// The loading screen of Fdll.
#pragma once

#include "slots/framework/view/Slot_ThemeLoading.h"

namespace SLOTCOMMON_NS {

// Sets up the loading screen from one table of pictures, sheets and places, which the constructor
// hands to the base class. On Leave the background goes at once and only the content fades;
// LeaveAfter gets the same 0.3 seconds, so the screen stays until the fade is over.
class Fdll_GameLoading : public Slot_ThemeLoading {
public:
    // The coin starts at -238 and has a way of 476, so it ends at 238, as far right of the middle
    // as it began left of it.
    Fdll_GameLoading()
        : Slot_ThemeLoading(
              {.background = "fdll_frame_loading_bg.jpg",
               .sheets = {"fdll_loading_ui.plist", "fdll_base_word_ui.plist", "slot_vertical_loading.plist"},
               .pictures = {{"fdll_loading_logo.png", {0, 230}},
                            {"fdll_loading_left_icon.png", {-188, -176}},
                            {"fdll_loading_left_word.png", {-188, -311}},
                            {"fdll_loading_right_icon.png", {188, -176}},
                            {"fdll_loading_right_word.png", {188, -336}}},
               .barFrame = "vodo_loading_jdt_bg.png",
               .bar = "vodo_loading_jdt.png",
               .barPlace = {0, Director::getInstance()->getWinSize().height / 2 - 550},
               .coinStart = -238,
               .coinWay = 476,
               .percentPlace = {60, -37},
               .barFrameSize = {500, 38},
               .percentKerning = -3,
               .downloadShare = 0.2f}) {}

    void Leave() override { CallBackFadeOutExit(); }
    void CallBackFadeOutExit() {
        constexpr float kSeconds = 0.3f;
        Background()->setVisible(false);
        Content()->runAction(FadeOut::create(kSeconds));
        LeaveAfter(kSeconds);
    }
};

}  // namespace SLOTCOMMON_NS
