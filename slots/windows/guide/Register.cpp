#include "slots/effects/WindowParts.h"
#include "slots/windows/guide/Slot_NewPlayPoint.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsWindowsGuide() {
    AddSlotEffect(SlotWindow::kNewPlayerGuide,
                  [](Slot_BaseMainUILayer* screen, const WindowRequest& request) {
                      return make<Slot_NewPlayPoint>(screen, request.id);
                  });
}
