// Mmkf, a slot game in a cafe, with multiplying wilds and a turntable of free games.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/mmkf/MmkfCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kMmkfCase); }
