#include "engine/ui/WidgetLine.h"

namespace engine::ui {
namespace {

using Gravity = Widget::Gravity;

// Where something of this size lies between the edges `from` and `to`: at the first, in the middle, or at the
// other.
float across(float from, float to, float size, bool atEnd, bool inMiddle) {
    if (inMiddle) return (from + to - size) / 2;
    return atEnd ? to - size : from;
}

}  // namespace

float WidgetLine::lengthOf(std::span<const RefPtr<Widget>> widgets) const {
    float length = isColumn ? padding.top + padding.bottom : padding.left + padding.right;
    for (const RefPtr<Widget>& widget : widgets) {
        const Widget::Margin& margin = widget->getLayoutMargin();
        const Size& size = widget->getContentSize();
        length +=
            isColumn ? margin.top + size.height + margin.bottom : margin.left + size.width + margin.right;
    }
    return widgets.empty() ? length : length + spacing * static_cast<float>(widgets.size() - 1);
}

void WidgetLine::place(std::span<const RefPtr<Widget>> widgets, const Size& box) const {
    float next = isColumn ? box.height - padding.top : padding.left;
    for (const RefPtr<Widget>& widget : widgets) {
        const Widget::Margin& margin = widget->getLayoutMargin();
        const Size& size = widget->getContentSize();
        const Gravity wish =
            widget->getLayoutGravity() == Gravity::None ? gravity : widget->getLayoutGravity();
        Vec2 corner;  // the lower left one
        if (isColumn) {
            corner.x = across(padding.left + margin.left, box.width - padding.right - margin.right,
                              size.width, wish == Gravity::Right, wish == Gravity::CenterHorizontal);
            corner.y = next - margin.top - size.height;
            next = corner.y - margin.bottom - spacing;
        } else {
            corner.x = next + margin.left;
            corner.y = across(padding.bottom + margin.bottom, box.height - padding.top - margin.top,
                              size.height, wish != Gravity::Bottom, wish == Gravity::CenterVertical);
            next = corner.x + size.width + margin.right + spacing;
        }
        const Vec2 anchor =
            widget->isIgnoreAnchorPointForPosition() ? Vec2() : widget->getAnchorPointInPoints();
        widget->setPosition(corner + anchor);
    }
}

}  // namespace engine::ui
