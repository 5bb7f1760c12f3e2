#include "slots/framework/entry/SlotThemes.h"

#include <map>
#include <utility>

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
    return found == Themes().end() ? nullptr : &found->second;
}

}  // namespace SLOTCOMMON_NS
