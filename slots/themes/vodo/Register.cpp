/*
 * Enters Vodo's root view among the slot themes under kSlotVodo.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/vodo/Vodo_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesVodo() { AddSlotTheme<Vodo_GameView>(kSlotVodo); }
