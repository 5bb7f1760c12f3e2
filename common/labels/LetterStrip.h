// A picture with characters of equal width in a row.
#pragma once

#include "framework/framework.h"

// Cuts it into its cells, in the units that it is given.
class LetterStrip {
public:
    LetterStrip(const Rect& place, size_t cells)
        : m_place(place), m_cell(place.size.width / static_cast<float>(cells)) {}
    // One from a sheet may lie on its side, and may have lost its empty edges.
    LetterStrip(const SpriteFrame& frame, size_t cells)
        : m_place(frame.getRect()),
          m_cell(frame.getOriginalSize().width / static_cast<float>(cells)),
          m_trimmed(frame.getOffset().x + (frame.getOriginalSize().width - m_place.size.width) / 2),
          m_isRotated(frame.isRotated()) {}

    float CellWidth() const { return m_cell; }
    // What is missing of the first cell.
    float Trimmed() const { return m_trimmed; }
    // Where a cell lies in the texture.
    Rect Cell(size_t index) const {
        if (index == 0) return {m_place.origin, Size(m_cell - m_trimmed, m_place.size.height)};
        const float way = m_cell * static_cast<float>(index) - m_trimmed;
        return {m_place.origin + (m_isRotated ? Vec2(0, way) : Vec2(way, 0)),
                Size(m_cell, m_place.size.height)};
    }

private:
    Rect m_place;
    float m_cell, m_trimmed = 0;
    bool m_isRotated = false;
};
