// Thor, a slot game whose hammer strikes reels wild, and whose free games are staked on a turntable.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/thor/ThorCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kThorCase); }
