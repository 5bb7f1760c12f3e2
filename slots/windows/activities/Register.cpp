#include "slots/effects/WindowParts.h"
#include "slots/windows/activities/Slot_BaseJbdjCxAni.h"
#include "slots/windows/activities/Slot_CommonActivity.h"
#include "slots/windows/activities/Slot_DropPropFlyAni.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsWindowsActivities() {
    AddSlotEffect<Slot_CommonActivity>(SlotWindow::kActivityBar);
    AddSlotEffect(SlotWindow::kDropPropFlight,
                  [](Slot_BaseMainUILayer* screen, const WindowRequest& request) {
                      return make<Slot_DropPropFlyAni>(screen, request.kind);
                  });
    AddSlotEffect(SlotWindow::kPropBagWin, [](Slot_BaseMainUILayer* screen, const WindowRequest& request) {
        return make<Slot_BaseJbdjCxAni>(screen, request.amount);
    });
}
