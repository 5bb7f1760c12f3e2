/*
 * Registers Egypt_GameView as the theme behind the id kSlotEgypt.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/egypt/Egypt_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesEgypt() { AddSlotTheme<Egypt_GameView>(kSlotEgypt); }
