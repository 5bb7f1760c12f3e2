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
    // Between the groups of style 4.
    char separator = ',';
    // Style 0 shows that there are a few more than whole thousands: "1.0K" for 1,005.
    bool showsPointZero = false;
};

// The screens of games and the scene write amounts in this one, which is that of BaseGlobal::GetMonyString.
inline constexpr MoneyNotation kSceneNotation = {
    .units = {"", "K", "M", "B", "T", "MB", "BB"}, .separator = '.', .showsPointZero = true};

// The usual styles; all are those of ComMethod::GetMonyString.
enum AmountStyle { kShort = 0, kGrouped = 1, kWhole = 2, kDigits = 3, kShortIfLong = 7 };

std::string MoneyText(int64_t amount, int style, bool showPlus, const MoneyNotation& notation = {});
inline std::string Amount(int64_t amount, AmountStyle style) { return MoneyText(amount, style, false); }
