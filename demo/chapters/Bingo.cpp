// Bingo, an upright slot game whose spins fill a bingo card.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/bingo/BingoCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kBingoCase); }
