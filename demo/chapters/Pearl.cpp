// Pearl, a slot game whose pearls multiply, with a choice among seven kinds of free games.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/pearl/PearlCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kPearlCase); }
