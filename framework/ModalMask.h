// The dark veil behind a window.
#pragma once

#include <functional>

#include "framework/framework.h"

// Darkens the whole screen behind the window and takes all touches that the window's own parts don't want. A
// tap on it may do something, such as closing the window.
LayerColor* AddModalMask(Node* window, uint8_t opacity = 200, std::function<void()> onTap = {});
