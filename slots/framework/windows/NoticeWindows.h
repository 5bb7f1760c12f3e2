// What tells of other players: slots/windows/bulletins and ranking, and lobby/shop/vip.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

namespace SlotWindow {
inline constexpr const char* kBulletins = "slot_bulletins";  // an ISlotBulletins
inline constexpr const char* kVipNotice = "pIntoGameTips";   // an INoticeBar
inline constexpr const char* kRanking = "slot_ranking";
}  // namespace SlotWindow

// The banner of other players' wins.
class ISlotBulletins : public PZGameLayer {
public:
    virtual void showBull() {}  // one more waits in the logic's list
};

}  // namespace SLOTCOMMON_NS
