// Widgets one below or beside the other, as lists and layouts put them.
#pragma once

#include <span>

#include "engine/ui/Widget.h"

namespace engine::ui {

struct WidgetLine {
    bool isColumn = true;  // from the top; otherwise a row from the left
    float spacing = 0;
    Widget::Margin padding{};
    // Where those without a wish of their own lie across the line.
    Widget::Gravity gravity = Widget::Gravity::None;

    // What they need along the line.
    float lengthOf(std::span<const RefPtr<Widget>> widgets) const;
    void place(std::span<const RefPtr<Widget>> widgets, const Size& box) const;
};

}  // namespace engine::ui
