/*
 * Registers Cfzy's game view as the slot theme for kSlotCfzy.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/cfzy/Cfzy_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesCfzy() { AddSlotTheme<Cfzy_GameView>(kSlotCfzy); }
