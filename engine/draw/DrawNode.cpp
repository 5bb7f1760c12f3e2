/*
 * Turns shapes into triangles and keeps them in one list of vertices and one of indices until
 * `clear`. Each shape ends in `drawPolygon`, the only place that adds to the lists: filled ones go
 * there directly, outlines and curves as one thin rectangle for each line. `draw` hands both lists
 * to the renderer in one call, so later shapes lie over earlier ones.
 */
#include "engine/draw/DrawNode.h"

#include "engine/core/Log.h"

namespace engine {
namespace {

// Starts at the right and goes round by equal angles: 4 segments give 0, 90, 180 and 270 degrees.
// The first point isn't repeated at the end, so outlines have to be closed by the caller.
std::vector<Vec2> circle(const Vec2& center, float radius, int segments) {
    std::vector<Vec2> points(static_cast<size_t>(std::clamp(segments, 3, 1000)));
    for (size_t i = 0; i < points.size(); ++i) {
        const float angle = 2 * kPi * static_cast<float>(i) / static_cast<float>(points.size());
        points[i] = center + Vec2{std::cos(angle), std::sin(angle)} * radius;
    }
    return points;
}

// Enough corners for a round look.
int segmentsFor(float radius) { return std::clamp(static_cast<int>(radius) + 8, 8, 64); }

}  // namespace

void DrawNode::drawPolygon(std::span<const Vec2> points, const Color4F& fill, float borderWidth,
                           const Color4F& border) {
    if (points.size() < 3) return;
    // Indices have 16 bits, so 65535 is the highest vertex they can name. A shape that doesn't fit
    // is left out as a whole, before anything is added.
    if (m_vertices.size() + points.size() > 65536) return log("a draw node is full");
    const size_t first = m_vertices.size();
    for (const Vec2& point : points) m_vertices.push_back({{point.x, point.y, 0}, fill, {}});
    // A fan around the first point: 5 points give the triangles 0 1 2, 0 2 3 and 0 3 4. This only
    // fills convex shapes correctly.
    for (size_t i = 2; i < points.size(); ++i) {
        for (const size_t corner : {size_t(0), i - 1, i})
            m_indices.push_back(static_cast<uint16_t>(first + corner));
    }
    if (borderWidth <= 0) return;
    // Each side becomes a segment with `borderWidth` as its radius, so the border reaches that far
    // to both sides of the edge and covers part of the fill. Segments have no border themselves,
    // which ends the recursion.
    for (size_t i = 0; i < points.size(); ++i) {
        drawSegment(points[i], points[(i + 1) % points.size()], borderWidth, border);
    }
}

void DrawNode::drawDot(const Vec2& center, float radius, const Color4F& color) {
    drawSolidCircle(center, radius, segmentsFor(radius), color);
}

void DrawNode::drawSegment(const Vec2& from, const Vec2& to, float radius, const Color4F& color) {
    const int segments = segmentsFor(radius);
    // A quarter turn to the left of the direction. The first half circle runs from there round the
    // back of `from`, the second round the front of `to`, and the polygon joins them by straight
    // sides.
    const float start = (to - from).angle() + kPi / 2;
    std::vector<Vec2> outline;
    for (int end = 0; end < 2; ++end) {
        for (int i = 0; i <= segments / 2; ++i) {
            // `segments / 2 * 2` makes the number even, so that each end is exactly half a circle:
            // radius 1 gives 9 segments, hence steps 0 to 4 of 8.
            const float angle = start + kPi * static_cast<float>(end) +
                                2 * kPi * static_cast<float>(i) / static_cast<float>(segments / 2 * 2);
            outline.push_back((end == 0 ? from : to) + Vec2{std::cos(angle), std::sin(angle)} * radius);
        }
    }
    drawPolygon(outline, color);
}

void DrawNode::drawLine(const Vec2& from, const Vec2& to, const Color4F& color) {
    // Half the line width to each side of the middle.
    const Vec2 along = (to - from).normalized() * (m_lineWidth / 2);
    const Vec2 side{-along.y, along.x};
    const Vec2 corners[] = {from - side, to - side, to + side, from + side};
    drawPolygon(corners, color);
}

void DrawNode::drawPoly(std::span<const Vec2> points, bool closed, const Color4F& color) {
    for (size_t i = 1; i < points.size(); ++i) drawLine(points[i - 1], points[i], color);
    // With two points the closing line would cover the first one again.
    if (closed && points.size() > 2) drawLine(points.back(), points.front(), color);
}

void DrawNode::drawRect(const Vec2& corner, const Vec2& opposite, const Color4F& color) {
    const Vec2 corners[] = {corner, {opposite.x, corner.y}, opposite, {corner.x, opposite.y}};
    drawPoly(corners, true, color);
}

void DrawNode::drawSolidRect(const Vec2& corner, const Vec2& opposite, const Color4F& color) {
    const Vec2 corners[] = {corner, {opposite.x, corner.y}, opposite, {corner.x, opposite.y}};
    drawPolygon(corners, color);
}

void DrawNode::drawCircle(const Vec2& center, float radius, int segments, const Color4F& color) {
    drawPoly(circle(center, radius, segments), true, color);
}

void DrawNode::drawSolidCircle(const Vec2& center, float radius, int segments, const Color4F& color) {
    drawPolygon(circle(center, radius, segments), color);
}

void DrawNode::drawTriangle(const Vec2& a, const Vec2& b, const Vec2& c, const Color4F& color) {
    const Vec2 corners[] = {a, b, c};
    drawPolygon(corners, color);
}

void DrawNode::drawCubicBezier(const Vec2& from, const Vec2& control1, const Vec2& control2, const Vec2& to,
                               int segments, const Color4F& color) {
    std::vector<Vec2> points;
    for (int i = 0; i <= std::max(segments, 1); ++i) {
        // The ends are exactly 0 and 1, so the curve meets `from` and `to`. Halfway the weights
        // are 0.125, 0.375, 0.375 and 0.125.
        const float t = static_cast<float>(i) / static_cast<float>(std::max(segments, 1)), u = 1 - t;
        points.push_back(from * (u * u * u) + control1 * (3 * u * u * t) + control2 * (3 * u * t * t) +
                         to * (t * t * t));
    }
    drawPoly(points, false, color);
}

void DrawNode::clear() {
    m_vertices.clear();
    m_indices.clear();
}

void DrawNode::draw(Renderer* renderer, const Mat4& transform, uint32_t) {
    const float opacity = getDisplayedOpacity() / 255.0f;
    const DrawOptions options{.order = getGlobalZOrder(), .blend = m_blend, .state = getProgramState()};
    if (opacity == 1) return renderer->drawTriangles(options, transform, m_vertices, m_indices);
    // Fades a copy, so the stored colours survive later changes of opacity. Only alpha is scaled,
    // as the colours aren't multiplied by it.
    std::vector<Vertex> faded = m_vertices;
    for (Vertex& vertex : faded) vertex.color.a *= opacity;
    renderer->drawTriangles(options, transform, faded, m_indices);
}

}  // namespace engine
