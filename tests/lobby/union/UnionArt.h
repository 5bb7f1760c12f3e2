// What the windows of the union are drawn with, and their words.
#pragma once

#include "tests/kit/TempFolder.h"

// Beside this they need the art and the texts of a visit.
void WriteUnionArt(const TempFolder& shipped);
