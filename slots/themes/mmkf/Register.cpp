#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/mmkf/Mmkf_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesMmkf() { AddSlotTheme<Mmkf_GameView>(kSlotMmkf); }
