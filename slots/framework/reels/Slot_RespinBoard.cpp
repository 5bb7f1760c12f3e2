#include "slots/framework/reels/Slot_RespinBoard.h"

#include "framework/RunLater.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

Slot_RespinBoard::Slot_RespinBoard(Slot_BaseMainUILayer* screen, Slot_RespinStyle style)
    : m_style(std::move(style)), m_pMainUILayer(screen) {}

// --- its cells

void Slot_RespinBoard::AddCell(Slot_BaseRoller* reel, const Vec2& place) {
    reel->setPosition(place);
    addChild(reel);
    m_cells.push_back({reel});
}

void Slot_RespinBoard::SetInUse(int cell, bool isUsed) {
    if (!IsCell(cell)) return;
    m_cells[cell].isUsed = isUsed;
    ShowCell(cell);
}

void Slot_RespinBoard::Hold(int cell, bool isHeld) {
    if (!IsCell(cell)) return;
    m_cells[cell].isHeld = isHeld;
    ShowCell(cell);
}

void Slot_RespinBoard::ReleaseAll() {
    for (int cell = 0; cell < CellCount(); ++cell) Hold(cell, false);
}

void Slot_RespinBoard::ShowCell(int cell) {
    const BoardCell& shown = m_cells[cell];
    shown.reel->setVisible(shown.isUsed && !(shown.isHeld && m_style.hidesHeldCells));
}

std::vector<int> Slot_RespinBoard::CellsThat(bool areHeld) const {
    std::vector<int> cells;
    for (int cell = 0; cell < CellCount(); ++cell)
        if (m_cells[cell].isUsed && m_cells[cell].isHeld == areHeld) cells.push_back(cell);
    return cells;
}

void Slot_RespinBoard::Restore(std::span<const int> symbols, const std::function<bool(int cell)>& isHeld,
                               std::span<const int> numbers) {
    for (int cell = 0; cell < CellCount(); ++cell) {
        if (Slot_CellRoller* reel = Cell(cell); reel && cell < std::ssize(symbols))
            reel->setFirstResult(symbols[cell], cell < std::ssize(numbers) ? numbers[cell] : 0);
        Hold(cell, isHeld(cell));
    }
}

// --- a spin

void Slot_RespinBoard::ForgetResult() {
    m_bHaveResult = false;
    for (const BoardCell& cell : m_cells) cell.reel->ForgetResult();
}

int Slot_RespinBoard::RollTimeOf(int, int turn) const {
    const bool isQuick = m_style.quickRollTime > 0 && m_pMainUILayer && m_pMainUILayer->GetFastAutoTips();
    return isQuick ? m_style.quickRollTime : m_style.rollTime + m_style.rollTimeAdd * turn;
}

void Slot_RespinBoard::startRoll() {
    int turn = 0;
    for (int i = 0; i < CellCount(); ++i) {
        const int cell = i < std::ssize(m_style.stopOrder) ? m_style.stopOrder[i] : i;
        if (!IsCell(cell) || !m_cells[cell].isUsed || (IsHeld(cell) && !m_style.heldCellsSpin)) continue;
        m_cells[cell].reel->startRoll();
        m_cells[cell].reel->setRollTime(RollTimeOf(cell, turn++));
    }
    m_bStandsStill = turn == 0;
    ReportIfStill();
}

void Slot_RespinBoard::stopRoll() {
    for (const BoardCell& cell : m_cells)
        if (cell.reel->getRollerType() != Slot_BaseRoller::kIdle) cell.reel->stopRoll();
}

void Slot_RespinBoard::SetResult(std::span<const int> symbols, std::span<const int> numbers) {
    for (int cell = 0; cell < CellCount(); ++cell) {
        m_cells[cell].reel->setResult(cell, symbols);
        if (!numbers.empty()) m_cells[cell].reel->setResultBouns(cell, numbers);
    }
    ResultIsThere();
}

void Slot_RespinBoard::ResultIsThere() {
    m_bHaveResult = true;
    ReportIfStill();
}

// Otherwise the last cell to come to rest reports.
void Slot_RespinBoard::ReportIfStill() {
    if (!m_bHaveResult || !std::exchange(m_bStandsStill, false)) return;
    RunLater(this, 0, [this] {
        if (m_pMainUILayer) m_pMainUILayer->CallBackAllRollStop();
    });
}

}  // namespace SLOTCOMMON_NS
