// What the slot lobby is drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Beside this it needs the art of the lobby and of slot games. Games 80 to 99 have pictures, and so has the
// placeholder for games to come. 85 is the large one.
void WriteSlotLobbyArt(const TempFolder& shipped);
