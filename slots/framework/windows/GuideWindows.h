// The guide for new players, which slots/windows/guide makes.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

namespace SlotWindow {
inline constexpr const char* kNewPlayerGuide = "slot_new_player";  // an ISlotNewPlayerGuide
inline constexpr const char* kGuideSymbol = "slot_guide_symbol";   // for that guide; kind is the symbol
}  // namespace SlotWindow

class ISlotNewPlayerGuide : public PZGameLayer {
public:
    virtual void SetPoints(const Vec2& bet, const Vec2& spin) {}  // first of all
    virtual void ShowGuideByIndex(int step) {}
};

}  // namespace SLOTCOMMON_NS
