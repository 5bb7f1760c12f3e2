// The lists in the window of rules: that of the games, and those of the texts.
#pragma once

#include "common/pieces/Lists.h"

inline ui::ListView* AddRuleList(Node* parent, const Size& size, const Vec2& place) {
    constexpr float kMostPull = 100;
    ui::ListView* list = AddVerticalList(parent, size, place);
    list->setVerticalOutOfBoundsLimits(kMostPull, kMostPull);
    return list;
}

inline ui::Layout* AddRuleRow(ui::ListView* list, const Size& size) {
    ui::Layout* row = ui::Layout::create();
    row->setContentSize(size);
    list->pushBackCustomItem(row);
    return row;
}
