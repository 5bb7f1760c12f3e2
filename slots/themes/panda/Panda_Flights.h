// What flies to the bar when a coin of Panda's bonus game is paid. Both remove themselves.
#pragma once

#include "slots/effects/Flights.h"

namespace SLOTCOMMON_NS {

namespace Panda {

// The skeleton of a coin that is paid, and its animations.
inline constexpr const char* kAwardAni = "eff_spine_slot_panda_respingj";
enum AwardClip { kAwardFlies, kAwardLeaves, kAwardLands };

}  // namespace Panda

class Panda_EffectBonus : public Node {
public:
    Panda_EffectBonus(const Vec2& start, const Vec2& target, std::function<void()> onArrival);
};

// Ten small coins in its wake.
class Panda_EffectEffectFlyGold : public Slot_BaseEffectFlyGold {
public:
    Panda_EffectEffectFlyGold(const Vec2& start, const Vec2& target);

    void onEnter() override;
    void scheduleBeginUpdate(float) override;

private:
    void CoinFly(Sprite* coin, int number);
};

}  // namespace SLOTCOMMON_NS
