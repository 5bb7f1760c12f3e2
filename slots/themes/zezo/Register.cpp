#include "slots/framework/entry/SlotThemes.h"
#include "slots/themes/zezo/Zezo_GameView.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsThemesZezo() {
    AddSlotTheme<Zezo_GameView>(kSlotZezo);
    AddSlotTheme<Zaza2_GameView>(kSlotZaza2);
}
