/*
 * Adds Qilin's game view to the slot themes under kSlotQilin.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/qilin/Qilin_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesQilin() { AddSlotTheme<Qilin_GameView>(kSlotQilin); }
