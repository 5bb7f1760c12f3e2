/*
 * Shows part of a sprite's picture by cutting a polygon out of its first quad. The percentage
 * decides an outline in parts of the picture, from (0, 0) lower left to (1, 1) upper right; `draw`
 * maps it onto the quad's positions and texture coordinates and draws it as a triangle fan. The
 * two actions at the end change the percentage over time.
 */
#include "engine/draw/ProgressTimer.h"

namespace engine {
namespace {

// A point of a quad at parts of its width and height.
Vertex pointIn(const Quad& quad, const Vec2& part) {
    const Vertex& origin = quad.corners[0];
    const Vertex &right = quad.corners[1], &up = quad.corners[2];
    // The copy gives the whole cutout the colour of the quad's lower left corner.
    Vertex point = origin;
    point.position = origin.position + (right.position - origin.position) * part.x +
                     (up.position - origin.position) * part.y;
    point.texture =
        origin.texture + (right.texture - origin.texture) * part.x + (up.texture - origin.texture) * part.y;
    return point;
}

// Where a ray from `middle` leaves the unit square.
Vec2 edgeAt(const Vec2& middle, float angle) {
    const Vec2 ray{std::sin(angle), std::cos(angle)};  // clockwise from the top
    const auto reach = [](float from, float step) {
        // How long the ray is when this coordinate meets 1 or 0. If the coordinate doesn't change,
        // the largest float lets the other one decide.
        return step > 0 ? (1 - from) / step : step < 0 ? -from / step : std::numeric_limits<float>::max();
    };
    return middle + ray * std::min(reach(middle.x, ray.x), reach(middle.y, ray.y));
}

}  // namespace

ProgressTimer::ProgressTimer(Sprite* sprite) {
    setAnchorPoint({0.5f, 0.5f});
    setSprite(sprite);
}

void ProgressTimer::setSprite(Sprite* sprite) {
    m_sprite = sprite;
    setContentSize(sprite ? sprite->getContentSize() : Size());
}

void ProgressTimer::setPercentage(float percentage) {
    m_percentage = percentage > 0 ? std::min(percentage, 100.0f) : 0;  // also for what isn't a number
}

void ProgressTimer::setMidpoint(const Vec2& midpoint) {
    // `edgeAt` needs a midpoint within the square, or a reach could be negative.
    m_midpoint = {std::clamp(midpoint.x, 0.0f, 1.0f), std::clamp(midpoint.y, 0.0f, 1.0f)};
}

void ProgressTimer::updateColor() {
    // The sprite is not added as a child, so its colour is handed on here.
    if (!m_sprite) return;
    m_sprite->updateDisplayedColor(getDisplayedColor());
    m_sprite->updateDisplayedOpacity(getDisplayedOpacity());
}

// The midpoint, the top, the corners that the hand has passed, and the hand itself.
std::vector<Vec2> ProgressTimer::radialOutline() const {
    // At 30 percent about the centre the hand stands at 108 degrees. Only (1, 1), at 45, is
    // passed, so the outline is (0.5, 0.5), (0.5, 1), (1, 1), (1, 0.34).
    const float end = 2 * kPi * m_percentage / 100;
    std::vector<Vec2> outline{m_midpoint, {m_midpoint.x, 1}};
    constexpr Vec2 kCorners[] = {{1, 1}, {1, 0}, {0, 0}, {0, 1}};
    for (int i = 0; i < 4; ++i) {
        const Vec2 corner = m_reverse ? kCorners[3 - i] : kCorners[i];
        const Vec2 way = corner - m_midpoint;
        const float clockwise = std::atan2(m_reverse ? -way.x : way.x, way.y);
        // With the midpoint on the left edge, (0, 1) is straight above it at angle 0, but a
        // clockwise hand gets there last, so it counts as a full turn.
        const float angle = clockwise < 0 || (i > 1 && clockwise == 0) ? clockwise + 2 * kPi : clockwise;
        if (angle < end) outline.push_back(corner);
    }
    outline.push_back(edgeAt(m_midpoint, m_reverse ? -end : end));
    return outline;
}

// Around the midpoint; what would lie beyond an edge is added on the other side.
std::vector<Vec2> ProgressTimer::barOutline() const {
    const float part = m_percentage / 100;
    // At 25 percent with rate (1, 0) the size is (0.25, 1). Midpoint x = 0 then shows 0 to 0.25,
    // and x = 0.5 shows 0.375 to 0.625.
    const Vec2 size{1 - m_barChangeRate.x * (1 - part), 1 - m_barChangeRate.y * (1 - part)};
    const Vec2 from{std::clamp(m_midpoint.x - size.x / 2, 0.0f, 1 - size.x),
                    std::clamp(m_midpoint.y - size.y / 2, 0.0f, 1 - size.y)};
    return {from, {from.x + size.x, from.y}, from + size, {from.x, from.y + size.y}};
}

void ProgressTimer::draw(Renderer* renderer, const Mat4& transform, uint32_t) {
    if (m_percentage <= 0 || !m_sprite || m_sprite->getQuads().empty()) return;
    const std::vector<Vec2> outline = m_type == Type::Radial ? radialOutline() : barOutline();
    std::vector<Vertex> vertices;
    std::vector<uint16_t> indices;
    for (const Vec2& point : outline) vertices.push_back(pointIn(m_sprite->getQuads().front(), point));
    // Four points give the triangles 0, 1, 2 and 0, 2, 3.
    for (size_t i = 2; i < outline.size(); ++i) {
        for (const size_t corner : {size_t(0), i - 1, i}) indices.push_back(static_cast<uint16_t>(corner));
    }
    renderer->drawTriangles({.order = getGlobalZOrder(),
                             .blend = m_sprite->getBlendFunc(),
                             .texture = m_sprite->getTexture(),
                             .state = getProgramState() ? getProgramState() : m_sprite->getLook()},
                            transform, vertices, indices);
}

void ProgressFromTo::update(float part) {
    auto* timer = dynamic_cast<ProgressTimer*>(getTarget());
    if (timer) timer->setPercentage(m_from + (m_to - m_from) * part);
}

void ProgressTo::startWithTarget(Node* target) {
    ProgressFromTo::startWithTarget(target);
    const auto* timer = dynamic_cast<ProgressTimer*>(target);
    // Read at the start, not at creation, as the percentage may change in between.
    m_from = timer ? timer->getPercentage() : 0;
}

}  // namespace engine
