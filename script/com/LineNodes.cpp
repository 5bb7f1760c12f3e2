/*
 * Places nodes one after another along an axis, by their scaled size and anchor. The public
 * functions for rows and columns turn an alignment into the share of the line that lies before the
 * start, and LineUp does the measuring and placing for both axes. The variants for children copy
 * the parent's list and go the same way. LineTable builds a grid by lining up each row in x and
 * then each of its nodes in y.
 */
#include "script/com/LineNodes.h"

#include <cmath>

namespace common_ns {
namespace {

// Along x or y.
struct LineAxis {
    // Pointers to members let one routine serve both axes: for a row `along` is x and `across` is
    // y, for a column the reverse.
    float Vec2::*along;
    float Vec2::*across;

    float LengthOf(const Node& node) const {
        const Size size = node.getContentSize();
        return Vec2(size.width * node.getScaleX(), size.height * node.getScaleY()).*along;
    }
};

// `before` is the part of the line that lies before the start.
float LineUp(std::vector<Node*> nodes, LineAxis axis, float space, float start, float across, float before,
             bool reverse) {
    // Hidden nodes go before measuring, or each would still add a space. The vector is the
    // function's own, so the caller's order stays.
    std::erase_if(nodes, [](const Node* node) { return !node || !node->isVisible(); });
    if (reverse) std::ranges::reverse(nodes);
    float total = 0;
    for (const Node* node : nodes) total += axis.LengthOf(*node) + space;
    // The last node has no space after it: lengths 30 and 50 with space 10 make 90. An empty line
    // stays at 0 instead of going negative.
    if (total > 0) total -= space;

    // With length 90, start 100 and `before` 0.5 the first node begins at 55.
    float pen = start - total * before;
    for (Node* node : nodes) {
        const float length = axis.LengthOf(*node);
        // A node that ignores its anchor is positioned by its lower left corner, hence 0.
        const float anchor = node->isIgnoreAnchorPointForPosition() ? 0 : node->getAnchorPoint().*axis.along;
        Vec2 place = node->getPosition();
        place.*axis.along = pen + length * anchor;
        if (!std::isnan(across)) place.*axis.across = across;
        node->setPosition(place);
        pen += length + space;
    }
    return total;
}

std::vector<Node*> ChildrenOf(const Node* parent) {
    return {parent->getChildren().begin(), parent->getChildren().end()};
}

}  // namespace

float LineNodesArrayX(std::span<Node* const> nodes, float space, float startX, float y,
                      TextHAlignment alignment, bool reverse) {
    const float before = alignment == TextHAlignment::Left    ? 0
                         : alignment == TextHAlignment::Right ? 1
                                                              : 0.5f;
    return LineUp({nodes.begin(), nodes.end()}, {&Vec2::x, &Vec2::y}, space, startX, y, before, reverse);
}

float LineNodesArrayY(std::span<Node* const> nodes, float space, float startY, float x,
                      TextVAlignment alignment, bool reverse) {
    constexpr LineAxis kUpwards{&Vec2::y, &Vec2::x};
    const float before = alignment == TextVAlignment::Bottom ? 0
                         : alignment == TextVAlignment::Top  ? 1
                                                             : 0.5f;
    std::vector<Node*> high(nodes.begin(), nodes.end());
    // Nulls are kept here because LineUp removes them; the test only guards the call to LengthOf.
    std::erase_if(high, [&](const Node* node) { return node && kUpwards.LengthOf(*node) <= 0; });
    return LineUp(high, kUpwards, space, startY, x, before, reverse);
}

float LineChildNodesX(const Node* parent, float space, float startX, float y, TextHAlignment alignment,
                      bool reverse) {
    return LineNodesArrayX(ChildrenOf(parent), space, startX, y, alignment, reverse);
}

float LineChildNodesY(const Node* parent, float space, float startY, float x, TextVAlignment alignment,
                      bool reverse) {
    return LineNodesArrayY(ChildrenOf(parent), space, startY, x, alignment, reverse);
}

float LineTable(const Node* parent, int columns, float columnSpace, float centreX, float rowSpace, float top,
                float bottom) {
    const std::vector<Node*> children = ChildrenOf(parent);
    if (children.empty() || columns < 1) return 0;
    // Rounded up: 7 children in 3 columns make 3 rows. Hidden children count too, though LineUp
    // closes their gap within the row.
    const size_t inRow = columns, rows = (children.size() + inRow - 1) / inRow;
    const Size cell = children.front()->getContentSize();
    const float height = static_cast<float>(rows) * (cell.height + rowSpace) - rowSpace;
    // Three columns of 20 with space 5 are 70 wide, so the grid begins 35 to the left of its
    // centre.
    const float left = centreX - (static_cast<float>(columns) * (cell.width + columnSpace) - columnSpace) / 2;
    if (std::isnan(top)) top = bottom + height;

    for (size_t first = 0; first < children.size(); first += inRow, top -= cell.height + rowSpace) {
        const auto row = std::span(children).subspan(first, std::min(inRow, children.size() - first));
        // The NaN keeps each node's y for now; the next step sets it, hanging every node of the
        // row from the same top whatever its height.
        LineNodesArrayX(row, columnSpace, left, NAN, TextHAlignment::Left, false);
        for (Node* const& node : row) LineNodesArrayY({&node, 1}, 0, top, NAN, TextVAlignment::Top, false);
    }
    return height;
}

}  // namespace common_ns
