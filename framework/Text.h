// Splitting, replacing and walking UTF-8: all text tools of the game stand on these.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// The pieces between the occurrences of `separator`, empty ones included; an empty text is one empty piece.
std::vector<std::string> CutString(std::string_view text, std::string_view separator);

// Splits at each of the characters in `delimiters`; there are no empty pieces.
std::vector<std::string> SplitAtAny(std::string_view text, std::string_view delimiters);

// Replaces every occurrence and tells how many there were. What a replacement leaves behind may match again
// ("////" without doubles is "/"), unless the replacement itself contains what is searched.
int ReplaceStr(std::string& text, std::string_view searched, std::string_view replacement);

// Without the spaces at both ends; other white space stays.
std::string Trim(std::string_view text);

// Cuts the text at its first CR or, if it has none, at its first LF.
void DeleteStringEnter(std::string& text);

// A code of the same length that doesn't give the text away; up to 4 bytes stay as they are. It's no cipher
// and no digest. No code calls it at present.
std::string GetCharEnc(std::string_view text);

// The number at the start of a text, as configuration files have them: 0 if there is none, the nearest
// possible if it's too large.
int ToInt(std::string_view text);
int64_t ToInt64(std::string_view text);
// The numbers between any of the characters in `delimiters`.
std::vector<int> ToInts(std::string_view text, std::string_view delimiters);

// UTF-8. A character has as many bytes as its first one announces, or fewer at the end of the text. A byte
// that can't begin a character is no character; whoever counts or splits skips it.

// Bytes of the first character, 0 if its first byte can't begin one.
size_t CharacterLength(std::string_view text);
std::vector<std::string> SplitCharacters(std::string_view text);
int CountCharacters(std::string_view text);
// The beginning of the text with its first `count` characters.
std::string_view FirstCharacters(std::string_view text, int count);
// The code point of the first character; 0 if it isn't whole.
char32_t FirstCodePoint(std::string_view text);
// Appends the code point as one to four bytes.
void AppendCodePoint(std::string& text, char32_t codePoint);
