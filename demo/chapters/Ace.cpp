// Ace, an upright slot game of cards with cascades and jokers.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/ace/AceCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kAceCase); }
