// Zezo, a slot game of falling symbols whose orbs multiply the win.
#include "demo/slots/ThemeChapter.h"
#include "tests/slots/themes/zezo/ZezoCase.h"

using namespace SLOTCOMMON_NS;

void Play(Walk& walk) {
    PlayTheme(walk, kZezoCase, [](Walk& player) { MoveSpeedButton(player, {70, 290}); });
}
