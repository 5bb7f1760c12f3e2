// The textures that drawn letters lie in.
#pragma once

#include "engine/draw/Texture.h"
#include "engine/text/Face.h"

namespace engine {

// Fills square pages row by row; a full one is followed by the next.
class GlyphAtlas {
public:
    // The page's sides, in pixels.
    explicit GlyphAtlas(int side) : m_side(side) {}

    struct Place {
        Texture2D* texture = nullptr;  // null for what is empty or larger than a page
        int x = 0, y = 0;
    };
    Place add(const Coverage& picture);

private:
    struct Page {
        RefPtr<Texture2D> texture;
        int x = 0, y = 0, rowHeight = 0;
    };
    bool makeRoom(int width, int height);

    int m_side;
    std::vector<Page> m_pages;
};

}  // namespace engine
