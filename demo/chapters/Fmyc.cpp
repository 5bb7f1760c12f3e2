// Fmyc, a slot game with wilds that climb, and three pots.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/fmyc/FmycCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kFmycCase); }
