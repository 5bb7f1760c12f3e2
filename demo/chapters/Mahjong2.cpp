// Mahjong2, a slot game of falling tiles with a dragon in its free spins.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/mahjong2/Mahjong2Case.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kMahjong2Case); }
