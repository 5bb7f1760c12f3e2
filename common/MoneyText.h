// Amounts of coins as players read them.
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

// What may differ between screens.
struct MoneyNotation {
    // What stands behind thousands, millions and so on.
    std::array<std::string_view, 7> units = {"", "K", "M", "B", "T", "MB", "MT"};
    // Between the groups of kSeparated.
    char separator = ',';
    // kShort shows that there are a few more than whole thousands: "1.0K" for 1,005.
    bool showsPointZero = false;
};

// The screens of games and the scene write amounts in this one, which is that of BaseGlobal::GetMonyString.
inline constexpr MoneyNotation kSceneNotation = {
    .units = {"", "K", "M", "B", "T", "MB", "BB"}, .separator = '.', .showsPointZero = true};

// The styles of ComMethod::GetMonyString and BaseGlobal::GetMonyString.
enum AmountStyle {
    kShort = 0,
    kGrouped = 1,  // 1,234,567
    kWhole = 2,    // short, without decimals
    kDigits = 3,
    kSeparated = 4,  // 1,234,567, or 1.234.567 where the notation separates with points
    kInMillions = 6,
    kShortIfLong = 7,
};

std::string MoneyText(int64_t amount, int style, bool showPlus, const MoneyNotation& notation = {});
inline std::string Amount(int64_t amount, AmountStyle style) { return MoneyText(amount, style, false); }
