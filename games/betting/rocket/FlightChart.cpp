/*
 * Turns seconds of flight into places and angles on the chart. ChartDistance gives the way to the
 * right, and getYOnCubicBezierCurve the height there, read from a curve that's sampled once and
 * kept.
 */
#include "games/betting/rocket/FlightChart.h"

#include <numbers>

namespace ns_brrocket {

namespace {

// From the corner to the origin.
std::vector<Vec2> SampleWay() {
    constexpr int kSegments = 2000;
    constexpr Vec2 kUpperPull{333, 14}, kLowerPull{82, -121};
    std::vector<Vec2> points;
    for (int i = 0; i <= kSegments; ++i) {
        const float s = static_cast<float>(i) / kSegments, r = 1 - s;
        points.push_back(kChartCorner * (r * r * r) + kUpperPull * (3 * r * r * s) +
                         kLowerPull * (3 * r * s * s) + kChartOrigin * (s * s * s));
    }
    return points;
}

}  // namespace

float getYOnCubicBezierCurve(float x) {
    static const std::vector<Vec2> way = SampleWay();
    // Samples run from right to left, so the first one not right of x is the closest; left of the
    // origin none is found.
    const auto point = std::ranges::find_if(way, [x](const Vec2& each) { return each.x <= x; });
    return point == way.end() ? kChartOrigin.y : point->y;
}

float ChartDistance(float seconds) {
    constexpr int kInCorner = 300;
    return seconds * (kChartCorner.x - kChartOrigin.x) / Room().GetNowTime(kInCorner);
}

float GetCrashRotation(float seconds) {
    constexpr float kSteepest = -60;
    // 0.13540462 is the natural logarithm of 1.145, so this is the slope of 1.145^seconds: 7
    // degrees at the start, held at 60 from about 19 seconds on.
    const float slope = 0.13540462f * std::pow(1.145f, seconds);
    return std::max(std::trunc(-std::atan(slope) * 180 / std::numbers::pi_v<float>), kSteepest);
}

BezierConfig WayDown(const Vec2& rocket, const Vec2& end) {
    const Vec2 origin = AtMiddle(kChartOrigin), way = rocket - origin;
    return {origin + Vec2{way.x * 0.77f, way.y * 0.563f}, origin + Vec2{way.x * 0.43f, way.y * 0.08f}, end};
}

}  // namespace ns_brrocket
