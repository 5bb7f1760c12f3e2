// Rara3, a slot game whose trains collect the coins of a board.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/rara3/Rara3Case.h"

using namespace SLOTCOMMON_NS;

void Play(Walk& walk) { PlayTheme(walk, kRara3Case, MoveSpeedButtonAside); }
