// The game logic of themes whose records tell a tall board.
#pragma once

#include "slots/families/cascade/Slot_CascadeLogic.h"
#include "slots/families/tall/TallCode.h"
#include "slots/framework/reels/TallBoard.h"

namespace SLOTCOMMON_NS {

// Both records have the board in a member `show`, whose cells are `iIconRestult`. The theme has
//
//     static std::optional<TallBoard> BoardOf(const Show& show);  // of TallCodes; nothing drops the record
//     static GameInfo LastStepOf(const BaseInfo& info);
//
// and the grid of its ResultOf is the codes of m_NowGameInfo.
template <class Theme, class BaseInfo, class GameInfo>
class Slot_TallLogic : public Slot_CascadeLogic<Theme, BaseInfo, GameInfo> {
public:
    Slot_TallLogic(const std::string& ruleFile, const TallBoardShape& shape)
        : Slot_CascadeLogic<Theme, BaseInfo, GameInfo>(ruleFile) {
        m_NowGameInfo = TallBoard(shape);
    }

    void ChangeReslutForParseGameInfo(std::span<int> grid, int) override {
        for (int& cell : grid) cell = cell < 0 ? kEmptyCell : TallCode::SymbolOf(cell);
    }
    // The board of s_gameInfo becomes the present one, and is evaluated. It gets no activity coins.
    void TakeBoard() {
        TakeGameInfo();
        std::vector<int> grid = m_NowGameInfo.Codes();
        ChangeReslutForParseGameInfo(grid, 0);
        this->GameRule().ParseGameInfo(grid, Theme::ResultOf(this->s_gameInfo).gameType, 1);
    }

    // Of the last result.
    static inline TallBoard m_NowGameInfo{TallBoardShape()};

protected:
    bool AcceptsBaseInfo(const BaseInfo& info) override { return Theme::BoardOf(info.show).has_value(); }
    bool AcceptsResult(const GameInfo& info) override { return Theme::BoardOf(info.show).has_value(); }
    int CheckReplayResult(const GameInfo& info) override {
        const SlotResult result = Theme::ResultOf(info);
        return this->CheckReplayEverySpin(result.gameType, result.freeTotal, result.freeLeft, result.freeWin,
                                          info.show.iIconRestult);
    }
    void TakeBaseInfo() override {
        this->s_gameInfo = Theme::LastStepOf(this->s_baseInfo);
        TakeBoard();
    }
    void TakeGameInfo() override {
        m_NowGameInfo = Theme::BoardOf(this->s_gameInfo.show).value_or(TallBoard(m_NowGameInfo.Shape()));
    }
};

}  // namespace SLOTCOMMON_NS
