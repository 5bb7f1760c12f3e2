// Rivo2, a slot game with sticky wilds, respins with gears, and two pots.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/rivo2/Rivo2Case.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kRivo2Case); }
