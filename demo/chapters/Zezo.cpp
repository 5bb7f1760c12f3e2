// Zezo, a slot game of falling symbols whose orbs multiply the win.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/zezo/ZezoCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kZezoCase); }
