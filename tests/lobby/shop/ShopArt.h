// What the shop, its offers, the VIP windows and the bag are drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Beside this it needs the art of the lobby and of dialogs.
void WriteShopArt(const TempFolder& shipped);
void WriteMallArt(const TempFolder& shipped);
