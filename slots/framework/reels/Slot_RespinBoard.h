// The board of a respin game: cells that spin each by itself, until a coin holds them.
#pragma once

#include <functional>
#include <span>
#include <vector>

#include "slots/framework/reels/Slot_CellRoller.h"

namespace SLOTCOMMON_NS {

struct Slot_RespinStyle {
    // Once the result is there, the cell that stops n-th rolls for rollTime + n * rollTimeAdd steps.
    int rollTime = 48, rollTimeAdd = 5;
    int quickRollTime = 0;            // of all cells while automatic spins are quick; 0 is no difference
    std::vector<int> stopOrder = {};  // of all cells; none is by their numbers
    // Cells that are held spin along, report, and keep their turn. Otherwise they stand still.
    bool heldCellsSpin = false;
    // The effects show the coin. Otherwise the cell's own symbol does.
    bool hidesHeldCells = true;
};

// The screen answers it from BoardInPlay, and gives it each result. It hears of each cell through
// CallBackRollReBound and CallBackRollReStop, and gets one CallBackAllRollStop, also if no cell has moved.
//
//     m_pBoard = make<Slot_RespinBoard>(this, Slot_RespinStyle{.quickRollTime = 20});
//     m_pBoard->AddCells<Train_SingleRoller>(15, [](int cell) { return PlaceOf(cell); });
//     m_pBoard->Restore(grid, [&](int cell) { return grid[cell] == kCoin; });
//
// Any reel can be a cell of it; Restore and Cell are for a Slot_CellRoller.
class Slot_RespinBoard : public Node {
public:
    explicit Slot_RespinBoard(Slot_BaseMainUILayer* screen, Slot_RespinStyle style = {});

    template <class Roller>
    void AddCells(int count, const std::function<Vec2(int cell)>& placeOf) {
        for (int cell = 0; cell < count; ++cell) {
            auto* reel = make<Roller>(m_pMainUILayer.get());
            reel->setIndex(CellCount());
            AddCell(reel, placeOf(cell));
        }
    }
    // It has its index, and gets the next number.
    void AddCell(Slot_BaseRoller* reel, const Vec2& place);
    int CellCount() const { return static_cast<int>(m_cells.size()); }
    // Null if there is none.
    template <class Roller = Slot_CellRoller>
    Roller* Cell(int cell) const {
        return IsCell(cell) ? dynamic_cast<Roller*>(m_cells[cell].reel.get()) : nullptr;
    }

    // --- its cells; numbers that it lacks are ignored
    // One that isn't used is hidden, and neither spins nor counts, such as those under a big cell.
    void SetInUse(int cell, bool isUsed);
    // From the next spin on; one that is under way lands.
    void Hold(int cell, bool isHeld = true);
    void ReleaseAll();
    bool IsHeld(int cell) const { return IsCell(cell) && m_cells[cell].isHeld; }
    std::vector<int> HeldCells() const { return CellsThat(true); }
    std::vector<int> OpenCells() const { return CellsThat(false); }
    // When the game begins or is resumed: shows these symbols and numbers at once, and holds cells anew.
    void Restore(std::span<const int> symbols, const std::function<bool(int cell)>& isHeld,
                 std::span<const int> numbers = {});

    // --- a spin. The screen calls the first three.
    void ForgetResult();
    virtual void startRoll();
    virtual void stopRoll();
    // By cell. A theme that gives the cells their results itself calls the second one afterwards.
    void SetResult(std::span<const int> symbols, std::span<const int> numbers = {});
    void ResultIsThere();

protected:
    // `turn` counts the cells that stop before it.
    virtual int RollTimeOf(int cell, int turn) const;

    const Slot_RespinStyle m_style;
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;

private:
    struct BoardCell {
        RefPtr<Slot_BaseRoller> reel;
        bool isUsed = true, isHeld = false;
    };
    bool IsCell(int cell) const { return cell >= 0 && cell < CellCount(); }
    std::vector<int> CellsThat(bool areHeld) const;
    void ShowCell(int cell);
    void ReportIfStill();

    std::vector<BoardCell> m_cells;
    bool m_bHaveResult = false;
    bool m_bStandsStill = false;  // a spin has begun in which no cell moves
};

}  // namespace SLOTCOMMON_NS
