#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/bandito/Bandito_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesBandito() { AddSlotTheme<Bandito_GameView>(kSlotBandito); }
