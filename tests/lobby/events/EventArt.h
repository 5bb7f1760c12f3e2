// What the activities and the widgets in games are drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// Beside the art of the lobby and the shop.
void WriteEventArt(const TempFolder& shipped);
