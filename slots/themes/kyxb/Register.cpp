#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/kyxb/Kyxb_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesKyxb() { AddSlotTheme<Kyxb_GameView>(kSlotKyxb); }
