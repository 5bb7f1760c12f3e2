// The game logic of themes whose symbols fall.
#pragma once

#include "slots/families/cascade/CellCode.h"
#include "slots/framework/logic/Slot_ThemeLogic.h"
#include "slots/framework/rules/Slot_BaseSpeGameRule.h"

namespace SLOTCOMMON_NS {

// Has the rule object for large grids. The `win` of the theme's ResultOf is that of the whole spin so far.
// Its TakeBaseInfo fills s_gameInfo with the last step that the room knows of, and calls EvaluateResult: the
// main screen goes on from there.
template <class Theme, class BaseInfo, class GameInfo>
class Slot_CascadeLogic : public Slot_ThemeLogic<Theme, BaseInfo, GameInfo> {
public:
    explicit Slot_CascadeLogic(const std::string& ruleFile) { m_gameRule.LoadGameConf(ruleFile); }
    Slot_BaseGameRule& GameRule() override { return m_gameRule; }

    Slot_BaseSpeGameRule m_gameRule;
};

// The same for rooms that tell cells by a CellCode.
template <class Theme, class BaseInfo, class GameInfo>
class Slot_CellCodeLogic : public Slot_CascadeLogic<Theme, BaseInfo, GameInfo> {
public:
    using Slot_CascadeLogic<Theme, BaseInfo, GameInfo>::Slot_CascadeLogic;

    bool CheckSymbolID(int code) override { return CellCode::IsKnown(code); }
    void ChangeReslutForParseGameInfo(std::span<int> grid, int) override {
        for (int& cell : grid) cell = CellCode::SymbolOf(cell);
    }
};

}  // namespace SLOTCOMMON_NS
