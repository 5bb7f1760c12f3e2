#include "tests/slots/themes/ThemeArt.h"

#include <map>

#include "framework/FormatText.h"
#include "tests/kit/Art.h"
#include "tests/slots/effects/EffectArt.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kColors[] = {"3a2a5c", "5c2a34", "24483c", "263e66", "5c4826"};

constexpr const char* kMessageBox = R"(picture base_game_tc_bg.png 304x302 " " #1b2440
sheet msg_box_base_game_u.plist
  rivo_btn_S_GN.png 200x76 " " #3c9a4e
  rivo_btn_S_RD.png 200x76 " " #b03a3a
sheet slot_wordUI_lanterns47.plist
  rivo_btn_S_GN_qd.png 90x30 "OK" #3c9a4e
  rivo_btn_S_RD_qx.png 110x30 "CANCEL" #b03a3a
)";

void WriteCaptioned(const TempFolder& shipped, const CaptionedSkeleton& skeleton) {
    std::string atlas, animations, slots = R"({"name": "face"})";
    std::map<std::string, std::string> regions = {{"", ""}};  // by caption
    for (const auto& [name, caption] : skeleton.animations) {
        const auto [drawn, isNew] =
            regions.emplace(caption, FormatText("%s_%d", skeleton.name, regions.size()));
        const std::string& region = drawn->second;
        animations +=
            FormatText(R"(%s{"name": "%s", "duration": 0.5, "slots": {"face": {"attachment": [[0, "%s"]]}}})",
                       animations.empty() ? "" : ",", name, region);
        if (!isNew) continue;
        WriteArt(shipped, FormatText("picture %s.png %dx%d \"%s\"\n", region, skeleton.width, skeleton.height,
                                     caption));
        atlas += FormatText("%s.png\n0 0 %d %d %s\n\n", region, skeleton.width, skeleton.height, region);
    }
    for (const std::string& slot : skeleton.slots) slots += FormatText(R"(, {"name": "%s"})", slot);
    shipped.Write(skeleton.name + ".atlas", atlas);
    shipped.Write(skeleton.name + ".json",
                  FormatText(R"({"slots": [%s], "animations": [%s]})", slots, animations));
}

}  // namespace

void WriteThemeArt(const TempFolder& shipped, const ThemeArt& art, bool isUpright) {
    std::string outline;
    for (size_t i = 0; i < art.backgrounds.size(); ++i)
        outline += FormatText("picture %s %s \" \" #%s\n", art.backgrounds[i],
                              isUpright ? "720x1280" : "1280x720", kColors[i % std::size(kColors)]);
    for (const std::string& font : art.fonts) outline += "font " + font + " 36 0123456789,./+xXKMB%\n";
    outline += kMessageBox;
    if (!art.sheet.empty()) outline += "sheet " + art.sheet + "\n";
    for (int id = 0; id < std::ssize(art.captions); ++id) {
        if (art.captions[id].empty()) continue;
        outline += FormatText("  %s %dx%d \"%s\"\n", FormatText(art.symbols, id), art.width, art.height,
                              art.captions[id]);
    }
    WriteEffectArt(shipped);
    WritePopUpArt(shipped, art.popUps, art.popUpTitles, isUpright);
    WriteWinFrameArt(shipped, art.winFrame, art.width + 12, art.height + 12);
    for (const SymbolLook& look : art.symbolLooks)
        if (look.skin.empty())
            WriteSymbolArt(shipped, look, art.captions.at(look.symbol), art.width, art.height);
    for (const SkeletonArt& skeleton : art.skeletons) WriteSkeletonArt(shipped, skeleton);
    WriteArt(shipped, outline);
    WriteArt(shipped, art.outline);
    for (const CaptionedSkeleton& skeleton : art.captioned) WriteCaptioned(shipped, skeleton);
}

}  // namespace SLOTCOMMON_NS
