// The game logic of both games of mahjong tiles, whose records differ only in their size.
#pragma once

#include <algorithm>

#include "slots/families/cascade/Slot_CascadeLogic.h"

namespace SLOTCOMMON_NS {

// Adapts the records of a room to what the shared cascade code works with. ResultOf fills
// SlotResult by position, so its order has to follow that struct's fields.
template <class Theme, class BaseInfo, class GameInfo, int kLastSymbol>
class Mahjong_TileLogic : public Slot_CellCodeLogic<Theme, BaseInfo, GameInfo> {
public:
    using Slot_CellCodeLogic<Theme, BaseInfo, GameInfo>::Slot_CellCodeLogic;

    static SlotResult ResultOf(const GameInfo& info) {
        return {info.iResultType, info.iFreeTotal, info.iFreeLeft, info.llFreeWin,
                info.fLevelGain,  info.iCells,     info.llTotalWin};
    }
    // The range is tested on the symbol inside the code, and only once the code itself is known.
    bool CheckSymbolID(int code) override {
        return CellCode::IsKnown(code) && CellCode::SymbolOf(code) <= kLastSymbol;
    }

protected:
    // Turns the state told on entry into a game record, so that EvaluateResult treats it like a
    // spin's. The cells are arrays and can't be set in the initializer, so they are copied before
    // the evaluation.
    void TakeBaseInfo() override {
        const BaseInfo& base = this->s_baseInfo;
        this->s_gameInfo = {.iResultType = base.stBase.iGameType,
                            .iFreeTotal = base.stBase.iFreeTotal,
                            .iFreeLeft = base.stBase.iFreeLeft,
                            .iCascadeIndex = base.iCascadeIndex,
                            .llStepWin = base.llStepWin,
                            .llTotalWin = base.llTotalWin};
        std::ranges::copy(base.iCells, this->s_gameInfo.iCells);
        this->EvaluateResult();
    }
};

}  // namespace SLOTCOMMON_NS
