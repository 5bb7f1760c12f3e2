// Font files, as FreeType reads them.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Ref.h"

struct FT_FaceRec_;

namespace engine {

// How much of each pixel is covered, upper row first. `left` and `top` place its upper left corner, in pixels
// from the pen on the base line.
struct Coverage {
    int left = 0, top = 0, width = 0, height = 0;
    std::vector<uint8_t> pixels;

    // Nothing outside of the picture.
    uint8_t at(int x, int y) const {
        return x >= 0 && y >= 0 && x < width && y < height ? pixels[size_t(y) * width + x] : 0;
    }
};

// The letters of one font file, in every size. All measures are parts of the font's size.
class Face : public Ref {
public:
    // From the bytes of the file; null if they are no font.
    static Face* create(std::string bytes);
    // Reads what it needs from the file, when it needs it. Null also for letters in colours.
    static Face* open(const std::string& path);
    // It is compiled in, and stands for every font that's missing.
    static Face* builtIn();
    ~Face() override;

    float getAscent() const;
    float getDescent() const;  // positive
    // 0 if it lacks the character. Glyph 0 is the box that shows for such a one.
    unsigned getGlyph(char32_t character) const;
    float getAdvance(unsigned glyph) const;
    float getKerning(unsigned left, unsigned right) const;
    // `pixels` is the font's size. The picture is stretched to `widen` times its width, then grown by `grow`
    // pixels on all sides.
    Coverage draw(unsigned glyph, float pixels, float widen, float grow) const;

private:
    explicit Face(std::string bytes = {}) : m_bytes(std::move(bytes)) {}
    bool isUsable() const;
    std::string m_bytes;  // FreeType reads them as long as the face lives
    FT_FaceRec_* m_face = nullptr;
};

}  // namespace engine
