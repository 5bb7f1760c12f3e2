// What labels write with: the room of each letter, and its picture.
#pragma once

#include <map>

#include "engine/draw/Texture.h"

namespace engine {

// Letters can be grown on all sides, for an outline, or softened, for a glow or a blurred shadow. Points.
struct GlyphLook {
    int grow = 0, blur = 0;
    auto operator<=>(const GlyphLook&) const = default;
};

// A part of a texture, and the place where it belongs, in points from the pen on the base line.
struct GlyphPicture {
    Texture2D* texture = nullptr;  // null: nothing to draw
    Rect place;
    Vec2 upperLeft, lowerRight;  // of the part, in texture coordinates
};

// Measures are points and need no graphics context. Labels share it, and it stays loaded when the last one
// has gone.
class Font : public Ref {
public:
    // All of these give a usable font; `found`, if given, tells whether it is the wanted one.
    // A TrueType file.
    static Font* trueType(const std::string& file, float size, bool* found = nullptr);
    // A font of the system has a name, not a file: "Arial" is "arial.ttf" if that is shipped, else the
    // built-in one.
    static Font* system(const std::string& name, float size);
    // A text file in the BMFont format with its pictures.
    static Font* bitmap(const std::string& file, bool* found = nullptr);
    // Equal cells in one picture, row by row.
    static Font* charMap(const std::string& picture, int cellWidth, int cellHeight, char32_t first);
    // Lets go of those that no label uses, and of their textures.
    static void removeUnused();

    // Pixels of its pictures for each point.
    float getScale() const { return m_scale; }
    // From the top of a line to its base line, and to the next line.
    float getAscent() const { return m_ascent; }
    float getLineHeight() const { return m_lineHeight; }
    // Whether the character comes from the font itself. Only TrueType fonts tell.
    virtual bool hasGlyph(char32_t character) const { return true; }
    virtual float getAdvance(char32_t character) = 0;
    virtual float getKerning(char32_t left, char32_t right) { return 0; }
    virtual GlyphPicture getPicture(char32_t character, const GlyphLook& look) = 0;
    // Whether it has other looks than the plain one.
    virtual bool hasLooks() const { return false; }

protected:
    explicit Font(float scale) : m_scale(scale) {}
    const float m_scale;
    float m_ascent = 0, m_lineHeight = 0;
};

}  // namespace engine
