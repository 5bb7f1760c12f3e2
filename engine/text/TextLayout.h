// Where each letter of a text goes.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Types.h"

namespace engine {

class Font;

enum class TextHAlignment { Left, Center, Right };
enum class TextVAlignment { Top, Center, Bottom };

struct TextStyle {
    TextHAlignment horizontal = TextHAlignment::Left;
    TextVAlignment vertical = TextVAlignment::Top;
    Size box;                // 0 leaves that side to the text; lines wrap at its width
    float maxLineWidth = 0;  // wraps without a box
    bool breaksAnywhere = false;
    bool shrinks = false;   // until it fits its box
    float lineHeight = 0;   // 0: the font's
    float lineSpacing = 0;  // more of it
    float kerning = 0;      // between letters, besides the font's own
    float border = 0;       // around the whole text, for its outline
};

struct TextLayout {
    struct Letter {
        char32_t character;
        Vec2 pen;  // on the base line, from the lower left corner
    };
    std::vector<Letter> letters;
    Size size;
    int lines = 0;
    float scale = 1;  // of the letters, if the text had to shrink
};

TextLayout layOutText(const std::u32string& text, Font& font, const TextStyle& style);

}  // namespace engine
