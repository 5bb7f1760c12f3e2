// Placeholder art for the news: pop-ups, the board of events, the sign-in wheel and the bars.
#pragma once

#include "tests/kit/TempFolder.h"

void WriteNewsArt(const TempFolder& shipped);
