#include "slots/themes/thor/Thor_GameView.h"

#include "common/ComMethod.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

Thor_GameLoading::Thor_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBg_thor.jpg",
                         .sheets = {"slot_loadingUI_thor.plist", "Thor_base_word_ui.plist"},
                         .skeleton = "slot_symbol2Eff_thor",
                         .animation = "loading_loop",
                         .pictures = {{"thor_loding_1.png", {-430.98f, 51.3f}},
                                      {"thor_loding_2.png", {431.33f, 50.75f}}}}) {}

void Thor_GameLoading::onEnter() {
    constexpr int kLeftText = 5, kRightText = 4;
    constexpr struct {
        int text;
        float size, width, x;
    } kCaptions[] = {{kLeftText, 28, 314, -430.98f}, {kRightText, 26, 400, 430.98f}};
    Slot_ThemeLoading::onEnter();
    if (Skeleton()) PlayMotion(Skeleton(), {"loading_cx", "loading_loop"});
    for (const auto& [text, size, width, x] : kCaptions) {
        Label* caption = ComMethod::CreateThaiDefaultTTFLabel(Slot_BaseText::g_szGameText[text], size,
                                                              TextHAlignment::Center);
        caption->setWidth(width);
        caption->enableOutline({131, 51, 49, 255}, 2);
        caption->setTextColor({255, 251, 227, 255});
        caption->setPosition(x, -110);
        Content()->addChild(caption);
    }
}

Thor_GameView::Thor_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          {.folder = "thor",
           .searched = {"sound"},
           .texts = "thorWorld.txt",
           .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
           .ahead = {"thor_freegame_bj.jpg", "eff_spine_thor_tc", "eff_spine_thor_symbol3",
                     "Slot_thor_free_num.png", "eff_spine_thor_wild_cz_shu", "eff_spine_thor_zp"},
           .steps = {{{"vorn_collectcoins_EFF_universal"}, {"vorn_collectcoins_EFF_universal.png"}}}}) {}

}  // namespace SLOTCOMMON_NS
