/*
 * Adds Fmyc's view to the slot themes under its id, kSlotFmyc.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/fmyc/Fmyc_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesFmyc() { AddSlotTheme<Fmyc_GameView>(kSlotFmyc); }
