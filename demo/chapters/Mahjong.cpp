// Mahjong, a slot game of falling tiles whose golden ones turn wild.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/mahjong/MahjongCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kMahjongCase); }
