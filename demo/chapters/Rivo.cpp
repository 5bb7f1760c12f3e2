// Rivo, a slot game whose wilds fill a pot of jackpots.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/rivo/RivoCase.h"

void Play(Walk& walk) {
    SLOTCOMMON_NS::PlayTheme(walk, SLOTCOMMON_NS::kRivoCase, SLOTCOMMON_NS::LetTipsPass);
}
