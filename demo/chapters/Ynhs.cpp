// Ynhs, an upright slot game whose board of coins unlocks its upper rows.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/ynhs/YnhsCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kYnhsCase); }
