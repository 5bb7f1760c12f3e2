// The glyphs of a label, drawn in one look: the letters themselves, their outline, their shadow.
#pragma once

#include "engine/draw/Renderer.h"
#include "engine/text/Font.h"
#include "engine/text/TextLayout.h"

namespace engine {

struct GlyphLayer {
    std::vector<Quad> quads;
    std::vector<Texture2D*> textures;  // one for each quad; null: not drawn

    // Every look gives one quad for each glyph that's visible in the plain one.
    void build(const TextLayout& layout, Font& font, const GlyphLook& look);
    // Cuts off what lies outside.
    void clip(const Size& box);
    void draw(Renderer& renderer, DrawOptions options, const Mat4& transform) const;
};

}  // namespace engine
