#include "slots/framework/entry/SlotThemes.h"
#include "slots/online/vu777/VU777Zavoda_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsOnline() { AddSlotTheme<SLOTONLINE_NS::VU777Zavoda_GameView>(kSlotVU777Zavoda); }
