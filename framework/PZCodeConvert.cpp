#include "framework/PZCodeConvert.h"

#include "framework/Device.h"
#include "framework/Text.h"

std::string PZCodeConvert::code_convert(const std::string& from, const std::string& to,
                                        std::string_view text) {
    return Device::Get().convertText(text, from, to);
}

std::string PZCodeConvert::unicode_to_utf8(std::u16string_view units) {
    std::string text;
    for (size_t at = 0; at < units.size(); ++at) {
        char32_t codePoint = units[at];
        const bool isPair = codePoint >> 10 == 0x36 && at + 1 < units.size() && units[at + 1] >> 10 == 0x37;
        if (isPair) codePoint = 0x10000 + ((codePoint & 0x3FF) << 10 | (units[++at] & 0x3FF));
        AppendCodePoint(text, codePoint);
    }
    return text;
}

char16_t PZCodeConvert::UTF_8ToUnicode(std::string_view text) {
    return static_cast<char16_t>(FirstCodePoint(text));
}

std::string PZCodeConvert::UnicodeToUTF_8(std::string_view mixed) {
    std::u16string units;
    for (size_t at = 0; at < mixed.size() && mixed[at] != '\0'; ++at) {
        char16_t unit = static_cast<unsigned char>(mixed[at]);
        if (unit >= 0x80 && ++at < mixed.size()) unit |= static_cast<unsigned char>(mixed[at]) << 8;
        units += unit;
    }
    return unicode_to_utf8(units);
}
