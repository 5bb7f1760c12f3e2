// Xrzm, a slot game of falling symbols whose multipliers fly to the win.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/xrzm/XrzmCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kXrzmCase); }
