// Bubbles that explain something on the screen and point at it.
#pragma once

#include <string>

#include "framework/framework.h"

// Where the arrow is.
enum TipsSide { kArrowLeft, kArrowBottom, kArrowRight, kArrowTop };

struct TipsLook {
    int fontSize = 20;
    Color3B color = {255, 230, 169};
    int side = kArrowTop;
    int alignment = 0;   // of the text: 2 left, any other centred
    int arrow = 0;       // points along the upper or lower edge; 0 no arrow, from 10000 on the middle
    int bob = 6;         // points that it moves away from its target, again and again
    int maxWidth = 300;  // of a text without "!@", which then wraps
    std::string bubbleFrame = "VK_ty_bubble.png", arrowFrame = "VK_ty_bubble_jt.png";
    float arrowGap = 0;
};

class VK_QvLobbyTipsNode {
public:
    VK_QvLobbyTipsNode() = delete;

    // "!@" breaks the lines. The node's origin is where the arrow points. Null for an empty text.
    static Node* CreateTipsNode(const std::string& text, const TipsLook& look = {});
};
