/*
 * Turns laid-out letters into textured quads, cuts them to a box and hands them to the renderer.
 * `quads` and `textures` run in parallel, so an index means the same glyph in both. `clip`
 * rewrites quads but removes none, which keeps the two in step. `draw` joins neighbours with the
 * same texture into one call.
 */
#include "engine/text/GlyphLayer.h"

namespace engine {

namespace {

// Corners: lower left, lower right, upper left, upper right.
Quad toQuad(const Rect& place, const Vec2& upperLeft, const Vec2& lowerRight) {
    Quad quad;
    for (int corner = 0; corner < 4; ++corner) {
        // Bit 0 of the corner's number chooses right, bit 1 upper: corner 2 is upper left.
        const bool right = corner & 1, upper = corner & 2;
        quad.corners[corner].position = {right ? place.getMaxX() : place.getMinX(),
                                         upper ? place.getMaxY() : place.getMinY(), 0};
        quad.corners[corner].texture = {right ? lowerRight.x : upperLeft.x,
                                        upper ? upperLeft.y : lowerRight.y};
    }
    return quad;
}

// Moves an edge into [0, most], and its place in the texture along with it.
void clipEdge(float& edge, float& texture, float opposite, float oppositeTexture, float most) {
    const float clipped = std::clamp(edge, 0.0f, most);
    if (clipped == edge || edge == opposite) return;
    // An edge at -10 with its opposite at 10 moves to 0, half of the way, so the texture
    // coordinate goes halfway too.
    texture += (oppositeTexture - texture) * (clipped - edge) / (opposite - edge);
    edge = clipped;
}

}  // namespace

void GlyphLayer::build(const TextLayout& layout, Font& font, const GlyphLook& look) {
    quads.clear();
    textures.clear();
    const float pixels = font.getScale();
    for (const TextLayout::Letter& letter : layout.letters) {
        // Judged by the plain look for every layer, so that layers of one layout match quad by
        // quad; `Label` takes colours across by index.
        if (!font.getPicture(letter.character, {}).texture) continue;
        const GlyphPicture picture = font.getPicture(letter.character, look);
        // On whole pixels, so that letters are sharp.
        const Vec2 pen{std::round(letter.pen.x * pixels) / pixels,
                       std::round(letter.pen.y * pixels) / pixels};
        const Rect place(pen + picture.place.origin * layout.scale, picture.place.size * layout.scale);
        quads.push_back(toQuad(place, picture.upperLeft, picture.lowerRight));
        textures.push_back(picture.texture);
    }
}

void GlyphLayer::clip(const Size& box) {
    for (Quad& quad : quads) {
        const Vertex &lowerLeft = quad.corners[0], &upperRight = quad.corners[3];
        float left = lowerLeft.position.x, right = upperRight.position.x;
        float bottom = lowerLeft.position.y, top = upperRight.position.y;
        Vec2 upperLeft{lowerLeft.texture.x, upperRight.texture.y},
            lowerRight{upperRight.texture.x, lowerLeft.texture.y};
        // A glyph wholly outside ends with both edges on the border, as a quad without area.
        clipEdge(left, upperLeft.x, right, lowerRight.x, box.width);
        clipEdge(right, lowerRight.x, left, upperLeft.x, box.width);
        clipEdge(bottom, lowerRight.y, top, upperLeft.y, box.height);
        clipEdge(top, upperLeft.y, bottom, lowerRight.y, box.height);
        quad = toQuad({left, bottom, right - left, top - bottom}, upperLeft, lowerRight);
    }
}

void GlyphLayer::draw(Renderer& renderer, DrawOptions options, const Mat4& transform) const {
    for (size_t begin = 0, end; begin < quads.size(); begin = end) {
        options.texture = textures[begin];
        // The first comparison always succeeds, so `end` moves past `begin` and the outer loop
        // comes to an end. Only neighbours are joined, which keeps the drawing order.
        for (end = begin; end < quads.size() && textures[end] == options.texture;) ++end;
        if (options.texture)
            renderer.drawQuads(options, transform, std::span(quads).subspan(begin, end - begin));
    }
}

}  // namespace engine
