/*
 * Breaks a text into lines and gives each letter a pen position. Constructing a Typesetter does
 * all the breaking, paragraph by paragraph; `fits` and `place` then just read its lines. It keeps
 * references, so text, font and style must outlive it. `layOutText` sets the text at its natural
 * size first and, if that doesn't fit and may shrink, tries smaller scales by setting it anew in
 * larger boxes.
 */
#include "engine/text/TextLayout.h"

#include "engine/text/Font.h"
#include "engine/text/Utf8.h"

namespace engine {

namespace {

bool isSpace(char32_t character) { return character == ' ' || character == '\t' || character == 0x3000; }

// How much of the free room lies before the text, to the left or above. Scripts may give any number.
template <class Alignment>
float shareBefore(Alignment alignment) {
    // Comparing numbers lets one template serve both enums: 0 is Left or Top, 2 is Right or
    // Bottom, and anything else centres.
    return alignment == Alignment{0} ? 0 : alignment == Alignment{2} ? 1 : 0.5f;
}

struct Line {
    size_t begin = 0, end = 0;  // without the spaces at which it wraps
    float width = 0;
};

class Typesetter {
public:
    Typesetter(const std::u32string& text, Font& font, const TextStyle& style)
        : m_text(text), m_font(font), m_style(style) {
        const float box = style.box.width > 0 ? style.box.width - 2 * style.border : style.maxLineWidth;
        // A room of 0 would mean endless, so a box narrower than its borders still gets 1. A box
        // of 100 with a border of 3 leaves 94.
        m_room = style.box.width > 0 ? std::max(box, 1.0f) : box;
        // With `<=`, an empty text after the last newline still makes a line: "a\n" has two.
        for (size_t begin = 0; begin <= text.size();) {
            const size_t end = std::min(text.find('\n', begin), text.size());
            addParagraph(begin, end);
            begin = end + 1;
        }
    }

    bool fits() const {
        const float room = m_style.box.height;
        // Width needs no test, since lines wrap; a word that had to be cut counts as not fitting.
        return !m_cutWords && (room <= 0 || height() <= room);
    }
    TextLayout place() const;

private:
    // The room that a letter takes behind the one before it in its line.
    float step(size_t line, size_t i) const {
        const float advance = m_font.getAdvance(m_text[i]);
        // The first letter has none before it to kern with, and a mark without advance must stay
        // on its letter.
        if (i == line || advance == 0) return advance;
        return advance + m_style.kerning + m_font.getKerning(m_text[i - 1], m_text[i]);
    }
    bool mayBreakBefore(size_t i) const {
        // Reads the letter before `i`, so `i` must lie behind the start of the line.
        if (isSpace(m_text[i]) || isCombining(m_text[i])) return false;
        return m_style.breaksAnywhere || isSpace(m_text[i - 1]) || isEastAsian(m_text[i - 1]) ||
               isEastAsian(m_text[i]);
    }
    // Where the line that starts at `begin` must end.
    size_t findBreak(size_t begin, size_t end);
    void addParagraph(size_t begin, size_t end);
    void addLine(size_t begin, size_t end);

    float lineHeight() const { return m_style.lineHeight > 0 ? m_style.lineHeight : m_font.getLineHeight(); }
    float pitch() const { return lineHeight() + m_style.lineSpacing; }
    // Spacing counts between lines only: three lines of 20 with spacing 4 and border 1 take 20 +
    // 48 + 2 = 70.
    float height() const { return lineHeight() + float(m_lines.size() - 1) * pitch() + 2 * m_style.border; }

    const std::u32string& m_text;
    Font& m_font;
    const TextStyle& m_style;
    float m_room;  // for a line; 0 is endless
    bool m_cutWords = false;
    std::vector<Line> m_lines;
};

size_t Typesetter::findBreak(size_t begin, size_t end) {
    size_t last = begin;
    float width = 0;
    for (size_t i = begin; i < end; ++i) {
        if (i > begin && mayBreakBefore(i)) last = i;
        width += step(begin, i);
        // The first letter is accepted however wide it is, so each line advances. Spaces may hang
        // over the edge, and 0.01 forgives rounding.
        if (m_room <= 0 || width <= m_room + 0.01f || i == begin || isSpace(m_text[i])) continue;
        // With room for 50 and letters 10 wide, "abc defg" overflows at "e" and breaks before "d".
        if (last > begin) return last;
        m_cutWords = true;
        while (i > begin + 1 && isCombining(m_text[i])) --i;
        return i;
    }
    return end;
}

void Typesetter::addParagraph(size_t begin, size_t end) {
    for (size_t next; (next = findBreak(begin, end)) < end; begin = next) {
        size_t last = next;
        while (last > begin && isSpace(m_text[last - 1])) --last;
        addLine(begin, last);
    }
    // Spaces at the end of a paragraph stay and count in the width, unlike those at a wrap.
    addLine(begin, end);
}

void Typesetter::addLine(size_t begin, size_t end) {
    Line line{begin, end};
    for (size_t i = begin; i < end; ++i) line.width += step(begin, i);
    m_lines.push_back(line);
}

TextLayout Typesetter::place() const {
    TextLayout layout;
    layout.lines = int(m_lines.size());
    layout.letters.reserve(m_text.size());
    for (const Line& line : m_lines) layout.size.width = std::max(layout.size.width, line.width);
    // Without the 0.01, a width of 40.005 would be rounded up to 41.
    layout.size = {std::ceil(layout.size.width - 0.01f) + 2 * m_style.border, height()};
    if (m_style.box.width > 0) layout.size.width = m_style.box.width;
    if (m_style.box.height > 0) layout.size.height = m_style.box.height;

    // Whole points keep the letters sharp.
    const float above =
        std::floor((layout.size.height - height()) * shareBefore(m_style.vertical)) + m_style.border;
    // Extra line height goes half above and half below the letters: 26 instead of the font's 20
    // lowers the base line by 3.
    const float ascent = m_font.getAscent() + (lineHeight() - m_font.getLineHeight()) / 2;
    float y = layout.size.height - above - ascent;
    for (const Line& line : m_lines) {
        const float free = layout.size.width - 2 * m_style.border - line.width;
        float x = std::floor(free * shareBefore(m_style.horizontal)) + m_style.border;
        for (size_t i = line.begin; i < line.end; ++i) {
            const float advance = m_font.getAdvance(m_text[i]);
            // The step holds kerning and advance, so taking the advance off again gives the pen:
            // from 10, with kerning 2 and advance 8, x becomes 20 and the pen 12.
            x += step(line.begin, i);
            layout.letters.push_back({m_text[i], {x - advance, y}});
        }
        y -= pitch();
    }
    return layout;
}

// Sets the text into a box that is larger by as much as the letters will be smaller.
TextStyle enlarged(TextStyle style, float scale) {
    // A side of 0 stays 0 and thus free.
    style.box = style.box * (1 / scale);
    return style;
}

}  // namespace

TextLayout layOutText(const std::u32string& text, Font& font, const TextStyle& style) {
    if (text.empty()) return {{}, style.box};
    const Typesetter natural(text, font, style);
    if (!style.shrinks || natural.fits()) return natural.place();

    // Seven halvings narrow the scale to about 0.007. `fitting` holds the largest scale found to
    // fit, or 0.1 untested if none did.
    float fitting = 0.1f, tooLarge = 1;
    for (int step = 0; step < 7; ++step) {
        const float middle = (fitting + tooLarge) / 2;
        (Typesetter(text, font, enlarged(style, middle)).fits() ? fitting : tooLarge) = middle;
    }
    const TextStyle larger = enlarged(style, fitting);
    TextLayout layout = Typesetter(text, font, larger).place();
    layout.scale = fitting;
    layout.size = {style.box.width > 0 ? style.box.width : layout.size.width * fitting,
                   style.box.height > 0 ? style.box.height : layout.size.height * fitting};
    // Pens were set in the enlarged box and must return to the real one along with the size.
    for (TextLayout::Letter& letter : layout.letters) letter.pen = letter.pen * fitting;
    return layout;
}

}  // namespace engine
