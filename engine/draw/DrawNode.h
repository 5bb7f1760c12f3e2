// Lines, circles and polygons.
#pragma once

#include "engine/draw/Renderer.h"
#include "engine/scene/Node.h"

namespace engine {

// Shapes in its own points. They stay until `clear`.
class DrawNode : public Node, public BlendProtocol {
public:
    explicit DrawNode(float lineWidth = 1) : m_lineWidth(lineWidth) {}
    static DrawNode* create(float lineWidth = 1) { return make<DrawNode>(lineWidth); }
    // For the lines, outlines and curves drawn from now on.
    void setLineWidth(float points) { m_lineWidth = points; }

    void drawDot(const Vec2& center, float radius, const Color4F& color);
    // With round ends.
    void drawSegment(const Vec2& from, const Vec2& to, float radius, const Color4F& color);
    void drawLine(const Vec2& from, const Vec2& to, const Color4F& color);
    void drawRect(const Vec2& corner, const Vec2& opposite, const Color4F& color);
    void drawSolidRect(const Vec2& corner, const Vec2& opposite, const Color4F& color);
    void drawCircle(const Vec2& center, float radius, int segments, const Color4F& color);
    void drawSolidCircle(const Vec2& center, float radius, int segments, const Color4F& color);
    void drawTriangle(const Vec2& a, const Vec2& b, const Vec2& c, const Color4F& color);
    void drawCubicBezier(const Vec2& from, const Vec2& control1, const Vec2& control2, const Vec2& to,
                         int segments, const Color4F& color);
    // Open, or closed to an outline.
    void drawPoly(std::span<const Vec2> points, bool closed, const Color4F& color);
    // Convex; with a border of the given width around it.
    void drawPolygon(std::span<const Vec2> points, const Color4F& fill, float borderWidth = 0,
                     const Color4F& border = {});
    void clear();

    // Colours are given as they are, not multiplied by their alpha.
    void setBlendFunc(const BlendFunc& blend) override { m_blend = blend; }
    const BlendFunc& getBlendFunc() const override { return m_blend; }
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

private:
    std::vector<Vertex> m_vertices;
    std::vector<uint16_t> m_indices;
    float m_lineWidth;
    BlendFunc m_blend = BlendFunc::ALPHA_NON_PREMULTIPLIED;
};

}  // namespace engine
