#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/tgrc/Tgrc_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesTgrc() { AddSlotTheme<Tgrc_GameView>(kSlotTgrc); }
