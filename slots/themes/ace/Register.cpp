#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/ace/Ace_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesAce() { AddSlotTheme<Ace_GameView>(kSlotAce); }
