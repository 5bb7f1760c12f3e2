// The panel of a replay, which slots/windows/replay makes.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

namespace SlotWindow {
inline constexpr const char* kReplayPanel = "slot_replay";  // an ISlotReplayPanel
}  // namespace SlotWindow

class ISlotReplayPanel : public PZGameLayer {
public:
    virtual void SetEndNodeVisible() {}
};

}  // namespace SLOTCOMMON_NS
