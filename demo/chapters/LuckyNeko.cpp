// LuckyNeko, a slot game with tall symbols in frames, cascades, and cats that raise a multiplier.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/luckyneko/LuckyNekoCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kLuckyNekoCase); }
