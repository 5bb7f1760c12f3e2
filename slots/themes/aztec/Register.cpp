#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/aztec/Aztec_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesAztec() { AddSlotTheme<Aztec_GameView>(kSlotAztec); }
