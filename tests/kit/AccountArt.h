// What the windows around accounts are drawn with: logging in with an id, binding a phone, the second
// password.
#pragma once

#include "tests/kit/TempFolder.h"

// Beside this they need the art of dialogs.
void WriteAccountArt(const TempFolder& shipped);
