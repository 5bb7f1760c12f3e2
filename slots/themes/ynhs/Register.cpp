/*
 * Adds the game view of Ynhs to the slot themes under kSlotYnhs.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/ynhs/Ynhs_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesYnhs() { AddSlotTheme<Ynhs_GameView>(kSlotYnhs); }
