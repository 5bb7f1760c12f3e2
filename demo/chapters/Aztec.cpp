// Aztec, an upright slot game with tall symbols in frames, cascades and a rising multiplier.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/aztec/AztecCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kAztecCase); }
