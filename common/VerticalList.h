// The usual list of rows that a finger scrolls.
#pragma once

#include "framework/framework.h"

// Lies with its lower left corner at that of the parent, bounces at its ends and has no scroll bar.
inline ui::ListView* AddVerticalList(Node* parent, const Size& size) {
    ui::ListView* list = ui::ListView::create();
    list->setDirection(ui::ScrollView::Direction::Vertical);
    list->setContentSize(size);
    list->setAnchorPoint({0, 0});
    list->setBounceEnabled(true);
    list->setScrollBarEnabled(false);
    parent->addChild(list);
    return list;
}
