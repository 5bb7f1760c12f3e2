// What flies over Jjbx's screen.
#pragma once

#include "framework/PZGameLayer.h"
#include "slots/effects/TrailFlight.h"

namespace SLOTCOMMON_NS {

class Jjbx_MainUILayer;

namespace Jjbx {
constexpr const char* kWildSkeleton = "eff_spine_jjbx_bf";
// The flight with the theme's band, which fades in so many seconds, and its sparks.
void FlySpark(Node* parent, TrailFlight flight, float fade, float sparkSeconds);
// Where one has landed.
void Burst(Node* parent, const Vec2& place);
}  // namespace Jjbx

// A wild splits into five, which fly to the pot.
class Jjbx_EffectWild : public PZGameLayer {
public:
    Jjbx_EffectWild(const Vec2& start, const Vec2& end, std::function<void()> onArrival)
        : m_ptStart(start), m_ptEnd(end), m_onArrival(std::move(onArrival)) {}
    void onEnter() override;

private:
    const Vec2 m_ptStart, m_ptEnd;
    const std::function<void()> m_onArrival;
};

// One more spin, on its way to their counter.
class Jjbx_EffectFlyFlag : public PZGameLayer {
public:
    Jjbx_EffectFlyFlag(Jjbx_MainUILayer* screen, const Vec2& start, const Vec2& end);
    void onEnter() override;
    virtual void CallBackFlyFlagEnd();

private:
    const Vec2 m_ptStart, m_ptEnd;
    const WeakRef<Jjbx_MainUILayer> m_pMainUILayer;
};

}  // namespace SLOTCOMMON_NS
