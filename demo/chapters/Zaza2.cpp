// Zaza2, the new version of Zezo, which has a highest win.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/zezo/ZezoCase.h"

using namespace SLOTCOMMON_NS;

void Play(Walk& walk) {
    PlayTheme(walk, kZaza2Case, [](Walk& player) { MoveSpeedButton(player, {70, 290}); });
}
