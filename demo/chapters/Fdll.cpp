// The slot game Fdll: mysteries, lucky bags, jackpots and the free games of its three gods.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/fdll/FdllCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kFdllCase); }
