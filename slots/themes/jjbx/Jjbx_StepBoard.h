// The board of Jjbx's step-up game.
#pragma once

#include <algorithm>
#include <array>
#include <span>

#include "slots/themes/jjbx/JjbxProtocol.h"

namespace SLOTCOMMON_NS {

// It changes under the player's eyes: collectors land on it, and gather the points of its other cells.
class Jjbx_StepBoard {
public:
    using Cells = std::array<int, Jjbx::kCells>;

    void Fill(std::span<const int> codes, std::span<const int> points) {
        std::ranges::copy(codes, m_iCode.begin());
        SetPoints(points);
    }
    void SetPoints(std::span<const int> points) {
        std::copy_n(points.begin(), Jjbx::kCells, m_iPoints.begin());
    }
    void Clear() { *this = {}; }

    // Collectors that have landed are still to be played.
    void Land(std::span<const int> grid) {
        for (size_t cell = 0; cell < m_iCode.size(); ++cell)
            if (grid[cell] > 0) m_iCode[cell] = grid[cell];
    }
    // A symbol with which the game begins. The player knows it.
    void Hold(int cell, int symbol) {
        m_iCode[cell] = symbol == Jjbx::kScatter ? -Jjbx::kValueCell : -symbol;
        m_iSeen[cell] = 1;
    }
    void Gather(int cell, int64_t points) {
        m_iPoints[cell] = static_cast<int>(std::min<int64_t>(m_iPoints[cell] + points, INT32_MAX));
    }
    void EndCollector(int cell) {
        if (m_iCode[cell] > 0) m_iCode[cell] = -m_iCode[cell];
    }

    int CodeOf(int cell) const { return m_iCode[cell]; }
    const Cells& Points() const { return m_iPoints; }
    bool IsFull() const { return std::ranges::count(m_iCode, 0) == 0; }
    // The first cell with that code, or -1.
    int Find(int code) const {
        const auto found = std::ranges::find(m_iCode, code);
        return found == m_iCode.end() ? -1 : static_cast<int>(found - m_iCode.begin());
    }
    // Its symbols; -1 where it's empty.
    Cells Grid() const {
        Cells grid;
        std::ranges::transform(m_iCode, grid.begin(), [](int code) {
            for (const int collector : {Jjbx::kGreatCollector, Jjbx::kSmallCollector})
                if (code == collector || code == -collector) return collector;
            return code == 0 ? kEmptyCell : Jjbx::kScatter;
        });
        return grid;
    }

    Cells m_iSeen = {};  // 1 where the player has seen that it isn't empty

private:
    Cells m_iCode = {}, m_iPoints = {};
};

}  // namespace SLOTCOMMON_NS
