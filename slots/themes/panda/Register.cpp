#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/panda/Panda_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesPanda() { AddSlotTheme<Panda_GameView>(kSlotPanda); }
