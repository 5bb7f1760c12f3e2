// One size of a font file.
#pragma once

#include "engine/text/Face.h"
#include "engine/text/Font.h"
#include "engine/text/GlyphAtlas.h"

namespace engine {

// Characters that the face lacks come from the built-in one, then from the device's own fonts; those that all
// of them lack show as a box of full width.
class TrueTypeFont : public Font {
public:
    // The scale changes how fine its pictures are, and nothing else.
    TrueTypeFont(Face* face, float size, float scale);

    bool hasGlyph(char32_t character) const override { return m_face->getGlyph(character) != 0; }
    float getAdvance(char32_t character) override { return find(character).advance; }
    float getKerning(char32_t left, char32_t right) override;
    GlyphPicture getPicture(char32_t character, const GlyphLook& look) override;
    bool hasLooks() const override { return true; }

private:
    struct Glyph {
        const Face* face = nullptr;  // null: it takes no room and shows nothing
        unsigned index = 0;
        float widen = 1;
        float advance = 0;
    };
    const Glyph& find(char32_t character);
    Glyph look(char32_t character) const;
    Coverage draw(const Glyph& glyph, const GlyphLook& look) const;

    RefPtr<Face> m_face;
    float m_size;
    GlyphAtlas m_atlas;
    std::unordered_map<char32_t, Glyph> m_glyphs;
    std::map<std::pair<char32_t, GlyphLook>, GlyphPicture> m_pictures;
};

}  // namespace engine
