// Qilin, a slot game with tall symbols in frames, cascades, and a wheel of multipliers in free games.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/qilin/QilinCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kQilinCase); }
