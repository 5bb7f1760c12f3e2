#include "slots/effects/WindowParts.h"
#include "slots/effects/replay/Slot_ReplayLayer.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsEffectsReplay() { AddSlotEffect<Slot_ReplayLayer>(SlotWindow::kReplayPanel); }
