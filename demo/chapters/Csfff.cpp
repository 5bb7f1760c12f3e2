// Csfff, a slot game whose feature wilds and bats turn whole reels wild.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/csfff/CsfffCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kCsfffCase); }
