#include "framework/Text.h"

#include <algorithm>
#include <bit>
#include <cstdlib>
#include <limits>

std::vector<std::string> CutString(std::string_view text, std::string_view separator) {
    std::vector<std::string> pieces;
    size_t at = separator.empty() ? std::string_view::npos : text.find(separator);
    while (at != std::string_view::npos) {
        pieces.emplace_back(text.substr(0, at));
        text.remove_prefix(at + separator.size());
        at = text.find(separator);
    }
    pieces.emplace_back(text);
    return pieces;
}

std::vector<std::string> SplitAtAny(std::string_view text, std::string_view delimiters) {
    std::vector<std::string> pieces;
    while (!text.empty()) {
        const size_t end = std::min(text.find_first_of(delimiters), text.size());
        if (end > 0) pieces.emplace_back(text.substr(0, end));
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return pieces;
}

int ReplaceStr(std::string& text, std::string_view searched, std::string_view replacement) {
    if (searched.empty()) return 0;
    const bool contains = replacement.find(searched) != std::string_view::npos;
    int count = 0;
    for (size_t at = 0; (at = text.find(searched, at)) != std::string::npos; ++count) {
        text.replace(at, searched.size(), replacement);
        if (contains) at += replacement.size();
    }
    return count;
}

std::string Trim(std::string_view text) {
    const size_t start = text.find_first_not_of(' ');
    if (start == std::string_view::npos) return {};
    return std::string(text.substr(start, text.find_last_not_of(' ') + 1 - start));
}

void DeleteStringEnter(std::string& text) {
    const size_t end = text.find('\r');
    text.resize(std::min(end != std::string::npos ? end : text.find('\n'), text.size()));
}

std::string GetCharEnc(std::string_view text) {
    static constexpr std::string_view kAlphabet =
        "1QD4WJHTBZTQVPAZ06O5UFB0894D47M3EWGU9RCYHJQKS6LE2V"
        "83VG7TAPNNIL25CKWXES610HUI8MLYCMNXADOP7SRBR9F2GOZJ";
    if (text.size() <= 4) return std::string(text);
    int sum = 0;
    for (const signed char byte : text) sum += byte;
    std::string code;
    for (const signed char byte : text) {
        sum += byte;
        code += kAlphabet[(sum % 100 + 100) % 100];
    }
    return code;
}

int64_t ToInt64(std::string_view text) { return std::strtoll(std::string(text).c_str(), nullptr, 10); }

int ToInt(std::string_view text) {
    using Limits = std::numeric_limits<int>;
    return static_cast<int>(std::clamp<int64_t>(ToInt64(text), Limits::min(), Limits::max()));
}

std::vector<int> ToInts(std::string_view text, std::string_view delimiters) {
    std::vector<int> numbers;
    for (const std::string& piece : SplitAtAny(text, delimiters)) numbers.push_back(ToInt(piece));
    return numbers;
}

size_t CharacterLength(std::string_view text) {
    if (text.empty()) return 0;
    const auto lead = static_cast<unsigned char>(text[0]);
    const int leadingOnes = std::countl_one(lead);
    if (leadingOnes == 1 || leadingOnes > 6) return 0;
    return std::min<size_t>(std::max(leadingOnes, 1), text.size());
}

std::vector<std::string> SplitCharacters(std::string_view text) {
    std::vector<std::string> characters;
    while (!text.empty()) {
        const size_t length = CharacterLength(text);
        if (length > 0) characters.emplace_back(text.substr(0, length));
        text.remove_prefix(std::max<size_t>(length, 1));
    }
    return characters;
}

int CountCharacters(std::string_view text) {
    int count = 0;
    for (size_t at = 0; at < text.size();) {
        const size_t length = CharacterLength(text.substr(at));
        count += length > 0;
        at += std::max<size_t>(length, 1);
    }
    return count;
}

std::string_view FirstCharacters(std::string_view text, int count) {
    size_t at = 0;
    while (count > 0 && at < text.size()) {
        const size_t length = CharacterLength(text.substr(at));
        count -= length > 0;
        at += std::max<size_t>(length, 1);
    }
    return text.substr(0, at);
}

char32_t FirstCodePoint(std::string_view text) {
    const size_t length = CharacterLength(text);
    if (length == 0) return 0;
    const auto lead = static_cast<unsigned char>(text[0]);
    if (length == 1) return lead < 0x80 ? lead : 0;
    if (static_cast<int>(length) < std::countl_one(lead)) return 0;
    char32_t codePoint = lead & (0x7F >> length);
    for (size_t at = 1; at < length; ++at) codePoint = codePoint << 6 | (text[at] & 0x3F);
    return codePoint;
}

void AppendCodePoint(std::string& text, char32_t codePoint) {
    if (codePoint < 0x80) {
        text += static_cast<char>(codePoint);
        return;
    }
    const int following = codePoint < 0x800 ? 1 : codePoint < 0x10000 ? 2 : 3;
    text += static_cast<char>(0xFF00 >> (following + 1) | codePoint >> (6 * following));
    for (int at = following - 1; at >= 0; --at)
        text += static_cast<char>(0x80 | (codePoint >> (6 * at) & 0x3F));
}
