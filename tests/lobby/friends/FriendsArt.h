// Outlines and texts for the windows of friends, mail and coin gifts.
#pragma once

#include "tests/kit/TempFolder.h"

// After the lobby's art and texts, to which it adds.
void WriteFriendsArt(const TempFolder& shipped);
