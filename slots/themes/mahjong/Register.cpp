/*
 * Ties the root view of Mahjong to its slot number.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/mahjong/Mahjong_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesMahjong() { AddSlotTheme<Mahjong_GameView>(kSlotMahjong); }
