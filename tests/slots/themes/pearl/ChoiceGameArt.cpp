#include "tests/slots/themes/pearl/ChoiceGameArt.h"

#include <regex>

#include "framework/FormatText.h"

namespace SLOTCOMMON_NS {

namespace {

// "@" is the theme's prefix.
constexpr const char* kChoiceGameOutline = R"(
picture @freegame_xz_bg.jpg 1280x720 " " #1c2c4c
picture @rule_bg.png 1100x640 " " #2a1c44
picture @rule_word%d.png 1..3 900x420 "Rules, page %d" #3a2a5c
font @freegame_num.fnt 48 0123456789+*
font @js_num.fnt 72 0123456789,
sheet @rule_ui.plist
  @rule_title.png 300x50 "RULES" #2a1c44
  @rule_btn_jt.png 80x60 "<" #3c9a4e
  @rule_btn_back.png 260x64 "BACK TO GAME" #3c9a4e
sheet @freegame_ui.plist
  @freegame_xz_title.png 640x60 "CHOOSE YOUR FREE GAMES" #b04a20
  @freegame_spins.png 400x56 "MORE FREE GAMES" #b04a20
sheet @sprite_ui.plist
  @xttk_bg.png 600x162 " " #2a1c44
  @xttk_btn_bg.png 200x76 " " #3c9a4e
  @xttk_btn_bg_yes.png 90x30 "OK" #3c9a4e
)";

}  // namespace

ThemeArt ChoiceGameArt(const ChoiceGameStyle& game, const std::string& choiceSkeleton, int animations) {
    const std::string panel = R"(640x480 "" #5a2a78)";
    std::string outline = std::regex_replace(kChoiceGameOutline, std::regex("@"), game.prefix);
    outline += FormatText("  %s 160x492 \" \" #1c1430\n", game.reelBackground);
    outline += FormatText(
        "skeleton %s\n  slot zi1_1 1x1 \"\" #00000000 at 0,175\n  slot zi2 1x1 \"\" #00000000 at 0,150\n"
        "  slot zi3 1x1 \"\" #00000000 at 0,95\n  slot zi4 1x1 \"\" #00000000 at 0,55\n",
        choiceSkeleton);
    for (int i = 0; i < animations; ++i) outline += FormatText("  play number%d 3.0\n", i);
    return {.backgrounds = {game.Own("bg.jpg"), game.Own("freegame_bg.jpg")},
            .sheet = game.Own("sprite_ui.plist"),
            .symbols = game.Own("frame_icon_%d.png"),
            .width = 150,
            .height = 150,
            .winFrame = {.skeleton = ChoiceGame::kFrameSkeleton, .win = {.loop = 1}},
            .skeletons = {{.name = ChoiceGame::kResultSkeleton,
                           .plays = {{"appear", panel}, {"loop", panel}},
                           .title = "YOU HAVE WON",
                           .hasHint = true},
                          {ChoiceGame::kAddedSkeleton, {{"appear", panel}}}},
            .outline = outline};
}

}  // namespace SLOTCOMMON_NS
