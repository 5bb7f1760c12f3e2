/*
 * Works out what the collected symbols win in a free spin, from the icons, the prize table and the
 * bet. EvaluateResult keeps the list in m_pFreeLineInfo, where the screen reads it.
 */
#include "slots/themes/egypt/Egypt_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

// Bought free games begin like resumed ones, with the symbols of the base record.
void Egypt_GameLogic::TakeGameInfo() { s_baseInfo.iCollected = s_gameInfo.iCollected; }

void Egypt_GameLogic::EvaluateResult() {
    Slot_ThemeLogic::EvaluateResult();
    m_pFreeLineInfo = ParseEgyptFreeGameInfo(s_gameInfo, GameRule(), Local().ResultUnitBet());
}

std::vector<FreeSymbolLineBaseInfo> Egypt_GameLogic::ParseEgyptFreeGameInfo(const EgyptGameInfo& result,
                                                                            const Slot_BaseGameRule& rule,
                                                                            int64_t unitBet) {
    constexpr int64_t kPayLines = 10;  // it wins on all of them
    std::vector<FreeSymbolLineBaseInfo> lines;
    for (int index = 0; index < Egypt::kSymbols && result.iGameType == 1; ++index) {
        // A symbol collected by this very spin doesn't pay yet, even if its flag is already 1.
        if (result.iCollected[index] != 1 || index == result.iNewIndex) continue;
        FreeSymbolLineBaseInfo line{.symbol = Egypt::kFirstSymbol + index};
        // Cells run reel by reel: cell 7 is on reel 7 / 3 = 2. A reel counts once, however many of
        // its rows match.
        for (int cell = 0; cell < Egypt::kCells; ++cell)
            if (result.iIcons[cell] == line.symbol) line.isOnReel[cell / Egypt::kRows] = true;
        const auto reels = std::ranges::count(line.isOnReel, true);
        // Symbols 2 to 5 win from two reels on, 6 to 10 from three.
        if (reels < (line.symbol < Egypt::kFirstLowSymbol ? 2 : 3)) continue;
        line.isOnAllReels = reels == Egypt::kColumns;
        // Three reels read entry 2 of the prizes.
        line.coins = SlotProduct<int64_t>(kPayLines * rule.getItemPrizes(line.symbol)[reels - 1], unitBet);
        lines.push_back(line);
    }
    return lines;
}

}  // namespace SLOTCOMMON_NS
