// Where players type a line of text in the lobby's windows.
#pragma once

#include <string>

#include "framework/framework.h"

struct FieldLook {
    Size area;  // what takes taps and shows the text
    float fontSize = 30;
    Color4B hintColor, textColor;
    int mostCharacters = 20, mostBytes = 0;  // 0 is no limit
    bool wraps = false;                      // onto several lines
};

// In the system's font, with a cursor. The hint shows while it's empty.
ui::TextField* CreateTextField(const std::string& hint, const FieldLook& look);
