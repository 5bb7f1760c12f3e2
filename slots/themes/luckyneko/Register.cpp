#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/luckyneko/LuckyNeko_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesLuckyneko() { AddSlotTheme<LuckyNeko_GameView>(kSlotLuckyNeko); }
