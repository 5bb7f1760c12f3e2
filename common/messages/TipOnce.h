// Bubbles that explain something the first time that it's seen.
#pragma once

#include <string>

#include "common/messages/VK_QvLobbyTipsNode.h"

struct TimedTip {
    std::string name;  // of its node; an older one of that name goes
    std::string text;
    TipsLook look;
    Vec2 place;
    float seconds = 5;  // with 0 it stays until its owner removes it
    int z = 20;
};

// Null for an empty text.
Node* ShowTimedTip(Node* parent, const TimedTip& tip);
// The same, unless that setting says that it has been shown; it says so from now on.
Node* TipOnce(const std::string& setting, Node* parent, const TimedTip& tip);
