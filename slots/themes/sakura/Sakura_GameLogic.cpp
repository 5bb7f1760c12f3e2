/*
 * Translates the room's messages into the forms the shared tall-slot logic works with. The raw
 * grid in a message has its symbols and heights limited first and is then read into a board. Base
 * info can also be recast as a notice, and the doors' total multiplier enters only when a result
 * is made.
 */
#include "slots/themes/sakura/Sakura_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

static constexpr TallBoardShape kSakuraShape = {.columns = Sakura::kColumns,
                                                .rows = Sakura::kRows,
                                                .leastSymbols = 1,
                                                .mostInFirstColumn = Sakura::kDoors};

Sakura_GameLogic::Sakura_GameLogic() : Slot_TallLogic("sakura_game_config.conf", kSakuraShape) {
    m_iTotalMul = 0;
}

SlotResult Sakura_GameLogic::ResultOf(const Sakura_GameInfoNotice& info) {
    // A negative win counts as 0 and a total multiplier of 0 counts as 1, so a win of 500 stays
    // 500 before any door has paid and becomes 3000 with a total of 6.
    const int64_t win =
        SlotProduct<int64_t>(std::max(int64_t{info.lSpinTotalWin}, int64_t{0}), std::max(m_iTotalMul, 1));
    return {info.iFreeGame,
            info.iFreeGameTimes,
            info.iFreeGameLeft,
            info.lFreeGameWin,
            info.fAddExp,
            m_NowGameInfo.Codes(),
            win};
}

// Fields not named here, such as lFreeGameWin, fAddExp and iDoorMul, are zero in the result.
Sakura_GameInfoNotice Sakura_GameLogic::LastStepOf(const Sakura_BaseInfo& info) {
    return {.iFreeGame = info.stBase.iGameType,
            .iFreeGameTimes = info.stBase.iFreeTotal,
            .iFreeGameLeft = info.stBase.iFreeLeft,
            .show = info.show,
            .iEliminate = info.iEliminate,
            .lRoundWin = info.lRoundWin,
            .lSpinTotalWin = info.lSpinTotalWin};
}

// The single cells show one row, whatever they are told.
std::optional<TallBoard> Sakura_GameLogic::BoardOf(const Sakura_ShowInfo& show) {
    std::vector<int> codes;
    for (int cell = 0; cell < Sakura::kCells; ++cell) {
        const int symbol = show.iIconRestult[cell];
        const int height = cell < Sakura::kRows ? 1 : std::clamp(show.iIconHigh[cell], 1, TallCode::kTallest);
        // A negative symbol becomes an empty cell, while one above the highest is lowered to it.
        codes.push_back(symbol < 0 ? kEmptyCell
                                   : TallCode::Of(std::min(symbol, TallCode::kHighestSymbol), height));
    }
    return TallBoard::Read(kSakuraShape, show.iRollerNum, codes, show.iIconHigh);
}

// A player who has left nothing unfinished may have no board at all.
bool Sakura_GameLogic::AcceptsBaseInfo(const Sakura_BaseInfo& info) {
    // Empty means that all five column counts are 0. With an lRoundWin of 1 or more, even an empty
    // board has to pass the shared check.
    const bool isEmpty = std::ranges::count(info.show.iRollerNum, 0) == Sakura::kColumns;
    return (isEmpty && info.lRoundWin < 1) || Slot_TallLogic::AcceptsBaseInfo(info);
}

}  // namespace SLOTCOMMON_NS
