/*
 * Registers Mahjong2's game view with the slot framework under kSlotMahjong2.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/mahjong2/Mahjong2_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesMahjong2() { AddSlotTheme<Mahjong2_GameView>(kSlotMahjong2); }
