// What the player's profile is drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Beside this it needs the art of dialogs, and of the windows around accounts.
void WriteProfileArt(const TempFolder& shipped);
