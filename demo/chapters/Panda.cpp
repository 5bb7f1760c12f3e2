// Panda, a slot game whose free games and respins are played on four machines.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/panda/PandaCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kPandaCase); }
