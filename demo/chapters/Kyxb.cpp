// Kyxb, a slot game whose multiplier doubles with each cascade.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/kyxb/KyxbCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kKyxbCase); }
