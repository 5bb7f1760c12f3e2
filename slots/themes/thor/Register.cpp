#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/thor/Thor_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesThor() { AddSlotTheme<Thor_GameView>(kSlotThor); }
