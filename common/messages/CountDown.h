// Seconds that run out before the player's eyes.
#pragma once

#include <functional>

#include "framework/framework.h"

// Calls `show` with the real seconds that are left, now and after each second, and `atEnd` instead of showing
// a 0. A new countdown of the node replaces the old one; it ends with the node's other timers.
void CountDown(Node* node, int seconds, std::function<void(int left)> show, std::function<void()> atEnd);
