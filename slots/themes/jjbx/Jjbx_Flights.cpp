#include "slots/themes/jjbx/Jjbx_Flights.h"

#include <cmath>

#include "common/pieces/Skeletons.h"
#include "slots/themes/jjbx/Jjbx_MainUILayer.h"

namespace SLOTCOMMON_NS {

// After these all of a flight is over, and its layer goes.
constexpr float kFlightLayerSeconds = 4;

void Jjbx::FlySpark(Node* parent, TrailFlight flight, float fade, float sparkSeconds) {
    flight.trail = {.picture = "jjbx_tuowei.png", .fade = fade, .stay = flight.stay};
    flight.sparks = {.files = {"eff_jjbx_fly_lizi.plist"}, .seconds = sparkSeconds};
    FlyWithTrail(parent, flight);
}

void Jjbx::Burst(Node* parent, const Vec2& place) {
    FlashSkeleton(parent, "eff_spine_jjbx_bbg_bao", 0, place);
}

void Jjbx_EffectWild::onEnter() {
    PZGameLayer::onEnter();
    for (int member = 0; member < kSwarmSize; ++member) {
        ExSkeletonAnimation* copy = CreateSkeleton(Jjbx::kWildSkeleton);
        copy->setScale(1.1f);
        const Vec2 spread = SwarmPlace(member, m_ptStart, {53, 36});
        FlyWithTrail(this, {.from = m_ptStart,
                            .to = m_ptEnd,
                            .via = {{spread, 0.23f}},
                            .seconds = 0.85f,
                            .curve = SwarmCurve(member, m_ptStart, spread, m_ptEnd),
                            .cargo = copy,
                            .facesWay = true,
                            .onArrival = member == kSwarmSize - 1 ? m_onArrival : nullptr});
        PlayMotion(copy, {.loop = 2});
    }
    RemoveAfter(this, kFlightLayerSeconds);
}

Jjbx_EffectFlyFlag::Jjbx_EffectFlyFlag(Jjbx_MainUILayer* screen, const Vec2& start, const Vec2& end)
    : m_ptStart(start), m_ptEnd(end), m_pMainUILayer(screen) {}

// It hops up first.
void Jjbx_EffectFlyFlag::onEnter() {
    PZGameLayer::onEnter();
    const Vec2 hop((m_ptEnd.x - m_ptStart.x) * 0.2f, 50), top = m_ptStart + hop;
    const Vec2 onward = top + Vec2(std::trunc(hop.x), hop.y);
    const float beyond = m_ptEnd.x + (std::trunc(hop.x) < 0 ? -50 : 50);
    Jjbx::FlySpark(this,
                   {.from = m_ptStart,
                    .to = m_ptEnd,
                    .delay = 0.15f,
                    .via = {{top, 0.16f}},
                    .seconds = 0.7f,
                    .curve = {{onward, Vec2((beyond + onward.x) / 2, top.y)}},
                    .stay = 0.3f,
                    .onArrival = [this] { CallBackFlyFlagEnd(); }},
                   0.35f, 1.2f);
    RemoveAfter(this, kFlightLayerSeconds);
}

void Jjbx_EffectFlyFlag::CallBackFlyFlagEnd() {
    Jjbx::Burst(this, m_ptEnd);
    if (m_pMainUILayer) m_pMainUILayer->CallBackAddSpinFlyAniEnd();
}

}  // namespace SLOTCOMMON_NS
