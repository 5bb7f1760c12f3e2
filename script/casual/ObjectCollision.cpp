/*
 * Tests outlines, circles and lines against each other without storing anything between calls.
 * OccurCollision looks for corners inside the other outline, so it misses two bars that cross like
 * a plus sign; TwoPolygonIntersect compares edges, so it misses an outline wholly inside the
 * other. The circle, line and distance tests rest on Mulpti, whose sign tells on which side a
 * point lies.
 */
#include "script/casual/ObjectCollision.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

namespace {

using Outline = ObjectCollision::Outline;

// The dot product of the ways from p0 to the other two.
double Along(CollisionPoint p0, CollisionPoint p1, CollisionPoint p2) {
    return static_cast<double>(p1.x - p0.x) * (p2.x - p0.x) +
           static_cast<double>(p1.y - p0.y) * (p2.y - p0.y);
}

double SquaredDistance(CollisionPoint from, CollisionPoint to) { return Along(from, to, to); }

template <class Condition>
bool AnyEdge(Outline outline, Condition condition) {
    for (size_t index = 0; index < outline.size(); ++index) {
        if (condition(outline[index], outline[(index + 1) % outline.size()])) return true;
    }
    return false;
}

bool HoldsAnyPoint(Outline region, Outline points) {
    return region.size() >= 3 && std::ranges::any_of(points, [&](CollisionPoint point) {
               return ObjectCollision::PtInRegion(region, point.x, point.y) != ObjectCollision::kOutside;
           });
}

bool RangesOverlap(int a1, int a2, int b1, int b2) {
    return std::max(a1, a2) >= std::min(b1, b2) && std::max(b1, b2) >= std::min(a1, a2);
}

}  // namespace

bool ObjectCollision::OccurCollision(Outline first, Outline second) {
    return HoldsAnyPoint(first, second) || HoldsAnyPoint(second, first);
}

// Counts how often the outline crosses the ray from the point to the right. A corner that only touches the
// ray counts twice.
ObjectCollision::Region ObjectCollision::PtInRegion(Outline outline, int x, int y) {
    const size_t count = outline.size();
    int crossings = 0;
    for (size_t index = 0; index < count; ++index) {
        const Point a = outline[index], b = outline[(index + 1) % count];
        if (std::max(a.x, b.x) < x || !RangesOverlap(a.y, b.y, y, y)) continue;
        if (a == Point{x, y} || b == Point{x, y}) return kOnVertex;
        const int nextY = outline[(index + 2) % count].y;
        if (a.y == y && b.y == y) {
            if (std::min(a.x, b.x) < x) return kOnEdge;
            crossings += outline[(index + count - 1) % count].y != nextY;
            ++index;
        } else if (a.y == y) {
            // The edge that leaves a corner on the ray counts it. The edge that arrives counts it
            // once more if both lie on the same side, which makes 2 for a touch and 1 for a
            // passage.
            crossings += a.x > x;
        } else if (b.y == y) {
            crossings += b.x >= x && ((a.y < y && nextY < y) || (a.y > y && nextY > y));
        } else if (std::min(a.x, b.x) >= x) {
            ++crossings;
        } else {
            // Rounded towards a.x: from (0, 0) to (10, 20) at a y of 5 it's 2 rather than 2.5, so
            // (2, 5) is on the edge.
            const int64_t crossing = a.x + int64_t{y - a.y} * (b.x - a.x) / (b.y - a.y);
            if (crossing == x) return kOnEdge;
            crossings += crossing > x;
        }
    }
    return crossings % 2 == 0 ? kOutside : kInside;
}

// Whether any edge has a point that isn't outside. Edges wholly inside count too, or a blast would spare what
// stands in its middle.
bool ObjectCollision::PtInCircle(Outline outline, Point centre, int radius) {
    const double limit = static_cast<double>(radius) * radius;
    return radius >= 0 && AnyEdge(outline, [&](Point a, Point b) {
               const double toA = SquaredDistance(centre, a), toB = SquaredDistance(centre, b);
               if (std::min(toA, toB) <= limit) return true;
               // The foot of the perpendicular from the centre lies between a and b; otherwise an
               // end is nearest, and those were tested above.
               const bool passesBy = Along(a, b, centre) > 0 && Along(b, a, centre) > 0;
               // Compares squares, without a division: from (-10, 3) to (10, 3), with centre (0,
               // 0) and radius 5, it's 3600 <= 25 * 400, a hit.
               return passesBy && std::pow(Mulpti(a, b, centre), 2) <= limit * SquaredDistance(a, b);
           });
}

bool ObjectCollision::TwoLineIntersect(Point p1, Point p2, Point q1, Point q2) {
    // A product of 0 or less means that the two ends lie on different sides or touch the line. (0,
    // 0)-(1, 0) and (5, 0)-(6, 0) give only zeros, so the ranges have to keep them apart.
    return RangesOverlap(p1.x, p2.x, q1.x, q2.x) && RangesOverlap(p1.y, p2.y, q1.y, q2.y) &&
           Mulpti(p1, q1, p2) * Mulpti(p1, q2, p2) <= 0 && Mulpti(q1, p1, q2) * Mulpti(q1, p2, q2) <= 0;
}

bool ObjectCollision::TwoPolygonIntersect(Outline first, Outline second) {
    return AnyEdge(first, [&](Point p1, Point p2) {
        return AnyEdge(second, [&](Point q1, Point q2) { return TwoLineIntersect(p1, p2, q1, q2); });
    });
}

float ObjectCollision::Distance(Point p1, Point p2, Point q) {
    // Two equal points make no line, and the division below would be by 0.
    if (p1 == p2) return static_cast<float>(std::sqrt(SquaredDistance(p1, q)));
    return static_cast<float>(std::abs(Mulpti(p1, p2, q)) / std::sqrt(SquaredDistance(p1, p2)));
}

double ObjectCollision::Mulpti(Point p0, Point p1, Point p2) {
    return static_cast<double>(int64_t{p1.x - p0.x} * (p2.y - p0.y) - int64_t{p2.x - p0.x} * (p1.y - p0.y));
}
