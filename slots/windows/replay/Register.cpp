#include "slots/effects/WindowParts.h"
#include "slots/windows/replay/Slot_ReplayLayer.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsWindowsReplay() { AddSlotEffect<Slot_ReplayLayer>(SlotWindow::kReplayPanel); }
