#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/ace2/Ace2_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesAce2() { AddSlotTheme<Ace2_GameView>(kSlotAce2); }
