// A slit through which one line of text is seen.
#pragma once

#include <functional>

#include "framework/framework.h"

// Its middle is at (0, 0). The line is put together from left to right, and hidden until it's shown in one of
// the two ways; `done` is called when that is over.
class ScrollLine : public ClippingRectangleNode {
public:
    explicit ScrollLine(const Size& size);

    // Begins a new line; what was under way ends without its call.
    void Clear();
    // Puts a text at the end, with a gap behind it.
    void Append(Label* label, float gap = 0);
    // Puts anything so far from the end, which then moves on by `width`.
    void Append(Node* node, const Vec2& offset, float width);
    float LineWidth() const { return m_fWidth; }
    bool Fits() const { return m_fWidth <= getClippingRegion().size.width; }

    // It comes in from the right and leaves to the left, at so many points a second.
    void Scroll(float speed, std::function<void()> done);
    // It stands in the middle.
    void Hold(float seconds, std::function<void()> done);

private:
    void Show(float x, FiniteTimeAction* action, std::function<void()> done);

    RefPtr<Node> m_pLine;
    float m_fWidth = 0;
};
