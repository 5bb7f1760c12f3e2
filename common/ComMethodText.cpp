/*
 * Splits, checks, cuts and masks strings, and reads colours, parameters and rich text out of them.
 * Lengths are in bytes except where characters are counted through the helpers of
 * framework/Text.h. decodeUtf8Char is made for loops that advance the position themselves, as
 * isAllowedString does.
 */
#include <charconv>

#include "common/ComMethod.h"
#include "framework/Text.h"

void ComMethod::TrimString(std::string& text) { text = ::Trim(text); }

// Without the leading :: this would find the member and call itself without end.
std::string ComMethod::Trim(std::string_view text) { return ::Trim(text); }

std::vector<std::string> ComMethod::SplitString(std::string_view text, std::string_view delimiters) {
    return SplitAtAny(text, delimiters);
}

std::map<std::string, std::string> ComMethod::GetParamMap(std::string_view text,
                                                          std::string_view itemSeparator,
                                                          std::string_view valueSeparators) {
    std::map<std::string, std::string> values;
    for (const std::string& item : CutString(text, itemSeparator)) {
        // Only the first separator splits an item, so "a=b=c" gives "a" the value "b=c". Items
        // without one are left out, and of equal names the last wins.
        const size_t end = item.find_first_of(valueSeparators);
        if (end != std::string::npos) values[Trim(item.substr(0, end))] = Trim(item.substr(end + 1));
    }
    return values;
}

bool ComMethod::InRange(std::string_view lower, std::string_view upper, int value) {
    if (lower.empty()) return value <= ToInt(upper);
    return value >= ToInt(lower) && (upper.empty() || value <= ToInt(upper));
}

bool ComMethod::Startswith(std::string_view text, std::string_view prefix) {
    // Unlike starts_with, an empty prefix doesn't match; Endswith treats an empty suffix the same
    // way.
    return !prefix.empty() && text.starts_with(prefix);
}

bool ComMethod::Endswith(std::string_view text, std::string_view suffix) {
    return !suffix.empty() && text.ends_with(suffix);
}

int ComMethod::GetUTF8TextNum(std::string_view text) { return CountCharacters(text); }

std::string ComMethod::CutUTF8TextNum(std::string_view text, int count) {
    return std::string(FirstCharacters(text, count));
}

std::string ComMethod::decodeUtf8Char(std::string_view text, size_t& position) {
    if (position >= text.size()) return {};
    // At least 1, so that a length of 0 can't make the subtraction below step backwards and hold
    // up the caller's loop.
    const size_t length = std::max<size_t>(CharacterLength(text.substr(position)), 1);
    const std::string character(text.substr(position, length));
    // Stops on the character's last byte, since the caller's ++ takes the final step: three bytes
    // from 4 on leave 6, and the loop goes on at 7.
    position += length - 1;
    return character;
}

// The range is tested first because isalnum isn't defined for negative values of char.
bool ComMethod::isPunctuation(char letter) { return letter > ' ' && letter < 0x7F && !std::isalnum(letter); }

bool ComMethod::isValidChar(char32_t letter) { return letter >= ' ' && letter < 0x7F; }

bool ComMethod::isAllowedString(std::string_view text) {
    for (size_t at = 0; at < text.size(); ++at) {
        const std::string character = decodeUtf8Char(text, at);
        const char32_t codePoint = FirstCodePoint(character);
        if (character.size() > 4 || codePoint == 0) return false;
        // Control characters are refused here; code points from 0x80 on aren't restricted further.
        if (codePoint < 0x80 && !isValidChar(codePoint)) return false;
    }
    return true;
}

std::string ComMethod::HideUserID(int userId) {
    const std::string digits = std::to_string(userId);
    // From 1000 on there are at least four digits, so the start of the substring can't wrap
    // around. 123456 becomes "****3456".
    return userId < 1000 ? digits : "****" + digits.substr(digits.size() - 4);
}

std::string ComMethod::EncryptionSafeInformation(std::string_view text, bool isEmail) {
    std::string masked(text);
    if (isEmail) {
        const std::vector<std::string> parts = CutString(text, "@");
        return parts.size() < 2 ? masked : parts[0].substr(0, 3) + "****@" + parts[1];
    }
    if (masked.empty()) return masked;
    // Hides four characters about the middle: "0123456789" becomes "012****789". The max keeps the
    // start from going below 0, so a text of one or two characters becomes "****".
    return masked.replace(std::max<size_t>(masked.size() / 2, 2) - 2, 4, "****");
}

Color3B ComMethod::GetColorByString(const std::string& text, int mode) {
    if (mode != 1) return Color3B::WHITE;
    std::vector<std::string> parts = CutString(text, ",");
    // Makes the three indices below valid when parts are missing, and drops surplus ones.
    parts.resize(3);
    const auto part = [&](int index) { return static_cast<uint8_t>(ToInt(parts[index])); };
    return {part(0), part(1), part(2)};
}

Color3B ComMethod::hexToColor3B(std::string_view text) {
    uint32_t value = 0;
    // The first character is skipped whatever it is: "#FF8000" gives 255, 128, 0. If no number can
    // be read, from_chars leaves the value at 0, which is black.
    if (!text.empty()) std::from_chars(text.data() + 1, text.data() + text.size(), value, 16);
    return {static_cast<uint8_t>(value >> 16), static_cast<uint8_t>(value >> 8), static_cast<uint8_t>(value)};
}

std::vector<RichTextPiece> ComMethod::ReadRichText(std::string_view text) {
    std::vector<RichTextPiece> pieces;
    RichTextPiece current;
    // Ends the current piece, dropping it if it's empty. The reset is needed because the format
    // flag would otherwise carry over to the next piece.
    const auto close = [&] {
        if (!current.text.empty()) pieces.push_back(std::move(current));
        current = {};
    };
    while (!text.empty()) {
        // "a!@b%d[icon1]" gives "a", "b%d" with bFormat set, and "[icon1]". An "[icon" without a
        // closing bracket stays ordinary text.
        const size_t tagEnd = text.starts_with("[icon") ? text.find(']') : std::string_view::npos;
        size_t used = 1;
        if (text.starts_with("!@")) {
            close();
            used = 2;
        } else if (tagEnd != std::string_view::npos) {
            close();
            used = tagEnd + 1;
            pieces.push_back({std::string(text.substr(0, used))});
        } else {
            current.text += text[0];
            current.bFormat |= text[0] == '%' && text.substr(1, 1).find_first_of("Xcdfpsux") == 0;
        }
        text.remove_prefix(used);
    }
    close();
    return pieces;
}

std::string ComMethod::ClearThaWord(std::string_view text, int count) {
    // The count is in bytes. A text that already fits gives an empty result, not the text itself.
    if (count <= 0 || text.size() <= static_cast<size_t>(count)) return {};
    return std::string(text.substr(0, count));
}
