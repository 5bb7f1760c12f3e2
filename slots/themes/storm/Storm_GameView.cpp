#include "slots/themes/storm/Storm_GameView.h"

#include "common/ComMethod.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

Storm_GameLoading::Storm_GameLoading()
    : Slot_ThemeLoading(
          {.background = "storm_bg.jpg",
           .sheets = {"storm_loding_ui.plist"},
           .skeleton = "slot_warning_Eff_Riro",
           .animation = "loading",
           .pictures = {{"storm_loading_icon2.png", {-452, 57}}, {"storm_loading_icon1.png", {452, 57}}}}) {}

void Storm_GameLoading::onEnter() {
    constexpr int kLeftText = 11, kRightText = 12;
    constexpr struct {
        int text;
        float x, width;
    } kCaptions[] = {{kLeftText, -452, 440}, {kRightText, 452, 350}};
    Slot_ThemeLoading::onEnter();
    for (const auto& [text, x, width] : kCaptions) {
        Label* caption = ComMethod::CreateLocalDefaultTTFLabel(Slot_BaseText::g_szGameText[text], 26, 1);
        caption->setDimensions(width, 175);
        caption->setHorizontalAlignment(TextHAlignment::Center);
        caption->enableOutline({108, 54, 21, 255}, 2);
        caption->setTextColor({255, 251, 227, 255});
        caption->setPosition(x, -190);
        Content()->addChild(caption);
    }
}

void Storm_GameLoading::Leave() {
    if (Skeleton()) PlayMotion(Skeleton(), {"transition"});
    SetProgressVisible(false);
    FadeAway(Content(), 0.5f);
    RemoveAfter(Background(), 0.9f);
    LeaveAfter(1.33f);
}

Storm_GameView::Storm_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          {.folder = "storm",
           .searched = {"music", "ani", "load"},
           .texts = "storm.txt",
           .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
           .ahead = {"storm_fgbg.jpg", "eff_spine_XK_slot_Riro_pop", "eff_spine_XK_slot_Riro_pop_jp"},
           .steps = {{{"vorn_collectcoins_EFF_universal"}}, {{"eff_spine_XK_slot_Riro_nearwin"}}}}) {}

}  // namespace SLOTCOMMON_NS
