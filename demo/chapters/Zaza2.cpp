// Zaza2, the new version of Zezo, which has a highest win.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/zezo/ZezoCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kZaza2Case); }
