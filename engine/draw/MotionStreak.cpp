/*
 * Remembers the places a moving node has passed and draws them as one textured band whose opacity
 * falls with age. Each update ages the points, drops the faded ones and may add the present
 * position at the back of m_points. Drawing reads that list without changing it and hands the
 * renderer one strip of triangles. Since the points are in the parent's space, the band stays
 * behind while the node moves on.
 */
#include "engine/draw/MotionStreak.h"

#include "engine/draw/Renderer.h"
#include "engine/draw/TextureCache.h"

namespace engine {

MotionStreak::MotionStreak(float fadeSeconds, float minimumStep, float width, const Color3B& color,
                           Texture2D* texture) {
    initWithFade(fadeSeconds, minimumStep, width, color, texture);
}

MotionStreak* MotionStreak::create(float fadeSeconds, float minimumStep, float width, const Color3B& color,
                                   const std::string& file) {
    return create(fadeSeconds, minimumStep, width, color, TextureCache::getInstance()->addImage(file));
}

void MotionStreak::initWithFade(float fadeSeconds, float minimumStep, float width, const Color3B& color,
                                Texture2D* texture) {
    m_fadeSeconds = fadeSeconds;
    m_minimumStep = minimumStep;
    m_width = width;
    m_texture = texture;
    setColor(color);
    reset();
}

void MotionStreak::onEnter() {
    Node::onEnter();
    scheduleUpdateWithPriority(1);  // after whatever moves it
}

void MotionStreak::update(float seconds) {
    // While the list is full, new points are skipped until old ones fade. 1000 points make 2000
    // vertices, which fit the 16-bit indices in draw.
    constexpr size_t kMostPoints = 1000;
    for (Point& point : m_points) point.age += seconds;
    std::erase_if(m_points, [this](const Point& point) { return point.age >= m_fadeSeconds; });
    const bool moved = m_points.empty() || m_points.back().place.distance(getPosition()) >= m_minimumStep;
    if (moved && m_points.size() < kMostPoints) m_points.push_back({getPosition(), 0});
}

void MotionStreak::draw(Renderer* renderer, const Mat4& transform, uint32_t) {
    if (m_points.size() < 2 || !m_texture) return;
    // The points are already in the parent's space, so the node's own transform is taken out
    // again: (parent * node) * inverse(node) = parent.
    const Mat4 fromParent = transform * getNodeToParentTransform().getInversed();
    const float opacity = getDisplayedOpacity() / 255.0f;
    const float last = static_cast<float>(m_points.size() - 1);
    std::vector<Vertex> vertices;
    std::vector<uint16_t> indices;
    for (size_t i = 0; i < m_points.size(); ++i) {
        const Vec2 before = m_points[i > 0 ? i - 1 : 0].place,
                   after = m_points[std::min(i + 1, m_points.size() - 1)].place;
        // Runs from the previous point to the next, so corners are smoothed. The first and last
        // points stand in for their own missing neighbour.
        const Vec2 along = (after - before).normalized() * (m_width / 2);
        const Vec2 side{-along.y, along.x}, place = m_points[i].place;
        Color4F color(Color4B(getDisplayedColor(), 255));
        // With a fade of 0.5 seconds, a point aged 0.125 keeps 0.75 of the node's opacity.
        color.a = opacity * (1 - m_points[i].age / m_fadeSeconds);
        if (m_blend == BlendFunc::ALPHA_PREMULTIPLIED)
            color = {color.r * color.a, color.g * color.a, color.b * color.a, color.a};
        const float v = static_cast<float>(i) / last;
        vertices.push_back({{place.x + side.x, place.y + side.y, 0}, color, {0, v}});
        vertices.push_back({{place.x - side.x, place.y - side.y, 0}, color, {1, v}});
        if (i == 0) continue;
        // Each point after the first closes a piece with the one before. For i = 1, first is 0 and
        // the triangles are 0, 1, 2 and 2, 1, 3.
        const size_t first = (i - 1) * 2;
        for (const size_t corner : {first, first + 1, first + 2, first + 2, first + 1, first + 3}) {
            indices.push_back(static_cast<uint16_t>(corner));
        }
    }
    renderer->drawTriangles(
        {.order = getGlobalZOrder(), .blend = m_blend, .texture = m_texture, .state = getProgramState()},
        fromParent, vertices, indices);
}

}  // namespace engine
