// Rara3, a slot game whose trains collect the coins of a board.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/rara3/Rara3Case.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kRara3Case); }
