/*
 * Makes fonts from pictures, either from a text that describes each glyph line by line or from a
 * picture cut into equal cells. Both ways fill the same tables of glyphs, pages and kernings in
 * pixels. The getters look characters up there and divide by the scale on the way out; for an
 * unknown character they give 0 or an empty picture.
 */
#include "engine/text/BitmapFont.h"

#include <charconv>

#include "engine/draw/TextureCache.h"
#include "engine/scene/Director.h"

namespace engine {

namespace {

// What follows " name=" in a line, without its quotes.
std::string_view field(std::string_view line, std::string_view name) {
    // The space in front and the sign behind keep "x" from matching within "xoffset" or at the end
    // of a longer name.
    const std::string start = " " + std::string(name) + "=";
    const size_t found = line.find(start);
    if (found == line.npos) return {};
    line.remove_prefix(found + start.size());
    if (!line.starts_with('"')) return line.substr(0, line.find(' '));
    // Quoted values may contain spaces, so they end at the next quote instead.
    line.remove_prefix(1);
    return line.substr(0, line.find('"'));
}

// 0 if there is none. No font needs more than some thousand pixels.
int number(std::string_view line, std::string_view name) {
    const std::string_view text = field(line, name);
    int value = 0;
    // Leaves the 0 in place if the text is no number or too large for an int. The limits below
    // keep sums such as x plus width small.
    std::from_chars(text.data(), text.data() + text.size(), value);
    return std::clamp(value, -10000, 10000);
}

// Isn't limited like number, because character codes go well beyond 10000.
char32_t character(std::string_view line, std::string_view name) {
    const std::string_view text = field(line, name);
    uint32_t value = 0;
    std::from_chars(text.data(), text.data() + text.size(), value);
    return value;
}

}  // namespace

BitmapFont::BitmapFont() : Font(Director::getInstance()->getContentScaleFactor()) {}

// Gives null if the text has no glyphs or no positive line height; the RefPtr then frees the font.
// A "\r\n" yields an empty line in between, which addLine ignores.
BitmapFont* BitmapFont::parse(std::string_view text, const std::string& folder) {
    RefPtr<BitmapFont> font = RefPtr<BitmapFont>::adopt(new BitmapFont);
    while (!text.empty()) {
        const size_t end = std::min(text.find_first_of("\r\n"), text.size());
        font->addLine(text.substr(0, end), folder);
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    if (font->m_glyphs.empty() || font->m_lineHeight <= 0) return nullptr;
    // Keeps the font alive when the RefPtr lets go on return; the autorelease balances it later.
    font->retain();
    font->autorelease();
    return font;
}

// The space after each word keeps lines such as "chars count=" out. Pages and glyphs may come in
// either order, since getPicture joins them only when asked.
void BitmapFont::addLine(std::string_view line, const std::string& folder) {
    if (line.starts_with("common ")) {
        m_lineHeight = float(number(line, "lineHeight")) / m_scale;
        m_ascent = float(number(line, "base")) / m_scale;
    } else if (line.starts_with("page ")) {
        m_pages[number(line, "id")] =
            TextureCache::getInstance()->addImage(folder + std::string(field(line, "file")));
    } else if (line.starts_with("char ")) {
        m_glyphs[character(line, "id")] = {number(line, "x"),        number(line, "y"),
                                           number(line, "width"),    number(line, "height"),
                                           number(line, "xoffset"),  number(line, "yoffset"),
                                           number(line, "xadvance"), number(line, "page")};
    } else if (line.starts_with("kerning ")) {
        m_kernings[{character(line, "first"), character(line, "second")}] = number(line, "amount");
    }
}

BitmapFont* BitmapFont::fromCells(const std::string& picture, int width, int height, char32_t first) {
    auto* font = new BitmapFont;
    font->autorelease();
    width = int(float(std::clamp(width, 1, 2048)) * font->m_scale);
    height = int(float(std::clamp(height, 1, 2048)) * font->m_scale);
    // The ascent is the whole height, so cells stand on the baseline with nothing below it.
    font->m_ascent = font->m_lineHeight = float(height) / font->m_scale;
    if (Texture2D* texture = TextureCache::getInstance()->addImage(picture)) {
        font->m_pages[0] = texture;
        // Only whole cells count: 100 pixels hold 3 columns of 30.
        const int columns = texture->getPixelsWide() / width;
        font->addCells(columns * (texture->getPixelsHigh() / height), columns, width, height, first);
    } else {
        // Without the picture the characters still have a width, so text can be measured, but with
        // no page getPicture gives nothing.
        font->addCells(128, 128, width, height, first);
    }
    return font;
}

void BitmapFont::addCells(int count, int columns, int width, int height, char32_t first) {
    for (int i = 0; i < count; ++i) {
        // With 3 columns of cells 30 by 40, cell 5 lies in column 2 and row 1, at 60, 40.
        m_glyphs[first + i] = {i % columns * width, i / columns * height, width, height, 0, 0, width, 0};
    }
}

float BitmapFont::getAdvance(char32_t character) {
    const auto glyph = m_glyphs.find(character);
    return glyph == m_glyphs.end() ? 0 : float(glyph->second.advance) / m_scale;
}

float BitmapFont::getKerning(char32_t left, char32_t right) {
    const auto kerning = m_kernings.find({left, right});
    return kerning == m_kernings.end() ? 0 : float(kerning->second) / m_scale;
}

// The look is ignored. Offsets count down from the top of the line while the result counts up from
// the baseline: with ascent 30, offset 5 and height 20 at scale 1, the lower edge is at 5. Glyphs
// without an area, such as a space, have no picture but keep their advance.
GlyphPicture BitmapFont::getPicture(char32_t character, const GlyphLook&) {
    const auto found = m_glyphs.find(character);
    if (found == m_glyphs.end()) return {};
    const Glyph& glyph = found->second;
    const auto page = m_pages.find(glyph.page);
    if (page == m_pages.end() || !page->second || glyph.width <= 0 || glyph.height <= 0) return {};
    Texture2D* texture = page->second;
    const float wide = float(texture->getPixelsWide()), high = float(texture->getPixelsHigh());
    return {texture,
            {float(glyph.offsetX) / m_scale, m_ascent - float(glyph.offsetY + glyph.height) / m_scale,
             float(glyph.width) / m_scale, float(glyph.height) / m_scale},
            {float(glyph.x) / wide, float(glyph.y) / high},
            {float(glyph.x + glyph.width) / wide, float(glyph.y + glyph.height) / high}};
}

}  // namespace engine
