#include "slots/framework/entry/SlotThemes.h"

#include <map>
#include <utility>

#include "lobby/logic/VK_LogicLayer.h"

namespace SLOTCOMMON_NS {
namespace {

std::map<int, SlotTheme>& Themes() {
    static std::map<int, SlotTheme> themes;
    return themes;
}

}  // namespace

void SlotThemes::Add(int gameId, SlotTheme theme) { Themes()[gameId] = std::move(theme); }

const SlotTheme* SlotThemes::Find(int gameId) {
    const auto found = Themes().find(gameId);
    return found == Themes().end() || !found->second.create ? nullptr : &found->second;
}

std::vector<int> SlotThemes::Ids() {
    std::vector<int> ids;
    for (const auto& [id, theme] : Themes())
        if (theme.create) ids.push_back(id);
    return ids;
}

SlotScreen SlotThemes::ScreenFor(int gameId) {
    if (gameId == kSlotMahjong2 || gameId == kSlotThor) return SlotScreen::kUnchanged;
    return VK_LogicLayer::IfVerticalSlotGame(gameId) ? SlotScreen::kPortrait : SlotScreen::kLandscape;
}

}  // namespace SLOTCOMMON_NS
