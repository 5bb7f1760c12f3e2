/*
 * Names the assets of the theme and hands them to the shared loading screen and root view, which
 * do the work. The loading screen adds a little of its own on entering: an opening motion and two
 * captions beneath the side pictures.
 */
#include "slots/themes/luckyneko/LuckyNeko_GameView.h"

#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

// Pictures and captions share this distance from the middle, so each caption stays under its
// picture.
static constexpr float kSidePictures = 459.36f;

LuckyNeko_GameLoading::LuckyNeko_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBG_neko.jpg",
                         .sheets = {"slot_loadingUI_neko.plist"},
                         .skeleton = "slot_loadingEff_neko",
                         .animation = "loop",
                         .pictures = {{"luckyneko_loading_icon.png", {-kSidePictures, 0}},
                                      {"luckyneko_loading_icon2.png", {kSidePictures, 0}}}}) {}

void LuckyNeko_GameLoading::onEnter() {
    // Indexes into g_szGameText. They must be changed along with the order of the texts there.
    constexpr int kLeftText = 12, kRightText = 11;
    constexpr std::pair<int, Vec2> kCaptions[] = {{kLeftText, {-kSidePictures, -185.71f}},
                                                  {kRightText, {kSidePictures, -185}}};
    Slot_ThemeLoading::onEnter();
    // Plays "cx" once before the loop that the constructor names. Without a skeleton the captions
    // are still added.
    if (Skeleton()) PlayMotion(Skeleton(), {"cx", "loop"});
    for (const auto& [text, place] : kCaptions) {
        // A width of 314 with a height of 0 wraps long texts and lets the label grow as tall as it
        // needs.
        Label* caption = Label::createWithTTF(Slot_BaseText::g_szGameText[text], "KanitMedium.ttf", 26,
                                              {314, 0}, TextHAlignment::Center);
        caption->setTextColor({255, 251, 227, 255});
        caption->enableOutline({131, 51, 49, 255}, 2);
        caption->setPosition(place);
        Content()->addChild(caption);
    }
}

// Several of these names appear again where the assets are used: "eff_spine_luckyneko_x2" in the
// flights, "eff_spine_luckyneko_cffg" and "eff_spine_luckyneko_js" in the pop-ups. A renamed asset
// has to be changed in both places. The later steps take the symbols in pairs, 2 and 3 up to 6 and
// 7.
LuckyNeko_GameView::LuckyNeko_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          {.folder = "neko",
           .searched = {"sound"},
           .texts = "nekoWord.txt",
           .sheets = {"slot_wordUI_lanterns47.plist", "msg_box_base_game_u.plist", "LuckyNeko_loading.plist"},
           .ahead = {"luckyneko_freegame_bg.jpg", "luckynoke_jrfg_bg1.jpg", "luckynoke_js_bg1.jpg",
                     "eff_spine_luckyneko_cffg", "eff_spine_luckyneko_js", "eff_spine_luckyneko_kuang",
                     "Luckyneko_js_font.png", "eff_spine_luckyneko_x2"},
           .steps = {{{"eff_spine_luckyneko_symbol_1", "eff_spine_luckyneko_symbol_0",
                       "vorn_collectcoins_EFF_universal"}},
                     {{"eff_spine_luckyneko_bigwin"}, {"eff_spine_luckyneko_bigwin2.png"}},
                     {{"eff_spine_luckyneko_1x5kuang"}},
                     {{"eff_spine_luckyneko_symbol_2", "eff_spine_luckyneko_symbol_3"}},
                     {{"eff_spine_luckyneko_symbol_4", "eff_spine_luckyneko_symbol_5"}},
                     {{"eff_spine_luckyneko_symbol_6", "eff_spine_luckyneko_symbol_7"}}}}) {}

}  // namespace SLOTCOMMON_NS
