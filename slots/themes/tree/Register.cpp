/*
 * Enters Tree's game view among the slot themes under kSlotTree.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/tree/Tree_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesTree() { AddSlotTheme<Tree_GameView>(kSlotTree); }
