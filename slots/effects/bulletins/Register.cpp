#include "framework/Windows.h"
#include "slots/effects/bulletins/Slot_BaseBullLayer.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsEffectsBulletins() {
    Windows::Add(SlotWindow::kBulletins, [](const WindowRequest&) { return make<Slot_BaseBullLayer>(); });
}
