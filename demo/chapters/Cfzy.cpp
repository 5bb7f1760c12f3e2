// Cfzy, a slot game with respins and a giant symbol.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/cfzy/CfzyCase.h"

void Play(Walk& walk) { SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kCfzyCase); }
