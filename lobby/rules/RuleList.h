// The lists in the window of rules: that of the games, and those of the texts.
#pragma once

#include "common/pieces/Pieces.h"

// With its lower left corner at that place.
inline ui::ListView* AddRuleList(Node* parent, const Vec2& place, const Size& size) {
    constexpr float kMostPull = 100;
    ui::ListView* list = AddVerticalList(parent, size);
    list->setPosition(place);
    list->setVerticalOutOfBoundsLimits(kMostPull, kMostPull);
    return list;
}

inline ui::Layout* AddRuleRow(ui::ListView* list, const Size& size) {
    ui::Layout* row = ui::Layout::create();
    row->setContentSize(size);
    list->pushBackCustomItem(row);
    return row;
}
