/*
 * Resolves characters to glyphs of a face and draws their pictures on demand. Advances and kerning
 * come from the cached glyphs, in points, so measuring a text draws nothing. A picture is drawn in
 * pixels, at size times scale, then grown, blurred or hollowed as its look demands, and put into
 * the atlas. It is cached by character and look, with its place converted back to points.
 */
#include "engine/text/TrueTypeFont.h"

#include "engine/text/DeviceFonts.h"
#include "engine/text/Utf8.h"

namespace engine {

namespace {

// Room for some fifty letters, within what every device takes.
int pageSide(float pixels) { return int(std::clamp(std::bit_ceil(unsigned(pixels * 8)), 256u, 1024u)); }

// `left` falls and `top` rises by the border, because `top` counts upwards while rows run
// downwards; the letter thus keeps its place at the pen. The new pixels are 0.
Coverage withBorder(const Coverage& picture, int border) {
    Coverage larger{picture.left - border,
                    picture.top + border,
                    picture.width + 2 * border,
                    picture.height + 2 * border,
                    {}};
    larger.pixels.resize(size_t(larger.width) * larger.height);
    for (int y = 0; y < picture.height; ++y) {
        const auto row = picture.pixels.begin() + std::ptrdiff_t(y) * picture.width;
        std::copy_n(row, picture.width,
                    larger.pixels.begin() + std::ptrdiff_t(y + border) * larger.width + border);
    }
    return larger;
}

// The mean of all pixels up to `radius` away, first along x, then with x and y exchanged.
Coverage softenAndTurn(const Coverage& picture, int radius) {
    Coverage turned{picture.left, picture.top, picture.height, picture.width, {}};
    turned.pixels.resize(picture.pixels.size());
    for (int y = 0; y < picture.height; ++y) {
        int sum = 0;
        // The sum is carried along: each step adds the pixel that enters the window and drops the
        // one that leaves. Starting at `-radius` fills the window before the first result is
        // written.
        for (int x = -radius; x < picture.width; ++x) {
            sum += picture.at(x + radius, y) - picture.at(x - radius - 1, y);
            if (x >= 0) turned.pixels[size_t(x) * turned.width + y] = uint8_t(sum / (2 * radius + 1));
        }
    }
    return turned;
}

// Two rounds look nearly like a lens.
Coverage soften(Coverage picture, int pixels) {
    const int radius = (pixels + 1) / 2;
    // Each of the two rounds spreads the picture by `radius`, hence twice that as border: a blur
    // of 3 gives radius 2 and border 4.
    picture = withBorder(picture, 2 * radius);
    // The passes run along x, y, x and y. Their number must stay even, or the picture would end up
    // turned.
    for (int pass = 0; pass < 4; ++pass) picture = softenAndTurn(picture, radius);
    return picture;
}

// An outline without what the letter covers anyway, so that a faint letter doesn't show it through. One pixel
// stays under the letter's edge, which is itself half transparent.
void hollow(Coverage& outline, const Coverage& letter) {
    const auto isInside = [&](int x, int y) {
        for (int step = 0; step < 9; ++step) {
            // The nine steps visit the pixel and its eight neighbours; all must be fully covered.
            if (letter.at(x + step % 3 - 1, y + step / 3 - 1) != 255) return false;
        }
        return true;
    };
    // Leads from outline pixels to letter pixels: with lefts of -2 and 1, `right` is -3, so column
    // 3 of the outline lies on column 0 of the letter.
    const int right = outline.left - letter.left, down = letter.top - outline.top;
    for (int y = 0; y < outline.height; ++y) {
        for (int x = 0; x < outline.width; ++x) {
            if (isInside(x + right, y + down)) outline.pixels[size_t(y) * outline.width + x] = 0;
        }
    }
}

}  // namespace

TrueTypeFont::TrueTypeFont(Face* face, float size, float scale)
    : Font(scale), m_face(face), m_size(size), m_atlas(pageSide(size * scale)) {
    // Ascent and descent are rounded up separately: 9.2 and 2.5 make a line of 10 + 3 = 13.
    m_ascent = std::ceil(face->getAscent() * size);
    m_lineHeight = m_ascent + std::ceil(face->getDescent() * size);
}

TrueTypeFont::Glyph TrueTypeFont::look(char32_t character) const {
    if (character == '\t') character = ' ';
    // Other control characters get no face, and so no room.
    if (character < ' ') return {};
    const Face* face = m_face->getGlyph(character)            ? m_face.get()
                       : Face::builtIn()->getGlyph(character) ? Face::builtIn()
                                                              : deviceFaceWith(character);
    if (face) {
        const unsigned index = face->getGlyph(character);
        return {face, index, 1, face->getAdvance(index) * m_size};
    }
    // A missing mark is left out, as a box would push the letters apart.
    if (isCombining(character)) return {};
    // Widening brings the box's advance to the full size: an advance of 0.5 is widened by 2.
    return {Face::builtIn(), 0, 1 / Face::builtIn()->getAdvance(0), m_size};
}

const TrueTypeFont::Glyph& TrueTypeFont::find(char32_t character) {
    const auto [place, isNew] = m_glyphs.try_emplace(character);
    // Failures are stored too, so the faces are searched once for each character.
    if (isNew) place->second = look(character);
    return place->second;
}

float TrueTypeFont::getKerning(char32_t left, char32_t right) {
    // The second `find` may insert, but references into an unordered_map survive that.
    const Glyph &first = find(left), &second = find(right);
    // Indices mean something only within their own face, so letters from different faces aren't
    // kerned.
    if (!first.face || first.face != second.face) return 0;
    return first.face->getKerning(first.index, second.index) * m_size;
}

Coverage TrueTypeFont::draw(const Glyph& glyph, const GlyphLook& look) const {
    const float grow = float(look.grow) * m_scale;
    const int blur = int(std::lround(float(look.blur) * m_scale));
    const auto drawGrown = [&](float by) {
        return glyph.face->draw(glyph.index, m_size * m_scale, glyph.widen, by);
    };
    Coverage picture = drawGrown(grow);
    if (picture.pixels.empty()) return picture;
    // A blurred picture is returned whole; just a sharp outline is hollowed, which takes a second
    // drawing of the plain letter.
    if (blur > 0) return soften(std::move(picture), blur);
    if (grow > 0) hollow(picture, drawGrown(0));
    return picture;
}

GlyphPicture TrueTypeFont::getPicture(char32_t character, const GlyphLook& look) {
    // The empty picture is stored before drawing, so a character that yields nothing isn't tried
    // again.
    const auto [place, isNew] = m_pictures.try_emplace({character, look});
    GlyphPicture& picture = place->second;
    const Glyph& glyph = find(character);
    if (!isNew || !glyph.face) return picture;

    Coverage drawn = draw(glyph, look);
    if (drawn.pixels.empty()) return picture;
    drawn = withBorder(drawn, 1);  // transparent, so that a stretched letter ends softly
    const GlyphAtlas::Place cell = m_atlas.add(drawn);
    if (!cell.texture) return picture;
    // The width serves for both directions, which relies on square pages.
    const float side = float(cell.texture->getPixelsWide());
    picture.texture = cell.texture;
    // The lower edge, from the base line: a top of 10 and height of 14 pixels at scale 2 give -2
    // points.
    picture.place = {float(drawn.left) / m_scale, float(drawn.top - drawn.height) / m_scale,
                     float(drawn.width) / m_scale, float(drawn.height) / m_scale};
    picture.upperLeft = Vec2{float(cell.x), float(cell.y)} / side;
    picture.lowerRight = Vec2{float(cell.x + drawn.width), float(cell.y + drawn.height)} / side;
    return picture;
}

}  // namespace engine
