/*
 * Splits an amount into sign and magnitude, then shortens or groups the digits by style. Nothing
 * is rounded, the rest is cut off: 1,999 in kWhole is "1K".
 */
#include "common/MoneyText.h"

namespace {

std::string Grouped(uint64_t value, char separator) {
    std::string digits = std::to_string(value);
    // Goes from right to left, so insertions don't shift places still to come: 1234567, 1234,567,
    // 1,234,567.
    for (size_t at = digits.size(); at > 3;) digits.insert(at -= 3, 1, separator);
    return digits;
}

// The digits behind the leading group, as far as a style shows them.
std::string Decimals(int style, std::string_view group, bool showsPointZero) {
    // Needs three digits. In kShort, 250 gives ".25", 200 ".2" and 050 ".05"; in kShortIfLong, 250
    // gives ".2".
    const char first = group[0], second = group[1];
    if (style == kShort && showsPointZero && first == '0' && second == '0' && group[2] != '0') return ".0";
    if (style == kShort && second != '0') return {'.', first, second};
    if (style == kShortIfLong && first == '0' && second != '0') return {'.', '0', second};
    if ((style == kShort || style == kShortIfLong) && first != '0') return {'.', first};
    return {};
}

std::string MagnitudeText(uint64_t value, int style, const MoneyNotation& notation) {
    const std::string digits = std::to_string(value);
    // Smaller values stay plain digits: 9,999 in kShortIfLong is "9999".
    const uint64_t least = style == kInMillions ? 1'000'000 : style == kShortIfLong ? 10'000 : 1'000;
    if (value < least) return digits;
    switch (style) {
        case kGrouped: return Grouped(value, ',');
        case kSeparated: return Grouped(value, notation.separator);
        case 5: return Grouped(value / 1'000, ',').append(notation.units[1]);
        case kInMillions: return Grouped(value / 1'000'000, ',').append(notation.units[2]);
        case kShort:
        case kWhole:
        case kShortIfLong: {
            // 12345 has a lead of 2 and unit 1: "12.34K" in kShort. The longest magnitude, 19
            // digits, reaches unit 6, the last.
            const size_t lead = (digits.size() - 1) % 3 + 1;
            return (digits.substr(0, lead) + Decimals(style, digits.substr(lead, 3), notation.showsPointZero))
                .append(notation.units[(digits.size() - 1) / 3]);
        }
        default: return digits;
    }
}

}  // namespace

std::string MoneyText(int64_t amount, int style, bool showPlus, const MoneyNotation& notation) {
    // Negates as unsigned, since the lowest int64_t has no positive counterpart.
    const uint64_t magnitude = amount < 0 ? 0 - static_cast<uint64_t>(amount) : amount;
    return (amount < 0 ? "-" : showPlus ? "+" : "") + MagnitudeText(magnitude, style, notation);
}
