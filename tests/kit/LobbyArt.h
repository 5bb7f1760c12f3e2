// What the lobby is drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Beside this it needs the art of dialogs. Games 10 to 13, 80, 81, 87 and the list of mini games have
// pictures.
void WriteLobbyArt(const TempFolder& shipped);
