// Vegas, a slot game with respins for money cells, a pick bonus, and a giant symbol in its free games.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/vegas/VegasCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kVegasCase); }
