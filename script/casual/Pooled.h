// What the nodes of the pool have in common.
#pragma once

#include "framework/framework.h"

// Counts the objects of a class, for scripts that look for leaks.
template <class T>
struct MemChecked {
    MemChecked() { ++m_iMemCheckCount; }
    MemChecked(const MemChecked&) = delete;
    ~MemChecked() { --m_iMemCheckCount; }
    static inline int m_iMemCheckCount = 0;
};

// Undoes what the node's last user may have done to its shape; place, rotation and colour stay.
inline void ResetShape(Node& node) {
    node.setScale(1);
    node.setAnchorPoint({0.5f, 0.5f});
    node.setSkewX(0);
    node.setSkewY(0);
    node.setOpacity(255);
    node.setVisible(true);
}

// The same, and the sprite is white and isn't mirrored.
inline void ResetSprite(Sprite& sprite) {
    ResetShape(sprite);
    sprite.setFlippedX(false);
    sprite.setFlippedY(false);
    sprite.setColor(Color3B::WHITE);
}
