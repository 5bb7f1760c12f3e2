/*
 * Converts a stored value to the type that the caller asks for, without throwing over a type that
 * doesn't fit. Each conversion first looks for its own type and then falls back: asBool() and
 * asInt64() end in asDouble(), which knows all scalar types. Collections aren't converted; a wrong
 * type gives a shared empty one, so lookups can be chained.
 */
#include "engine/core/Value.h"

#include <charconv>
#include <clocale>
#include <cmath>
#include <cstdlib>

namespace engine {
namespace {

// The number that the text begins with, else 0; with a point, whatever the locale says.
template <class T>
T readNumber(const std::string& text) {
    // Stays 0 if from_chars finds no number or one out of range. "12.9" read as a whole number
    // gives 12, and "1e3" gives 1.
    T number{};
    if constexpr (std::is_integral_v<T>) {
        std::from_chars(text.data(), text.data() + text.size(), number);
    } else {
        // The phones' standard library has from_chars for whole numbers only.
        static const locale_t plain = newlocale(LC_ALL_MASK, "C", nullptr);
        // Cuts "12px" to "12" and keeps out forms that strtod would also accept, such as "inf" or
        // hexadecimal.
        const std::string digits = text.substr(0, text.find_first_not_of("0123456789+-.eE"));
        // A leading plus gives 0, just as from_chars has it for whole numbers.
        if (!digits.starts_with('+')) number = static_cast<T>(strtod_l(digits.c_str(), nullptr, plain));
        if (!std::isfinite(number)) number = 0;
    }
    return number;
}

std::string writeNumber(double number) {
    char buffer[32];
    // The shortest text that reads back as the same double: 0.1 gives "0.1" and 2.0 gives "2". No
    // terminating zero is written, hence the end pointer.
    const auto end = std::to_chars(buffer, buffer + sizeof(buffer), number).ptr;
    return {buffer, end};
}

}  // namespace

bool Value::asBool() const {
    if (const auto* value = std::get_if<bool>(&m_value)) return *value;
    if (const auto* text = std::get_if<std::string>(&m_value))
        return !text->empty() && *text != "0" && *text != "false";
    return asDouble() != 0;
}

int64_t Value::asInt64() const {
    // Returned directly, because a detour through double would round integers beyond 2^53.
    if (const auto* value = std::get_if<int64_t>(&m_value)) return *value;
    if (const auto* text = std::get_if<std::string>(&m_value)) return readNumber<int64_t>(*text);
    const double number = asDouble();
    // The bound lies just under 2^63, beyond which the cast is undefined. NaN fails the comparison
    // too and gives 0. Fractions are cut off: -2.7 becomes -2.
    return std::abs(number) < 9.2e18 ? static_cast<int64_t>(number) : 0;
}

double Value::asDouble() const {
    if (const auto* value = std::get_if<bool>(&m_value)) return *value ? 1 : 0;
    if (const auto* value = std::get_if<int64_t>(&m_value)) return static_cast<double>(*value);
    if (const auto* value = std::get_if<double>(&m_value)) return *value;
    if (const auto* text = std::get_if<std::string>(&m_value)) return readNumber<double>(*text);
    return 0;
}

std::string Value::asString() const {
    if (const auto* text = std::get_if<std::string>(&m_value)) return *text;
    if (const auto* value = std::get_if<bool>(&m_value)) return *value ? "true" : "false";
    if (const auto* value = std::get_if<int64_t>(&m_value)) return std::to_string(*value);
    if (const auto* value = std::get_if<double>(&m_value)) return writeNumber(*value);
    return {};
}

const ValueVector& Value::asVector() const {
    static const ValueVector none;
    const auto* list = std::get_if<ValueVector>(&m_value);
    return list ? *list : none;
}

const ValueMap& Value::asMap() const {
    static const ValueMap none;
    const auto* map = std::get_if<ValueMap>(&m_value);
    return map ? *map : none;
}

const Value& Value::operator[](const std::string& key) const {
    // A missing key adds nothing to the map, and value["a"]["b"] is null even when "a" is absent.
    static const Value none;
    const ValueMap& map = asMap();
    const auto found = map.find(key);
    return found == map.end() ? none : found->second;
}

}  // namespace engine
