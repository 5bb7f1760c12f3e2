/*
 * Plays two timed flights as nodes that start on construction, call back on arrival and then
 * remove themselves. The scatter travels along a curve with a trail, while the respin value lights
 * up at its cell and then shoots a beam.
 */
#include "slots/themes/vegas/Vegas_Flights.h"

#include "framework/RunLater.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/vegas/VegasArt.h"

namespace SLOTCOMMON_NS {

Vegas_BounsFly::Vegas_BounsFly(const Vec2& start, const Vec2& end, std::function<void()> onArrival) {
    constexpr int kFlyingScatter = 3;
    constexpr float kWait = 0.5f;
    setName("scatter_flight");
    Slot_BaseSound::PlayEffectSound("vegas2_collect1");
    // Delayed by the same half second as the flight, so this sound marks the take-off; arrival
    // follows at about 1.3 seconds.
    Slot_BaseSound::PlayEffectSound("vegas2_collect2", kWait);
    ExSkeletonAnimation* scatter = CreateSkeleton(Vegas::kMeterEffects);
    PlayMotion(scatter, {kFlyingScatter});
    FlyWithTrail(this, {.from = start,
                        .to = end,
                        .delay = kWait,
                        .seconds = 0.8f,
                        .curve = TrailFlight::Curve{start, Vec2((start.x + end.x) / 4, start.y + 250)},
                        .ease = TrailFlight::kSineIn,
                        .cargo = scatter,
                        .endScale = 0.5f,
                        .onArrival = [this, onArrival = std::move(onArrival)] {
                            // The callback runs before the removal, so the flight is still on
                            // screen when the caller reacts.
                            onArrival();
                            Slot_BaseSound::PlayEffectSound("vegas2_collect3");
                            runAction(RemoveSelf::create());
                        }});
}

Vegas_RespinFly::Vegas_RespinFly(bool isBigCell, const Vec2& start, const Vec2& end,
                                 std::function<void()> onArrival) {
    AddSkeleton(this, Vegas::kCollectEffects, {"a_1"}, start)->setScale(isBigCell ? 3 : 1);
    Slot_BaseSound::PlayEffectSound("vegas2_respin_fly1");
    // The beam appears at 0.4 seconds and the callback runs at 1.1. The lambda copies both points,
    // since the references would be dangling by then.
    runAction(Sequence::create(DelayTime::create(0.4f), CallFunc::create([=, this] { AddBeam(start, end); }),
                               DelayTime::create(0.7f), CallFunc::create(std::move(onArrival)),
                               RemoveSelf::create()));
}

void Vegas_RespinFly::AddBeam(const Vec2& start, const Vec2& end) {
    constexpr float kBeamLength = 648, kDegrees = 180 / 3.14f;
    // The way is taken as going down, with the start above the end. From (100, 400) to (-200, 0),
    // dx is 300 and dy 400: the beam is centred at (-50, 200), scaled to 500 / 648 and turned by
    // about 127 degrees.
    const float dx = start.x - end.x, dy = std::abs(start.y - end.y);
    Node* beam = AddSkeleton(this, Vegas::kCollectEffects, {"a_2"}, start - Vec2(dx, dy) / 2);
    beam->setScale(std::hypot(dx, dy) / kBeamLength);
    beam->setRotation(90 + std::atan2(dx, dy) * kDegrees);
    Slot_BaseSound::PlayEffectSound("vegas2_respin_fly2");
}

}  // namespace SLOTCOMMON_NS
