/*
 * Names the files that Mahjong2's loading screen and root view hand to their base classes, and
 * writes two captions on the loading screen. The names are plain strings that other files of the
 * theme repeat, such as the skeletons in Mahjong2's style, so a renamed file has to be changed in
 * each place.
 */
#include "slots/themes/mahjong2/Mahjong2_GameView.h"

#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

Mahjong2_GameLoading::Mahjong2_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBG_mahjong2.jpg",
                         .sheets = {"slot_loadingUI_mahjong2.plist"},
                         .skeleton = "slot_loadingEff_mahjong2",
                         .animation = "loading",
                         .pictures = {{"slot_mj2_loding_h.png", {-430.98f, 51.3f}},
                                      {"slot_mj2_loding_hz.png", {431.33f, 50.75f}}}}) {}

// Each caption shares the x of one of the pictures given to the constructor, so a picture and its
// text have to be moved together.
void Mahjong2_GameLoading::onEnter() {
    constexpr int kLeftText = 4, kRightText = 5;
    Slot_ThemeLoading::onEnter();
    for (const auto& [text, x] : {std::pair(kLeftText, -430.98f), {kRightText, 431.33f}}) {
        Label* caption = Label::createWithTTF(Slot_BaseText::g_szGameText[text], "KanitMedium.ttf", 26);
        // The fixed width makes long texts wrap, and gives the centring a box to work in.
        caption->setWidth(314);
        caption->setHorizontalAlignment(TextHAlignment::Center);
        caption->setTextColor({255, 251, 227, 255});
        caption->enableOutline({131, 51, 49, 255}, 2);
        caption->setPosition(x, -110);
        Content()->addChild(caption);
    }
}

// Among the files named ahead are the red background of free games and the digits of their
// counter.
Mahjong2_GameView::Mahjong2_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate, {.folder = "mj2",
                     .searched = {"sound"},
                     .texts = "mahjong2Word.txt",
                     .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                     .ahead = {"solts_mj2_bg_red.jpg", "eff_spine_mj2_cftc", "eff_spine_mj2_js",
                               "eff_spine_mj2_xjsk", "Slot_mj2_free_num.png"},
                     .steps = {{{"vorn_collectcoins_EFF_universal"}, {"vorn_collectcoins_EFF_universal.png"}},
                               {{"eff_spine_mj2_nearwin"}},
                               {{"eff_spine_mj2_symbol"}}}}) {}

}  // namespace SLOTCOMMON_NS
