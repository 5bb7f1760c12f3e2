// Bandito, a slot game with cascades and a wheel of multipliers.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/bandito/BanditoCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kBanditoCase); }
