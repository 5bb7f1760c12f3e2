// What Qilin's room tells: six columns of six rows with cascades, tall symbols in frames, and scatters with
// values.
#pragma once

#include "slots/families/tall/Slot_TallLogic.h"

namespace SLOTCOMMON_NS {

namespace Qilin {
constexpr int kColumns = 6, kRows = 6, kCells = kColumns * kRows;
constexpr float kCellWidth = 104, kCellHeight = 86;
constexpr int kScatter = TallCode::kScatter, kLastSymbol = 12;
// A scatter with a lower value adds so many free games; this one raises their multiplier.
constexpr int kMultiplierScatter = 4;

// The room tells a cell as 100 * symbol + 10 * height + frame; a scatter with a value as the negative of
// that, with the value in place of the symbol. -1 is no symbol.
struct Cell {
    int symbol = kEmptyCell, height = 0, frame = 0, scatter = 0;

    static Cell Decode(int code);
    bool operator==(const Cell&) const = default;
};
}  // namespace Qilin

#pragma pack(push, 1)
struct QilinGridInfo {
    int32_t iIconRestult[Qilin::kCells];  // each column from the top; see Qilin::Cell
    int32_t iRollerLength[Qilin::kColumns];
};

struct QilinBaseInfoNotice {
    GameMsgHead head;
    int32_t reserved;
    BaseInfoBase stBase;
    QilinGridInfo show;       // that the player has left
    int32_t iWinFrameMul[2];  // in prices of a spin: above these the win box has its next level
    int32_t iStep;
    int32_t iMultiple, iMultipleStep;  // these two follow the results
    int32_t iIntroFreeGames;           // before the scatters add theirs
    int64_t llStepWin;
    int64_t llTotalWin;
};

struct QilinGameInfoNotice {
    GameMsgHead head;
    int32_t iGameType;
    int32_t iFreeTotal;
    int32_t iFreeLeft;
    int64_t llFreeWin;
    float fAddLevel;
    QilinGridInfo show;
    int32_t iStep;          // 0 for the first grid of a spin
    int32_t iMultiple;      // of the next win in free games
    int32_t iMultipleStep;  // by which each win raises it
    int64_t llStepWin;
    int64_t llTotalWin;  // of the spin so far
};
#pragma pack(pop)
static_assert(sizeof(QilinBaseInfoNotice) == 536 && offsetof(QilinBaseInfoNotice, iStep) == 504);
static_assert(sizeof(QilinGameInfoNotice) == 232 && offsetof(QilinGameInfoNotice, iStep) == 204);

class Qilin_GameLogic : public Slot_TallLogic<Qilin_GameLogic, QilinBaseInfoNotice, QilinGameInfoNotice> {
public:
    Qilin_GameLogic();

    static SlotResult ResultOf(const QilinGameInfoNotice& info);
    static std::optional<TallBoard> BoardOf(const QilinGridInfo& show);
    static QilinGameInfoNotice LastStepOf(const QilinBaseInfoNotice& info);
    // Like TallBoard::FallMapTo. A winner with a frame stays; one with a golden frame becomes a wild in each
    // of its rows, and lands in the lowest of them.
    static std::vector<int> Landings(const TallBoard& from, const SlotCells& wins, const TallBoard& to);

    bool CheckSymbolID(int code) override { return IsSoundCode(code); }
    static bool IsSoundCode(int code);
    // True if there is such a symbol.
    static bool CheckIconError(const Qilin::Cell& cell);

    // For developers, in place of a result.
    void TakeTestGrid(const QilinGridInfo& grid) {
        s_gameInfo.show = grid;
        TakeBoard();
    }

    // Of the last result: the value of each cell's scatter, or 0.
    static SlotCells ScatterValues();
    // The same: what the win of that step has been multiplied by.
    static int StepMultiple();

protected:
    void TakeGameInfo() override;

private:
    static void DaYinLog();
};

}  // namespace SLOTCOMMON_NS
