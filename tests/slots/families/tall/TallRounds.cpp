/*
 * Builds rule files and end-of-round checks for themes with tall symbols. TallRound ties a list of
 * steps to the check that EndsOnTallBoard makes. That check compares the coins on the bar, then
 * walks the grid and holds the symbol that the rules have for each cell against the picture and
 * the effect on screen.
 */
#include "tests/slots/families/tall/TallRounds.h"

#include "framework/FormatText.h"
#include "slots/families/tall/Slot_TallIcon.h"
#include "slots/families/tall/Slot_TallMainUILayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

std::string TallRules(int columns, int symbols, const std::string& more) {
    // Gives the value at least once, even for a count of 0, so columns and symbols have to be 3 or
    // more for the lists to come out right. With 5 columns a prize line reads 0,0,2,2,2.
    const auto times = [](int count, const std::string& value) {
        std::string list = value;
        while (--count > 0) list += "," + value;
        return list;
    };
    std::string rules = FormatText(
        "[MAIN]\nCOL_COUNT = %d\nROW_COUNT = 6\nITEM_COUNT = %d\nUSE_WILDS = 0,0,%s\nBASE_NUMS = %s\n"
        "LINE_MODE = 1\nSCATTER_MODE = 1\nSCATTER_ID = 0\nSCATTER_COLS = %s\n",
        columns, symbols, times(symbols - 2, "1"), times(symbols, "3"), times(columns, "1"));
    for (int symbol = 2; symbol <= 6; ++symbol)
        rules += FormatText("ITEM_PRIZES_%d = 0,0,%s\n", symbol, times(columns - 2, "2"));
    return rules + more;
}

static void NeedSymbol(ThemePlayer& player, int cell) {
    const auto& screen = player.Screen<Slot_TallMainUILayer>();
    auto& effects = static_cast<Slot_BaseEffectMain&>(*screen.m_pEffectMain.get());
    const auto need = [&](bool holds, const char* what) {
        player.Need(holds, FormatText("cell %d %s", cell, what));
    };
    const int symbol = ScreenState::Rule().getItemId(cell);
    Slot_TallIcon* picture = screen.IconAt(cell);
    const auto* effect = effects.Cells().At<SkeletonAnimation>(cell);
    // An empty cell may have neither picture nor effect, and there is nothing more to compare.
    if (symbol == kEmptyCell) return need(!picture && !effect, "is empty");
    need(picture && picture->getIconId() == symbol, "has its symbol on the reel");
    need(picture->getCellCount() == screen.Shown().At(cell)->height, "has its height");
    // An effect with art takes the place of the picture, which must then be hidden; one without
    // art leaves the picture on show.
    need(picture->isVisible() != (effect && HasArt(effect)), "is seen once");
    const Vec2 place = effects.convertToWorldSpaceAR(effects.PlaceOf(cell));
    const auto isInPlace = [&](const Node* node) {
        return node->convertToWorldSpaceAR({}).distance(place) < 1.5f;
    };
    need(isInPlace(picture->getChildren().front().get()), "has its picture in its place");
    need(!effect || (effects.Cells().SymbolAt(cell) == symbol && isInPlace(effect)),
         "has its own effect on it");
}

std::function<void(ThemePlayer&)> EndsOnTallBoard(int64_t won) {
    return [won](ThemePlayer& player) {
        const int64_t shown = player.Screen().m_pBottomUILayer->GetShowMoney();
        player.Need(shown == won, FormatText("the bar shows %d; it has %d", won, shown));
        for (int cell = 0; cell < ScreenState::Rule().getGridCount(); ++cell) NeedSymbol(player, cell);
    };
}

ThemeRound TallRound(const std::string& name, std::vector<ThemeStep> steps, int64_t won, bool resumes) {
    // With resumes set, the steps before the last keep their way back; without it all of them lose
    // it.
    for (ThemeStep& step : steps)
        if (!resumes || &step == &steps.back()) step.comeBack.clear();
    return {name, std::move(steps), EndsOnTallBoard(won)};
}

}  // namespace SLOTCOMMON_NS
