/*
 * Registers Vozo's game view as the slot theme kSlotVozo.
 */
#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/vozo/Vozo_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesVozo() { AddSlotTheme<Vozo_GameView>(kSlotVozo); }
