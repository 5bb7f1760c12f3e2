// The game logic of themes on a MultiplierBoard.
#pragma once

#include "lobby/logic/VK_LogicLayer.h"
#include "slots/families/cascade/Slot_CascadeLogic.h"
#include "slots/families/multipliers/MultiplierBoard.h"

namespace SLOTCOMMON_NS {

// At the end of a chain the `win` of the theme's ResultOf is the multiplied one, by which big wins go.
template <class Theme, class BaseInfo, class GameInfo>
class Slot_MultiplierLogic : public Slot_CascadeLogic<Theme, BaseInfo, GameInfo> {
public:
    using Slot_CascadeLogic<Theme, BaseInfo, GameInfo>::Slot_CascadeLogic;

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= MultiplierBoard::kLastSymbol; }
    bool CanCarryActCoin(int symbol) const override {
        return symbol > MultiplierBoard::kScatter && symbol != MultiplierBoard::kMultiplier;
    }

protected:
    // The highest win, if there is one: so many prices of a spin.
    static int64_t CapOf(int multiple) {
        const int64_t cap = SlotProduct<int64_t>(Theme::shareGameLogic()->getTotalPlayMoney(), multiple);
        return cap > 0 ? cap : INT64_MAX;
    }
    // A recording may begin with the last grid of a paid spin, whose wins it doesn't have.
    bool LacksItsChain(int gameType, int64_t stepWin) const {
        return this->IsInReplayGame() && VK_LogicLayer::shareLogicLayer()->m_iReplaySpinIndex == 0 &&
               gameType == 0 && stepWin == 0;
    }
};

}  // namespace SLOTCOMMON_NS
