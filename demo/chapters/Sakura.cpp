// Sakura, a slot game with tall symbols, cascades, and doors that hide multipliers.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/sakura/SakuraCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kSakuraCase); }
