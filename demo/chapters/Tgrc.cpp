// Tgrc, a slot game of falling candies; in its free games bonus candies multiply the win.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/tgrc/TgrcCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kTgrcCase); }
