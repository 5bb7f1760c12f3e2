// The oxen of one ox game, cell by cell.
#pragma once

#include <algorithm>
#include <array>
#include <span>
#include <vector>

#include "slots/themes/jnnf/JnnfProtocol.h"

namespace SLOTCOMMON_NS {

// Each result tells them anew. Under the player's eyes they turn gold and are counted.
class Jnnf_Herd {
public:
    void Take(std::span<const int32_t, Jnnf::kMostCells> kinds,
              std::span<const int32_t, Jnnf::kMostCells> values) {
        std::ranges::copy(kinds, m_kinds.begin());
        std::ranges::copy(values, m_values.begin());
    }
    int KindOf(int cell) const { return m_kinds[cell]; }
    int ValueOf(int cell) const { return m_values[cell]; }
    // On a board of that size.
    std::vector<int> CellsWith(Jnnf::CellKind kind, int size) const {
        std::vector<int> cells;
        for (int cell = 0; cell < Jnnf::OxCells(size); ++cell)
            if (m_kinds[cell] == kind) cells.push_back(cell);
        return cells;
    }
    bool Fills(int size) const { return CellsWith(Jnnf::kNoOx, size).empty(); }
    void TurnGold(int cell) { m_kinds[cell] = Jnnf::kGoldOx; }

    // Those that the player has seen arrive.
    int Count() const { return m_iCount; }
    void CountFrom(int count) { m_iCount = std::clamp(count, 0, Jnnf::kMostCells); }
    void CountOneMore() { CountFrom(m_iCount + 1); }

private:
    std::array<int, Jnnf::kMostCells> m_kinds = {}, m_values = {};
    int m_iCount = 0;
};

}  // namespace SLOTCOMMON_NS
