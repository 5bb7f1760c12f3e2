/*
 * Enters Roma_GameView as the theme for kSlotRoma.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/roma/Roma_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesRoma() { AddSlotTheme<Roma_GameView>(kSlotRoma); }
