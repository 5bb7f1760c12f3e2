// Vodo, an upright slot game with a wheel above its reels.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/vodo/VodoCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kVodoCase); }
