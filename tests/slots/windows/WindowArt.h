// What the windows around a slot game are drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Beside this they need the art of the lobby and of slot games. Game 80 has a logo and backgrounds.
void WriteSlotWindowArt(const TempFolder& shipped);
