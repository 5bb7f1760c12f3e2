// The dark veil behind a window.
#pragma once

#include "framework/framework.h"

// Darkens everything behind `window` and takes the touches that its own buttons don't want. It's the child of
// the window that lies behind all others at the time.
LayerColor* AddModalMask(Node* window, uint8_t opacity = 200);
