#include "framework/Windows.h"
#include "slots/windows/bulletins/Slot_BaseBullLayer.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsWindowsBulletins() {
    Windows::Add(SlotWindow::kBulletins, [](const WindowRequest&) { return make<Slot_BaseBullLayer>(); });
}
