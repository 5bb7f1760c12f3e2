// Storm, a slot game of falling symbols with multiplier balls and four jackpots.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/storm/StormCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kStormCase); }
