// The chart in which the rocket flies. Points are seen from the middle of the scene.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

inline constexpr Vec2 kChartOrigin{-236, -147}, kChartCorner{495, 178};

// The height of the rocket's way from the origin to the far corner.
float getYOnCubicBezierCurve(float x);
// How far to the right it gets in so many seconds; it's in the corner at 3.00x.
float ChartDistance(float seconds);
// Degrees by which it points upwards after so many seconds; they're negative.
float GetCrashRotation(float seconds);
// For who jumps off there: back along its way, to that end. These are points of the scene.
BezierConfig WayDown(const Vec2& rocket, const Vec2& end);

// For a part that moves in planned steps: takes one, if any is left.
inline bool TakeStep(int& steps) { return steps > 0 && steps--; }

}  // namespace ns_brrocket
