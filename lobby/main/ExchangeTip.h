// A question about diamonds and what they are exchanged for.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "common/LobbyTexts.h"
#include "framework/framework.h"

struct ExchangeQuestion {
    int lobbyText = 0;
    std::vector<Node*> icons = {};  // for "[icon1]" and so on
    std::vector<int> numbers = {};  // for its placeholders
    int confirmCaption = kCaptionOk;
    std::function<void()> onConfirm = {};  // after it has closed
};

// Adds it to a window that covers the screen, and returns it; null without the art.
Node* AddExchangeTip(Node* window, const ExchangeQuestion& question);
Sprite* CreateDiamondIcon();
