// The game logic of Ace, and what Ace2 shares of it.
#pragma once

#include <algorithm>

#include "slots/families/cascade/Slot_CascadeLogic.h"
#include "slots/themes/ace/AceRecords.h"

namespace SLOTCOMMON_NS {

// GameInfo has an AceResult named `result`.
template <class Theme, class GameInfo>
class Ace_CardLogic : public Slot_CellCodeLogic<Theme, AceBaseInfoNotice, GameInfo> {
public:
    using Slot_CellCodeLogic<Theme, AceBaseInfoNotice, GameInfo>::Slot_CellCodeLogic;

    static SlotResult ResultOf(const GameInfo& info) {
        const AceResult& result = info.result;
        return {result.resultType, result.freeTotal, result.freeLeft, result.freeWin,
                result.expGain,    result.grid,      result.spinWin};
    }

    // Both jokers are the wild.
    void ChangeReslutForParseGameInfo(std::span<int> grid, int) override {
        for (int& cell : grid) {
            const int symbol = CellCode::SymbolOf(cell);
            cell = symbol == Ace::kSmallJoker ? kWildSymbol : symbol;
        }
    }

protected:
    void TakeBaseInfo() override {
        const AceBaseInfoNotice& base = this->s_baseInfo;
        this->s_gameInfo = {.result = {.resultType = base.stBase.iGameType,
                                       .freeTotal = base.stBase.iFreeTotal,
                                       .freeLeft = base.stBase.iFreeLeft,
                                       .stepIndex = base.stepIndex,
                                       .stepWin = base.stepWin,
                                       .frameWin = base.frameWin,
                                       .winOffset = base.winOffset,
                                       .spinWin = base.spinWin}};
        AceResult& result = this->s_gameInfo.result;
        std::ranges::copy(base.lastGrid, result.grid);
        std::ranges::copy(base.goldenTurn, result.goldenTurn);
        this->EvaluateResult();
    }
};

class Ace_GameLogic : public Ace_CardLogic<Ace_GameLogic, AceGameInfoNotice> {
public:
    Ace_GameLogic() : Ace_CardLogic("ace_game_config.conf") {}
};

}  // namespace SLOTCOMMON_NS
