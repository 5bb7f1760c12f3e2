#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/sakura/Sakura_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesSakura() { AddSlotTheme<Sakura_GameView>(kSlotSakura); }
