// Egypt, a slot game whose free games collect symbols that expand.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/egypt/EgyptCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kEgyptCase); }
