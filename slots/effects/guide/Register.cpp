/*
 * Ties the window kNewPlayerGuide to a function that makes its Slot_NewPlayPoint from the screen
 * and the request's id.
 */
#include "slots/effects/WindowParts.h"
#include "slots/effects/guide/Slot_NewPlayPoint.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsEffectsGuide() {
    AddSlotEffect(SlotWindow::kNewPlayerGuide,
                  [](Slot_BaseMainUILayer* screen, const WindowRequest& request) {
                      return make<Slot_NewPlayPoint>(screen, request.id);
                  });
}
