/*
 * Calling this function ties Xrzm's root view to its id.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/xrzm/Xrzm_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesXrzm() { AddSlotTheme<Xrzm_GameView>(kSlotXrzm); }
