#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/storm/Storm_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesStorm() { AddSlotTheme<Storm_GameView>(kSlotStorm); }
