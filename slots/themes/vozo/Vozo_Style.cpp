/*
 * Holds the five options and the one style that Vozo's reels, effects and windows share. The style
 * is built once, but the wild's picture and animation are functions that look at the current game
 * on each call. That lets the wild change with the option while the style stays constant.
 */
#include "slots/themes/vozo/Vozo_Style.h"

#include <algorithm>

#include "slots/themes/vozo/Vozo_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

// Values follow the member order of Vozo_Option. The number of free games must be unique, since it
// is the key for Of() and for the dragons. The first row also lends its fire to an unknown option.
constexpr Vozo_Option kVozoOptions[] = {
    {20, "vozo_frame_icon_1_5.png", 0, 13, 23, 7, 80},  {15, "vozo_frame_icon_1_4.png", 5, 21, 28, 11, 90},
    {10, "vozo_frame_icon_1_3.png", 3, 17, 25, 9, 100}, {8, "vozo_frame_icon_1_2.png", 1, 15, 24, 8, 90},
    {5, "vozo_frame_icon_1_1.png", 4, 19, 27, 10, 80},
};

// Null for the usual wild.
const Vozo_Option* OptionOfWild() {
    // Both another game type and an unlisted number of games give null.
    if (Vozo_GameLogic::m_gameInfo.iGameType != 1) return nullptr;
    return Vozo_Option::Of(Vozo_GameLogic::m_baseInfo.iFreeWon);
}

}  // namespace

std::span<const Vozo_Option> Vozo_Option::All() { return kVozoOptions; }

// A miss becomes null, so callers never hold a pointer past the table.
const Vozo_Option* Vozo_Option::Of(int freeGames) {
    const auto* option = std::ranges::find(kVozoOptions, freeGames, &Vozo_Option::freeGames);
    return option == std::end(kVozoOptions) ? nullptr : option;
}

const ChoiceGameStyle& VozoStyle() {
    static const ChoiceGameStyle style{
        .prefix = "vozo_",
        .reelWidth = Vozo::kCellWidth,
        .reelBackground = "vodo_frame_kuang_di.png",
        .effectColumnWidth = Vozo::kCellWidth,
        .symbols = {{.symbol = ChoiceGame::kScatter, .skeleton = ChoiceGame::kScatterSkeleton, .win = {0}},
                    {.symbol = kWildSymbol, .skeleton = Vozo::kWildSkeleton},
                    {.symbol = Vozo::kBonus, .skeleton = Vozo::kBonusSkeleton, .win = {0}}},
        .wildPicture = []() -> std::string {
            return OptionOfWild() ? OptionOfWild()->wildPicture : "vozo_frame_icon_1.png";
        },
        .wildWin = [] { return Motion{OptionOfWild() ? OptionOfWild()->wildWin : 2}; },
        .showsLinesWithoutWin = true};
    return style;
}

}  // namespace SLOTCOMMON_NS
