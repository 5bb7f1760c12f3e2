#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/csfff/Csfff_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesCsfff() { AddSlotTheme<Csfff_GameView>(kSlotCsfff); }
