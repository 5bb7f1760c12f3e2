/*
 * Fills printf-like placeholders from typed values, without ever using the line itself as a
 * format. FormatTextValues walks along the line and lets ParseConversion measure each placeholder;
 * TextValue::Append then checks the kind against the value that it holds. Numbers are printed with
 * a format rebuilt from the parsed parts, so the argument has the type that snprintf expects.
 */
#include "framework/FormatText.h"

#include <algorithm>
#include <cstdio>

namespace {

// Limits width and precision. The longest double has 309 digits before the point; with a sign, the
// point and 64 decimals that makes 375 characters, which fit the buffer in Print.
constexpr int kWidestField = 64;

// A conversion taken apart: "%-08.2lld" has the flags "-0", the width 8, the precision 2 and the kind 'd'.
struct Conversion {
    std::string flags;
    int width = 0;
    // Stays negative if none is given, which snprintf takes as no precision.
    int precision = -1;
    char kind = 0;
    size_t length = 0;  // characters in the line; 0 if this is no conversion
};

Conversion ParseConversion(std::string_view text) {
    Conversion found;
    size_t at = 1;
    const auto number = [&] {
        int value = 0;
        for (; at < text.size() && text[at] >= '0' && text[at] <= '9'; ++at) {
            // Limiting at each digit also prevents overflow: "999" goes 9, 64, 64.
            value = std::min(value * 10 + (text[at] - '0'), kWidestField);
        }
        return value;
    };
    for (; at < text.size() && std::string_view("-+ #0").find(text[at]) != std::string_view::npos; ++at) {
        if (found.flags.find(text[at]) == std::string::npos) found.flags += text[at];
    }
    found.width = number();
    if (at < text.size() && text[at] == '.') {
        ++at;
        found.precision = number();
    }
    while (at < text.size() && std::string_view("hlzjt").find(text[at]) != std::string_view::npos) ++at;
    // Other kinds, such as "%n" and "%p", are no conversions here and stay in the text.
    if (at >= text.size() || std::string_view("diuxXcsfFgGeE").find(text[at]) == std::string_view::npos)
        return {};
    found.kind = text[at];
    found.length = at + 1;
    return found;
}

template <class Value>
void Print(std::string& out, const Conversion& conversion, const char* length, char kind, Value value) {
    // The stars take width and precision as arguments, and the length comes from the value's type:
    // "%05d" becomes "%0*.*lld" with 5 and -1.
    std::string format = "%" + conversion.flags + "*.*" + length + kind;
    char buffer[512];
    const int written =
        std::snprintf(buffer, sizeof(buffer), format.c_str(), conversion.width, conversion.precision, value);
    // snprintf returns the length that it needed, which may exceed what is in the buffer.
    if (written > 0) out.append(buffer, std::min<size_t>(written, sizeof(buffer) - 1));
}

void PrintText(std::string& out, const Conversion& conversion, std::string_view text) {
    if (conversion.precision >= 0) text = text.substr(0, conversion.precision);
    const size_t padding =
        conversion.width > static_cast<int>(text.size()) ? conversion.width - text.size() : 0;
    const bool left = conversion.flags.find('-') != std::string::npos;
    if (!left) out.append(padding, ' ');
    out += text;
    if (left) out.append(padding, ' ');
}

}  // namespace

bool TextValue::Append(std::string& out, std::string_view text) const {
    // Expects a placeholder that ParseConversion accepts, which FormatTextValues checks first.
    // Where the answer is false, `out` is unchanged.
    const Conversion conversion = ParseConversion(text);
    const std::string_view kind(&conversion.kind, 1);
    if (const auto* words = std::get_if<std::string_view>(&m_value)) {
        if (kind != "s") return false;
        PrintText(out, conversion, *words);
    } else if (const auto* number = std::get_if<int64_t>(&m_value)) {
        if (kind == "c") {
            out += static_cast<char>(*number);
        } else if (kind == "s") {
            PrintText(out, conversion, std::to_string(*number));
        } else if (std::string_view("diuxX").find(conversion.kind) != std::string_view::npos) {
            Print(out, conversion, "ll", conversion.kind, static_cast<long long>(*number));
        } else {
            // A whole number also fills a floating-point placeholder: 3 in "%.2f" gives "3.00".
            Print(out, conversion, "", conversion.kind, static_cast<double>(*number));
        }
    } else {
        if (std::string_view("fFgGeE").find(conversion.kind) == std::string_view::npos) return false;
        Print(out, conversion, "", conversion.kind, std::get<double>(m_value));
    }
    return true;
}

std::string FormatTextValues(std::string_view line, std::initializer_list<TextValue> values) {
    std::string out;
    auto next = values.begin();
    while (!line.empty()) {
        const size_t sign = std::min(line.find('%'), line.size());
        out += line.substr(0, sign);
        line.remove_prefix(sign);
        if (line.empty()) break;
        if (line.starts_with("%%")) {
            out += '%';
            line.remove_prefix(2);
            continue;
        }
        const size_t length = ParseConversion(line).length;
        // Where no conversion follows, just the sign is copied and the rest is read as text: "50%
        // off" stays as it is.
        const std::string_view placeholder = line.substr(0, std::max<size_t>(length, 1));
        const bool filled = length > 0 && next != values.end() && next->Append(out, placeholder);
        if (!filled) out += placeholder;
        // A value of the wrong kind is used up too, so that later ones keep their places: "%d %s"
        // with "a" and "b" gives "%d b".
        if (length > 0 && next != values.end()) ++next;
        line.remove_prefix(placeholder.size());
    }
    return out;
}
