// Texts of several lines, each of which is a label of its own.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "framework/framework.h"

// "!@" parts the lines of a text; empty ones count.
inline constexpr std::string_view kLineEnd = "!@";

// Lines below each other, with a tenth of a line's height between them.
class LineStack {
public:
    explicit LineStack(float lineHeight) : m_lineHeight(lineHeight) {}

    void Add(Node* line) { m_lines.push_back(line); }
    // False, and nothing is added, if the stack would be higher than that.
    bool AddWithin(float height, Node* line);
    // That of the widest line.
    float Width() const;
    float Height() const;
    // Hangs the middle of the first line's upper edge on this point.
    void AddTo(Node* parent, Vec2 top) const;

private:
    // From one line's upper edge to the next one's.
    float Step(const Node* line) const;

    const float m_lineHeight;
    std::vector<Node*> m_lines;
};
