#include "slots/framework/reels/Slot_RespinBoard.h"
#include "tests/slots/framework/reels/ReelBoard.h"

namespace SLOTCOMMON_NS {
namespace {

class TestCell : public Slot_CellRoller {
public:
    explicit TestCell(Slot_BaseMainUILayer* screen)
        : Slot_CellRoller(screen, {.rows = 1, .icons = 3, .startDelay = 0.1f}) {}
};

class RespinBoard : public ReelBoard {
protected:
    // Cells 1 and 2 are held.
    Slot_RespinBoard& Board(Slot_RespinStyle style) {
        auto* board = make<Slot_RespinBoard>(screen.get(), std::move(style));
        screen->addChild(board);
        board->AddCells<TestCell>(5, [](int cell) { return Vec2(cell * 142.0f, 0); });
        board->Restore(Grid(1), [](int cell) { return cell == 1 || cell == 2; });
        screen->rebounds.clear();
        screen->stops = 0;
        return *board;
    }
};

TEST_F(RespinBoard, CellsStopInTheirOrderAndHeldOnesKeepTheirSymbols) {
    Slot_RespinBoard& board = Board({.stopOrder = {4, 1, 0, 2, 3}});
    board.SetInUse(3, false);
    board.startRoll();
    StepSeconds(3);
    EXPECT_EQ(screen->stops, 0);
    board.SetResult(Grid(1, 11));
    StepSeconds(3);
    EXPECT_EQ(screen->rebounds, (std::vector{4, 0}));
    EXPECT_EQ(screen->stops, 1);
    EXPECT_EQ(Ids(board.Cell(0)), std::vector{11});
    EXPECT_EQ(Ids(board.Cell(1)), std::vector{2});
    EXPECT_FALSE(board.Cell(1)->isVisible());
    EXPECT_EQ(board.OpenCells(), (std::vector{0, 4}));
}

TEST_F(RespinBoard, HeldCellsMaySpinAlongAndAnEarlyStopIsNotLost) {
    Slot_RespinBoard& board = Board({.heldCellsSpin = true});
    board.startRoll();
    board.SetResult(Grid(1, 11));
    board.stopRoll();
    StepSeconds(0.5f);
    EXPECT_EQ(screen->rebounds.size(), 5u);
    EXPECT_EQ(screen->stops, 1);
    EXPECT_EQ(Ids(board.Cell(4)), std::vector{15});
}

TEST_F(RespinBoard, AFullBoardReportsOnceItsResultIsThere) {
    Slot_RespinBoard& board = Board({});
    board.Restore(Grid(1), [](int) { return true; });
    for (int spin = 1; spin <= 2; ++spin) {
        board.ForgetResult();
        board.startRoll();
        StepSeconds(1);
        EXPECT_EQ(screen->stops, spin - 1);
        board.SetResult(Grid(1));
        StepSeconds(1);
        EXPECT_EQ(screen->stops, spin);
    }
}

}  // namespace
}  // namespace SLOTCOMMON_NS
