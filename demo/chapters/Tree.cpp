// Tree, a slot game with wild reels, wild respins, and free games on a grid of coins.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/tree/TreeCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kTreeCase); }
