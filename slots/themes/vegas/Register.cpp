#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/vegas/Vegas_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesVegas() { AddSlotTheme<Vegas_GameView>(kSlotVegas); }
