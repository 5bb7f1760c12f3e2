/*
 * Reads letter shapes and measures through FreeType, and turns single glyphs into coverage
 * pictures. A face is made from bytes in memory or from a path, and is refused if it can't be
 * scaled. Measures come from the unscaled font units; drawing loads the outline, stretches it,
 * grows it and renders it, in this order. All faces share one library handle, made at first use.
 */
#include "engine/text/Face.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

// The font's bytes, straight from the file beside this one.
asm(R"(
    .pushsection .rodata
built_in_font:
    .incbin "DejaVuSans.ttf"
built_in_font_end:
    .popsection
)");
// Arrays, not pointers: the labels' addresses are themselves the first byte and the one past the
// last.
extern "C" __attribute__((visibility("hidden"))) const char built_in_font[], built_in_font_end[];

namespace engine {

namespace {

FT_Library library() {
    static const FT_Library instance = [] {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return made;
    }();
    return instance;
}

// FreeType counts 64 parts of a pixel.
FT_F26Dot6 toParts(float pixels) { return std::lround(pixels * 64); }

struct GlyphDeleter {
    void operator()(FT_Glyph glyph) const { FT_Done_Glyph(glyph); }
};
using OwnedGlyph = std::unique_ptr<FT_GlyphRec_, GlyphDeleter>;

OwnedGlyph grow(OwnedGlyph glyph, float pixels) {
    FT_Stroker stroker = nullptr;
    if (FT_Stroker_New(library(), &stroker)) return glyph;
    FT_Stroker_Set(stroker, toParts(pixels), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    FT_Glyph grown = glyph.get();
    // With its last argument false, the stroker leaves the old glyph to its owner, and `reset`
    // then frees it. On failure the glyph stays as it was.
    if (FT_Glyph_StrokeBorder(&grown, stroker, false, false) == 0) glyph.reset(grown);
    FT_Stroker_Done(stroker);
    return glyph;
}

Coverage toCoverage(OwnedGlyph glyph) {
    FT_Glyph drawn = glyph.get();
    if (FT_Glyph_To_Bitmap(&drawn, FT_RENDER_MODE_NORMAL, nullptr, false)) return {};
    const OwnedGlyph owner(drawn);
    const auto* picture = reinterpret_cast<FT_BitmapGlyph>(drawn);
    const FT_Bitmap& bitmap = picture->bitmap;
    Coverage coverage{picture->left, picture->top, int(bitmap.width), int(bitmap.rows), {}};
    for (unsigned row = 0; row < bitmap.rows; ++row) {
        // Rows lie `pitch` bytes apart, which can be more than the width, so each is copied by
        // itself.
        const uint8_t* from = bitmap.buffer + std::ptrdiff_t(row) * bitmap.pitch;
        coverage.pixels.insert(coverage.pixels.end(), from, from + bitmap.width);
    }
    return coverage;
}

}  // namespace

Face* Face::create(std::string bytes) {
    const RefPtr<Face> face = RefPtr<Face>::adopt(new Face(std::move(bytes)));
    const auto* data = reinterpret_cast<const FT_Byte*>(face->m_bytes.data());
    if (FT_New_Memory_Face(library(), data, FT_Long(face->m_bytes.size()), 0, &face->m_face)) return nullptr;
    if (!face->isUsable()) return nullptr;
    // The local reference ends with this method. The extra one goes to the autorelease, so a
    // caller must retain the face to keep it.
    face->retain();
    face->autorelease();
    return face;
}

Face* Face::open(const std::string& path) {
    const RefPtr<Face> face = RefPtr<Face>::adopt(new Face);
    if (FT_New_Face(library(), path.c_str(), 0, &face->m_face)) return nullptr;
    if (!face->isUsable() || FT_HAS_COLOR(face->m_face)) return nullptr;
    face->retain();
    face->autorelease();
    return face;
}

// Measures are divided by `units_per_EM`, so zero must not pass.
bool Face::isUsable() const { return FT_IS_SCALABLE(m_face) && m_face->units_per_EM > 0; }

Face* Face::builtIn() {
    static const RefPtr<Face> face = create({built_in_font, built_in_font_end});
    return face;
}

Face::~Face() {
    if (m_face) FT_Done_Face(m_face);
}

float Face::getAscent() const { return float(m_face->ascender) / m_face->units_per_EM; }
// FreeType counts below the base line as negative: -200 of 1000 units gives 0.2.
float Face::getDescent() const { return -float(m_face->descender) / m_face->units_per_EM; }
unsigned Face::getGlyph(char32_t character) const { return FT_Get_Char_Index(m_face, character); }

float Face::getAdvance(unsigned glyph) const {
    if (FT_Load_Glyph(m_face, glyph, FT_LOAD_NO_SCALE)) return 0;
    return float(m_face->glyph->metrics.horiAdvance) / m_face->units_per_EM;
}

float Face::getKerning(unsigned left, unsigned right) const {
    FT_Vector kerning{};
    if (!FT_HAS_KERNING(m_face) || FT_Get_Kerning(m_face, left, right, FT_KERNING_UNSCALED, &kerning))
        return 0;
    return float(kerning.x) / m_face->units_per_EM;
}

Coverage Face::draw(unsigned index, float pixels, float widen, float grown) const {
    FT_Glyph loaded = nullptr;
    // Without a resolution FreeType takes 72 dots per inch, at which a point is a pixel.
    if (FT_Set_Char_Size(m_face, 0, toParts(pixels), 0, 0) ||
        FT_Load_Glyph(m_face, index, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) ||
        FT_Get_Glyph(m_face->glyph, &loaded)) {
        return {};
    }
    OwnedGlyph glyph(loaded);
    if (widen != 1) {
        // Factors have 16 bits after the point: 1.5 becomes 98304. Stretched before it's grown,
        // the letter gets a border of even thickness.
        const FT_Matrix matrix{std::lround(widen * 0x10000), 0, 0, 0x10000};
        FT_Glyph_Transform(glyph.get(), &matrix, nullptr);
    }
    if (grown > 0) glyph = grow(std::move(glyph), grown);
    return toCoverage(std::move(glyph));
}

}  // namespace engine
