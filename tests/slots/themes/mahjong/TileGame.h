// The room and the art that the cases of both games of mahjong tiles share.
#pragma once

#include "tests/slots/themes/CascadeRounds.h"

namespace SLOTCOMMON_NS {

// The top row is out of play, and with six rows so is the lowest one of the outer reels.
std::string TileRules(int rows);
// Those of all cascades, without a highest win.
std::vector<ThemeRound> TileRounds(int rows, std::string (*result)(const CascadeState&),
                                   std::string (*greeting)(const CascadeState&));

template <class GameInfo>
std::string TileResult(const CascadeState& state) {
    GameInfo result{.iResultType = state.gameType,
                    .iFreeTotal = state.freeTotal,
                    .iFreeLeft = state.freeLeft,
                    .llFreeWin = state.freeWin,
                    .iCascadeIndex = state.index,
                    .llStepWin = state.win,
                    .llTotalWin = state.spinWin};
    std::ranges::copy(state.grid, result.iCells);
    return RoomMessage(kSlotGameInfo, result);
}

template <class BaseInfo>
std::string TileGreeting(BaseInfo base, const CascadeState& state) {
    base.stBase = state.Bets();
    base.iCascadeIndex = state.index;
    base.llStepWin = state.win;
    base.llTotalWin = state.spinWin;
    std::ranges::copy(state.grid, base.iCells);
    return Greeting(base);
}

// Tiles, multipliers, the counter and the skeletons of game 1 or 2. Its outline ends inside the sheet.
ThemeArt TileArt(int game, const std::string& sheet, int width, int height,
                 const std::string& plainMultipliers);
// Lines of a scene: the tips on their panel; and the pages of the rules.
std::string TileTips(int game);
std::string TilePages(int pages, int lastSymbol, const Vec2& place);

}  // namespace SLOTCOMMON_NS
