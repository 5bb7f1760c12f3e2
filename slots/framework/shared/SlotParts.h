// Parts of a theme's screens, each made and put in its place.
#pragma once

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

template <class T>
T* PutNode(Node* parent, T* node, const Vec2& place, int z = 0) {
    node->setPosition(place);
    parent->addChild(node, z);
    return node;
}

inline Node* AddSlotStretched(Node* parent, const std::string& name, const Size& size, const Vec2& place,
                              const Rect& insets = {}, int z = 0) {
    return PutNode(parent, CreateSlotStretched(name, size, insets), place, z);
}

// In a bitmap font.
inline Label* AddSlotNumber(Node* parent, const std::string& font, const std::string& text, const Vec2& place,
                            float scale = 1) {
    Label* label = PutNode(parent, Label::createWithBMFont(font, text), place);
    label->setScale(scale);
    return label;
}

}  // namespace SLOTCOMMON_NS
