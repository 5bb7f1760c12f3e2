#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/jjbx/Jjbx_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesJjbx() { AddSlotTheme<Jjbx_GameView>(kSlotJjbx); }
