// Letters cut out of pictures.
#pragma once

#include "engine/text/Font.h"

namespace engine {

// Its measures are right without the pictures too. Characters that it lacks take no room.
class BitmapFont : public Font {
public:
    // From the text of a BMFont file; its pictures lie in `folder`. Null if it describes no font.
    static BitmapFont* parse(std::string_view text, const std::string& folder);
    // The base line of a cell is its lower edge.
    static BitmapFont* fromCells(const std::string& picture, int width, int height, char32_t first);

    float getAdvance(char32_t character) override;
    float getKerning(char32_t left, char32_t right) override;
    GlyphPicture getPicture(char32_t character, const GlyphLook& look) override;

private:
    // Pixels; `x` and `y` from the picture's upper left corner, the offsets from the pen at the top of the
    // line.
    struct Glyph {
        int x = 0, y = 0, width = 0, height = 0;
        int offsetX = 0, offsetY = 0, advance = 0;
        int page = 0;
    };
    BitmapFont();
    void addLine(std::string_view line, const std::string& folder);
    void addCells(int count, int columns, int width, int height, char32_t first);

    std::map<int, RefPtr<Texture2D>> m_pages;
    std::unordered_map<char32_t, Glyph> m_glyphs;
    std::map<std::pair<char32_t, char32_t>, int> m_kernings;
};

}  // namespace engine
