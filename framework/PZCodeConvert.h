// Texts in other character sets. The tables are the platform's.
#pragma once

#include <string>
#include <string_view>

class PZCodeConvert {
public:
    // Empty if the platform can't convert it.
    static std::string code_convert(const std::string& from, const std::string& to, std::string_view text);
    static std::string u2g(std::string_view text) { return code_convert("utf-8", "gb2312", text); }
    static std::string g2u(std::string_view text) { return code_convert("gb2312", "utf-8", text); }
    static std::string G2u(std::string_view text) { return code_convert("GBK", "utf-8", text); }
    static std::string u2u(std::string_view text) { return code_convert("ucs-2", "utf-8", text); }
    static std::string b2u(std::string_view text) { return code_convert("BIG5", "utf-8", text); }

    // No code calls these three at present.
    static std::string unicode_to_utf8(std::u16string_view units);
    // The unit of the first character, which has three bytes at most; 0 if it isn't whole.
    static char16_t UTF_8ToUnicode(std::string_view text);
    // ASCII mixed with two-byte units, the low byte first and from 0x80 up; ends at the first zero.
    static std::string UnicodeToUTF_8(std::string_view mixed);
};
