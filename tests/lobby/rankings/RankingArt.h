// What the rankings, replays, the race for coins and the slot challenge are drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Beside this they need the art of the lobby. Games 44, 46, 49, 80 and 87 have icons.
void WriteRankingArt(const TempFolder& shipped);
