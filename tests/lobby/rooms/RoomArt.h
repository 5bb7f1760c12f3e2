// Placeholder art for the list of rooms and the panels of games.
#pragma once

#include "tests/kit/TempFolder.h"

void WriteRoomArt(const TempFolder& shipped);
