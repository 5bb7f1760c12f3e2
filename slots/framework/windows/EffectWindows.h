// What slots/effects makes for the screen: wins, and things that fly.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

namespace SlotWindow {
inline constexpr const char* kFreeGameWin = "slot_free_game_win";  // kind: its spins; amount: its coins
inline constexpr const char* kBigWin = "slot_big_win";    // kind: its level; amount; with the usual sounds
inline constexpr const char* kMaxWin = "slot_max_win";    // kind: its multiple; amount; text: its sound
inline constexpr const char* kFlyGold = "slot_fly_gold";  // id: the flight; kind: its animation
inline constexpr const char* kFlyFlag = "slot_fly_flag";  // an ISlotFlight
inline constexpr const char* kDropPropFlight =
    "slot_drop_prop";  // an ISlotFlight; id: the prop, kind: activity
}  // namespace SlotWindow

// The theme's effects above the reels.
class ISlotEffectMain : public PZGameLayer {
public:
    // Ends with the screen's CallBackUserLoginOK, which lets the player spin.
    virtual void playEnterEffect() = 0;
    virtual void removeItemEffect() {}
};

// Something that flies over the screen and tells it when it has arrived.
class ISlotFlight : public PZGameLayer {
public:
    virtual void initFlagInfo(const Vec2& from, const Vec2& to) {}
    virtual void InitDropPropData(const Vec2& to, int propId, int value1, int value2) {}
};

}  // namespace SLOTCOMMON_NS
