#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/bingo/Bingo_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesBingo() { AddSlotTheme<Bingo_GameView>(kSlotBingo); }
