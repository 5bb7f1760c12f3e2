// What the card of a player is drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

void WriteCardArt(const TempFolder& shipped);
