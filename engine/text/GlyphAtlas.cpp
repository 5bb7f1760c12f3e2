/*
 * Packs coverage pictures into square textures and tells where each one lies. `add` has `makeRoom`
 * prepare the last page, then copies the picture to that page's position and moves the position
 * on; earlier pages are not filled further.
 */
#include "engine/text/GlyphAtlas.h"

namespace engine {

namespace {

// White, its colour multiplied by its coverage, as all textures are.
Image toImage(const Coverage& picture) {
    Image image;
    image.width = picture.width;
    image.height = picture.height;
    image.pixels.reserve(picture.pixels.size() * 4);
    for (const uint8_t covered : picture.pixels) image.pixels.insert(image.pixels.end(), 4, covered);
    return image;
}

}  // namespace

bool GlyphAtlas::makeRoom(int width, int height) {
    if (width > m_side || height > m_side) return false;
    if (!m_pages.empty()) {
        Page& page = m_pages.back();
        if (page.x + width > m_side) {
            // The finished row's height must be added before it is reset.
            page.y += page.rowHeight;
            page.x = page.rowHeight = 0;
        }
        if (page.y + height <= m_side) return true;
    }
    m_pages.push_back({Texture2D::create(Image::blank(m_side, m_side))});
    return true;
}

GlyphAtlas::Place GlyphAtlas::add(const Coverage& picture) {
    if (picture.pixels.empty() || !makeRoom(picture.width, picture.height)) return {};
    Page& page = m_pages.back();
    const Place place{page.texture, page.x, page.y};
    page.texture->updatePart(toImage(picture), page.x, page.y);
    page.x += picture.width;
    // The tallest picture of a row decides where the next row starts: heights 10, 14 and 12 give
    // 14.
    page.rowHeight = std::max(page.rowHeight, picture.height);
    return place;
}

}  // namespace engine
