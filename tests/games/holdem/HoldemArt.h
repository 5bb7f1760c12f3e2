// Placeholder art, texts and tables of bonus hold'em.
#pragma once

#include "tests/kit/TempFolder.h"

void WriteHoldemArt(const TempFolder& shipped);
// In the rows for three, four and five table cards a made hand has 10 for each class and 1, 2 or 3 more;
// draws have their field's number, on the turn with 20 more.
void WriteStrengthTable(const TempFolder& shipped);
