// Texts as characters.
#pragma once

#include <string>
#include <string_view>

namespace engine {

// Each byte that belongs to no character becomes the replacement sign U+FFFD; nothing else is lost.
std::u32string decodeUtf8(std::string_view text);
// Where the first `count` characters end; the end of a shorter text.
size_t bytesOfCharacters(std::string_view text, size_t count);
// Where the last character ends that is whole within the first `most` bytes.
size_t bytesWithin(std::string_view text, size_t most);

// Accents and vowel signs that stand above or below the character before them.
bool isCombining(char32_t character);
// Between them a line may end anywhere.
bool isEastAsian(char32_t character);

}  // namespace engine
