#include "slots/framework/shared/WinArt.h"

#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/view/Slot_ResLoader.h"

namespace SLOTCOMMON_NS::WinArt {

std::string ThemeFolder(int gameId) {
    constexpr std::pair<int, const char*> kThemes[] = {
        {kSlotVozo, "vozo"}, {kSlotCsfff, "csfff"}, {kSlotPanda, "panda"}, {kSlotJjbx, "jjbx"},
        {kSlotCfzy, "cfzy"}, {kSlotFdll, "fdll"},   {kSlotYnhs, "ynhs"},   {kSlotFmyc, "fmyc"}};
    for (const auto& [game, theme] : kThemes)
        if (game == gameId) return Slot_ResLoader::RootDirOf(Slot_ResLoader::kVersion, theme);
    return {};
}

void SearchThemeFolder(int gameId) {
    const std::string root = ThemeFolder(gameId);
    if (root.empty()) return;
    const auto search = [files = FileUtils::getInstance()](const std::string& path) {
        if (!std::ranges::count(files->getSearchPaths(), path)) files->addSearchPath(path);
    };
    search(root);
    if (gameId == kSlotFmyc) search(root + "eff/");
    search(root + (gameId == kSlotFmyc ? "music/" : "sound/"));
}

const FmycJackpot* FindFmycJackpot(int kind) {
    static const FmycJackpot kJackpots[] = {
        {4, "goldbao", "m", "mini", "mini"},
        {5, "goldbao", "m", "minor", "minor"},
        {6, "goldbao", "m", "major", "major"},
        {7, "goldluo", "m", "grand", "grand"},
        {14, "goldbao", "m", "mini_up", "mini"},
        {15, "goldbao", "m", "minor_up", "minor"},
        {16, "goldbao", "m", "major_up", "major"},
        {17, "goldluo", "doublegrand", "doublegrand", "doublegrand"},
    };
    const FmycJackpot* found = std::ranges::find(kJackpots, kind, &FmycJackpot::kind);
    return found == std::end(kJackpots) ? nullptr : found;
}

Sprite* CreateVozoWord(int kind, PZGameLayer* layer) {
    constexpr const char* kWords[] = {"vozo_js_jp_mini.png", "vozo_js_jp_minor.png", "vozo_js_jp_major.png",
                                      "vozo_js_jp_grand.png"};
    layer->AddPlist("vozo_word_ui.plist");
    return Sprite::createWithSpriteFrameName(kWords[kind - 4]);
}

}  // namespace SLOTCOMMON_NS::WinArt
