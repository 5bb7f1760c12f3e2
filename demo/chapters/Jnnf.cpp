// Jnnf, an upright slot game with three pots and an ox game.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/jnnf/JnnfCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kJnnfCase); }
