// A value of a property list, a stored setting or a script: nothing, bool, integer, number, text, list or
// map.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <variant>
#include <vector>

namespace engine {

class Value;
using ValueVector = std::vector<Value>;
using ValueMap = std::map<std::string, Value>;

class Value {
public:
    Value() = default;
    Value(bool value) : m_value(value) {}
    Value(int value) : m_value(int64_t{value}) {}
    Value(int64_t value) : m_value(value) {}
    Value(double value) : m_value(value) {}
    Value(const char* text) : m_value(std::string(text)) {}
    Value(std::string text) : m_value(std::move(text)) {}
    Value(ValueVector list) : m_value(std::move(list)) {}
    Value(ValueMap map) : m_value(std::move(map)) {}

    bool isNull() const { return std::holds_alternative<std::monostate>(m_value); }
    bool isMap() const { return std::holds_alternative<ValueMap>(m_value); }
    bool isVector() const { return std::holds_alternative<ValueVector>(m_value); }
    bool isString() const { return std::holds_alternative<std::string>(m_value); }
    bool isBool() const { return std::holds_alternative<bool>(m_value); }
    bool isInteger() const { return std::holds_alternative<int64_t>(m_value); }
    bool isDouble() const { return std::holds_alternative<double>(m_value); }

    // Converted where that makes sense ("12" is 12); otherwise 0, false, "" or an empty collection.
    bool asBool() const;
    int asInt() const { return static_cast<int>(asInt64()); }
    int64_t asInt64() const;
    float asFloat() const { return static_cast<float>(asDouble()); }
    double asDouble() const;
    std::string asString() const;
    const ValueVector& asVector() const;
    const ValueMap& asMap() const;
    // The entry of a map; a null value if there is none.
    const Value& operator[](const std::string& key) const;

private:
    std::variant<std::monostate, bool, int64_t, double, std::string, ValueVector, ValueMap> m_value;
};

}  // namespace engine
