// Vozo, a slot game with a choice of free games and a pick for four jackpots.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/vozo/VozoCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kVozoCase); }
