#include "slots/effects/TrailFlight.h"

#include <algorithm>
#include <cmath>

#include "common/pieces/Placing.h"

namespace SLOTCOMMON_NS {

namespace {

ActionInterval* Eased(ActionInterval* way, TrailFlight::Ease ease) {
    switch (ease) {
        case TrailFlight::kSineIn: return EaseSineIn::create(way);
        case TrailFlight::kSineOut: return EaseSineOut::create(way);
        case TrailFlight::kSineInOut: return EaseSineInOut::create(way);
        case TrailFlight::kSquareIn: return EaseIn::create(way, 2);
        default: return way;
    }
}

Steps WayOf(const TrailFlight& flight, std::optional<float> endScale) {
    Steps steps;
    steps.emplace_back(DelayTime::create(flight.delay));
    if (flight.via) steps.emplace_back(MoveTo::create(flight.via->seconds, flight.via->place));
    ActionInterval* way = MoveTo::create(flight.seconds, flight.to);
    if (flight.curve)
        way = BezierTo::create(flight.seconds, {flight.curve->front(), flight.curve->back(), flight.to});
    if (endScale) way = Spawn::create(way, ScaleTo::create(flight.seconds, *endScale));
    steps.emplace_back(Eased(way, flight.ease));
    return steps;
}

void RunAndGo(Node* node, Steps steps, float stay) {
    steps.emplace_back(DelayTime::create(stay));
    steps.emplace_back(RemoveSelf::create());
    node->runAction(Sequence::create(std::move(steps)));
}

void AddSparks(Node* cargo, const TrailFlight::Sparks& look) {
    for (const std::string& file : look.files) {
        ParticleSystem* sparks = ParticleSystem::create(file);
        sparks->setDuration(look.seconds);
        PutAt(cargo, sparks, look.place, look.z);
        if (look.showAfter <= 0) continue;
        sparks->setVisible(false);
        sparks->runAction(Sequence::create(DelayTime::create(look.showAfter), Show::create()));
    }
}

void FaceWay(Node* cargo) {
    constexpr float kDegreesARadian = 180 / 3.14f;
    const auto turn = [cargo, last = cargo->getPosition()](float) mutable {
        const Vec2 move = cargo->getPosition() - std::exchange(last, cargo->getPosition());
        cargo->setRotation(std::atan2(move.x, move.y) * kDegreesARadian);
    };
    cargo->schedule(turn, "face way");
}

}  // namespace

Node* FlyWithTrail(Node* parent, const TrailFlight& flight) {
    if (!flight.trail.picture.empty())
        RunAndGo(AddTrail(parent, flight.trail, flight.from), WayOf(flight, {}), flight.trail.stay);

    Node* cargo = PutAt(parent, flight.cargo ? flight.cargo : Node::create(), flight.from, flight.z);
    AddSparks(cargo, flight.sparks);
    if (flight.facesWay) FaceWay(cargo);
    Steps steps = WayOf(flight, flight.endScale);
    if (flight.onArrival) steps.emplace_back(CallFunc::create(flight.onArrival));
    RunAndGo(cargo, std::move(steps), flight.stay);
    return cargo;
}

MotionStreak* AddTrail(Node* parent, const TrailFlight::Trail& trail, const Vec2& place) {
    MotionStreak* band = MotionStreak::create(trail.fade, 1, trail.width, trail.color, trail.picture);
    band->setBlendFunc(trail.isAdditive ? BlendFunc::ADDITIVE : BlendFunc::ALPHA_PREMULTIPLIED);
    band->setPosition(place);
    (trail.parent ? trail.parent : parent)->addChild(band, trail.z, "emitterTuowei");
    return band;
}

float FlightSeconds(const Vec2& from, const Vec2& to, float secondsAPoint, float least, float most) {
    return std::clamp(from.distance(to) * secondsAPoint, least, most);
}

Vec2 SwarmPlace(int member, const Vec2& middle, const Vec2& spread) {
    const float x = spread.x + Random::between(0, 4), y = spread.y + Random::between(0, 4);
    const Vec2 places[kSwarmSize] = {{-x, y}, {0, y + 18}, {x, y}, {x + 10, -y}, {-x - 10, -y}};
    return middle + places[member % kSwarmSize];
}

TrailFlight::Curve SwarmCurve(int member, const Vec2& middle, const Vec2& place, const Vec2& target) {
    constexpr int kUpperMembers = 3;
    constexpr float kNearTarget = 170;
    float out = (place.x - middle.x) * 1.3f;
    if (member < kUpperMembers && target.y - place.y < kNearTarget) out += out < 0 ? 20 : -20;
    const Vec2 bends[kSwarmSize] = {
        {out - 150, 150}, {0, 150}, {out + 150, 150}, {out + 150, 20}, {out - 150, 20}};
    return {place + Vec2(out, place.y - middle.y), place + bends[member % kSwarmSize]};
}

}  // namespace SLOTCOMMON_NS
