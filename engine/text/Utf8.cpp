/*
 * Decodes UTF-8, finds byte positions in it and classifies characters for line breaking.
 * `characterLength` checks one sequence; decoding and counting both step over a single byte where
 * it fails, so they agree on what a character is. `bytesWithin` doesn't decode but looks for the
 * start of a character.
 */
#include "engine/text/Utf8.h"

namespace engine {

namespace {

constexpr char32_t kReplacement = 0xFFFD;

struct Span {
    char32_t first, last;
};

template <size_t N>
bool isIn(const Span (&spans)[N], char32_t character) {
    return std::any_of(std::begin(spans), std::end(spans),
                       [=](const Span& span) { return character >= span.first && character <= span.last; });
}

// The bytes of the character at the front of `text`; 0 if there is no whole one.
size_t characterLength(std::string_view text, char32_t& character) {
    // Reads the first byte at once, so `text` must not be empty.
    const auto first = static_cast<uint8_t>(text[0]);
    const size_t length = first < 0x80       ? 1
                          : first >> 5 == 6  ? 2
                          : first >> 4 == 14 ? 3
                          : first >> 3 == 30 ? 4
                                             : 0;
    if (length == 0 || length > text.size()) return 0;
    // The mask keeps the payload of the first byte. E2 82 AC starts with 2, grows to 0x82 and ends
    // as 0x20AC.
    character = length == 1 ? first : first & (0x7F >> length);
    for (size_t i = 1; i < length; ++i) {
        const auto next = static_cast<uint8_t>(text[i]);
        if (next >> 6 != 2) return 0;
        character = character << 6 | (next & 0x3F);
    }
    // The least value for each length rejects characters written longer than needed: C0 80 gives
    // 0, below 0x80.
    constexpr char32_t kLeast[] = {0, 0, 0x80, 0x800, 0x10000};
    const bool surrogate = character >= 0xD800 && character <= 0xDFFF;
    return character >= kLeast[length] && character <= 0x10FFFF && !surrogate ? length : 0;
}

}  // namespace

std::u32string decodeUtf8(std::string_view text) {
    std::u32string characters;
    characters.reserve(text.size());
    while (!text.empty()) {
        char32_t character = kReplacement;
        const size_t length = characterLength(text, character);
        // A failed attempt may have left part of a character behind, so the length decides.
        characters += length ? character : kReplacement;
        text.remove_prefix(std::max<size_t>(length, 1));
    }
    return characters;
}

size_t bytesOfCharacters(std::string_view text, size_t count) {
    size_t bytes = 0;
    for (char32_t character = 0; count > 0 && bytes < text.size(); --count) {
        bytes += std::max<size_t>(characterLength(text.substr(bytes), character), 1);
    }
    return bytes;
}

size_t bytesWithin(std::string_view text, size_t most) {
    // Beyond this point `text[most]` exists. For "ab€" and 4 bytes, it steps back over two
    // continuation bytes to 2.
    if (text.size() <= most) return text.size();
    while (most > 0 && (static_cast<uint8_t>(text[most]) & 0xC0) == 0x80) --most;
    return most;
}

bool isCombining(char32_t character) {
    // Characters without width, such as the joiner U+200D, are here too, so that no wrapped line
    // starts with them.
    static constexpr Span kSpans[] = {{0x300, 0x36F},   {0xE31, 0xE31},   {0xE34, 0xE3A},
                                      {0xE47, 0xE4E},   {0x1AB0, 0x1AFF}, {0x20D0, 0x20FF},
                                      {0xFE00, 0xFE0F}, {0x200B, 0x200F}, {0xFEFF, 0xFEFF}};
    return isIn(kSpans, character);
}

bool isEastAsian(char32_t character) {
    static constexpr Span kSpans[] = {{0x1100, 0x11FF}, {0x2E80, 0xA4CF}, {0xAC00, 0xD7AF},
                                      {0xF900, 0xFAFF}, {0xFF00, 0xFFEF}, {0x20000, 0x3FFFF}};
    return isIn(kSpans, character);
}

}  // namespace engine
