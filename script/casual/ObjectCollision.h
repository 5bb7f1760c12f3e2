// Whether a bullet or a blast meets a fish.
#pragma once

#include <span>

struct CollisionPoint {
    static constexpr int kFarthest = 1'000'000'000;  // from 0, so that no product overflows
    int x = 0, y = 0;
    bool operator==(const CollisionPoint&) const = default;
};

class ObjectCollision {
public:
    ObjectCollision() = delete;
    using Point = CollisionPoint;
    using Outline = std::span<const Point>;  // the last point joins the first

    // Whether a point of one lies in the other, which takes three points at least.
    static bool OccurCollision(Outline first, Outline second);
    enum Region { kOutside, kInside, kOnVertex, kOnEdge };
    // A point on an upright edge counts as inside or outside.
    static Region PtInRegion(Outline outline, int x, int y);
    // Whether an edge meets the circle's line: not if one of the two lies wholly in the other.
    static bool PtInCircle(Outline outline, Point centre, int radius);

    // Touching counts.
    static bool TwoLineIntersect(Point p1, Point p2, Point q1, Point q2);
    static bool TwoPolygonIntersect(Outline first, Outline second);
    // From q to the line through the other two.
    static float Distance(Point p1, Point p2, Point q);
    // The cross product of the ways from p0 to the other two.
    static double Mulpti(Point p0, Point p1, Point p2);
};
