// Ace2, which adds star cards and a fifth multiplier to Ace.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/ace2/Ace2Case.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kAce2Case); }
