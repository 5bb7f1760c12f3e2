// Fills the placeholders of a text that comes from a table, a file or a server.
#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>

// One value for a placeholder.
class TextValue {
public:
    template <class Number>
        requires std::is_integral_v<Number> || std::is_enum_v<Number>
    TextValue(Number number) : m_value(static_cast<int64_t>(number)) {}
    TextValue(double number) : m_value(number) {}
    TextValue(std::string_view text) : m_value(text) {}
    TextValue(const std::string& text) : m_value(std::string_view(text)) {}
    TextValue(const char* text) : m_value(std::string_view(text ? text : "")) {}

    // Writes the value as the conversion ("%d", "%05lld", "%.2f", "%s") asks; false if it doesn't fit.
    bool Append(std::string& out, std::string_view conversion) const;

private:
    std::variant<int64_t, double, std::string_view> m_value;
};

std::string FormatTextValues(std::string_view line, std::initializer_list<TextValue> values);

// Fills "%d", "%s", "%lld", "%.2f" and their like in order. A placeholder whose value is missing or of
// another kind stays as it is; "%%" is a percent sign. The line is data: it can't do harm.
template <class... Values>
std::string FormatText(std::string_view line, const Values&... values) {
    return FormatTextValues(line, {TextValue(values)...});
}
