// Something that flies across a slot game, with a band and sparks behind it.
#pragma once

#include <array>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// Places are the parent's, times are seconds. What is left empty isn't there.
//
//     FlyWithTrail(this, {.from = PlaceOf(cell), .to = kCounter, .delay = 0.1f, .seconds = 0.4f,
//                         .trail = {.picture = "tail.png", .stay = 0.3f},
//                         .sparks = {.files = {"sparks.plist"}, .seconds = 0.7f},
//                         .onArrival = [this] { Count(); }});
struct TrailFlight {
    using Curve = std::array<Vec2, 2>;  // its control points
    enum Ease { kEven, kSineIn, kSineOut, kSineInOut, kSquareIn };
    struct Stopover {
        Vec2 place;
        float seconds;
    };
    struct Trail {
        std::string picture = {};
        float fade = 0.3f, width = 29;
        Color3B color = Color3B::WHITE;
        bool isAdditive = false;
        float stay = 0;  // after its arrival
        int z = 0;
        Node* parent = nullptr;  // if it isn't that of the flight
    };
    // They ride on what flies.
    struct Sparks {
        std::vector<std::string> files = {};
        float seconds = 4;
        Vec2 place = {};
        int z = -2;
        float showAfter = 0;
    };

    // --- its way: it waits, goes straight to the stopover, and then flies
    Vec2 from = {}, to = {};
    float delay = 0;
    std::optional<Stopover> via = {};
    float seconds = 0.3f;
    std::optional<Curve> curve = {};
    Ease ease = kEven;

    // --- what flies; it has no parent yet. Null is an empty node.
    Node* cargo = nullptr;
    int z = 0;
    std::optional<float> endScale = {};
    bool facesWay = false;  // its top points to where it goes
    float stay = 0;         // after its arrival

    Trail trail = {};
    Sparks sparks = {};
    std::function<void()> onArrival = {};
};

// Answers what flies. All of it removes itself; a flight that is removed before doesn't arrive.
Node* FlyWithTrail(Node* parent, const TrailFlight& flight);
// The band alone, for ways of a theme's own. It's named "emitterTuowei".
MotionStreak* AddTrail(Node* parent, const TrailFlight::Trail& trail, const Vec2& place);
// For a flight whose time goes by its length.
float FlightSeconds(const Vec2& from, const Vec2& to, float secondsAPoint, float least, float most);

// --- five things that stand around a place, three above and two below, and fan out on their way up
constexpr int kSwarmSize = 5;
// `spread` is the least distance to the sides and in height; chance adds a little.
Vec2 SwarmPlace(int member, const Vec2& middle, const Vec2& spread = {30, 10});
TrailFlight::Curve SwarmCurve(int member, const Vec2& middle, const Vec2& place, const Vec2& target);

}  // namespace SLOTCOMMON_NS
