#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/jnnf/Jnnf_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesJnnf() { AddSlotTheme<Jnnf_GameView>(kSlotJnnf); }
