// Roma, a slot game with cascades, gems that win free games, and an arena.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/roma/RomaCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kRomaCase); }
