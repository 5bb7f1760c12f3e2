// Panda, a slot game whose free games and respins are played on four machines.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/panda/PandaCase.h"

using namespace SLOTCOMMON_NS;

void Play(Walk& walk) { PlayTheme(walk, kPandaCase, MoveSpeedButtonAside); }
