// Nodes in rows, columns and grids.
#pragma once

#include <span>

#include "framework/framework.h"

namespace common_ns {

// The alignment says which end of the line lies at `start`; the result is its length. Hidden nodes and nulls
// take no room. If the place across the line is NaN, each node keeps its own.
float LineNodesArrayX(std::span<Node* const> nodes, float space, float startX, float y,
                      TextHAlignment alignment, bool reverse);
// From below. Nodes without height take no room either.
float LineNodesArrayY(std::span<Node* const> nodes, float space, float startY, float x,
                      TextVAlignment alignment, bool reverse);
float LineChildNodesX(const Node* parent, float space, float startX, float y, TextHAlignment alignment,
                      bool reverse);
float LineChildNodesY(const Node* parent, float space, float startY, float x, TextVAlignment alignment,
                      bool reverse);

// The children row by row from the top, in cells as large as the first; the result is the height. If `top` is
// NaN, the grid stands on `bottom`. No code calls it at present.
float LineTable(const Node* parent, int columns, float columnSpace, float centreX, float rowSpace, float top,
                float bottom);

}  // namespace common_ns
