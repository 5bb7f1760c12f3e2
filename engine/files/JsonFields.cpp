#include "engine/files/JsonFields.h"

#include <charconv>
#include <cmath>

#include "engine/files/FileUtils.h"

namespace engine {
namespace {

constexpr double kLargest = 1e7;

[[noreturn]] void refuse(const char* key, const char* wanted) {
    throw DamagedFile(std::string("\"") + key + "\" is not " + wanted);
}

}  // namespace

bool readJsonFile(const std::string& file, rapidjson::Document& document) {
    const auto content = FileUtils::getInstance()->getDataFromFile(file);
    if (!content) return false;
    if (!ParseJson(*content, document)) throw DamagedFile("not JSON, or cut short");
    if (!document.IsObject()) throw DamagedFile("not an object");
    return true;
}

float jsonNumber(const rapidjson::Value& value) {
    if (!value.IsNumber()) throw DamagedFile("a number is missing");
    const double number = value.GetDouble();
    if (!(std::abs(number) <= kLargest)) throw DamagedFile("a number is absurdly large");
    return static_cast<float>(number);
}

std::string jsonText(const rapidjson::Value& value) {
    if (!value.IsString()) throw DamagedFile("a text is missing");
    return {value.GetString(), value.GetStringLength()};
}

Color4B jsonColor(const rapidjson::Value& value) {
    std::string digits = jsonText(value);
    if (digits.size() == 6) digits += "ff";
    uint32_t number = 0;
    const char* end = digits.data() + digits.size();
    const auto read = std::from_chars(digits.data(), end, number, 16);
    if (digits.size() != 8 || read.ptr != end)
        throw DamagedFile("a colour is not \"rrggbb\" or \"rrggbbaa\"");
    const auto part = [number](int shift) { return static_cast<uint8_t>(number >> shift); };
    return {part(24), part(16), part(8), part(0)};
}

JsonFields::JsonFields(const rapidjson::Value& object) : m_object(object) {
    if (!object.IsObject()) throw DamagedFile("an object is missing");
}

const rapidjson::Value* JsonFields::find(const char* key) const {
    const auto member = m_object.FindMember(key);
    return member == m_object.MemberEnd() ? nullptr : &member->value;
}

float JsonFields::number(const char* key, float absent) const {
    const rapidjson::Value* value = find(key);
    return value ? jsonNumber(*value) : absent;
}

int JsonFields::integer(const char* key, int absent) const {
    const rapidjson::Value* value = find(key);
    if (!value) return absent;
    if (!value->IsInt()) refuse(key, "a whole number");
    return value->GetInt();
}

bool JsonFields::flag(const char* key, bool absent) const {
    const rapidjson::Value* value = find(key);
    if (!value) return absent;
    if (!value->IsBool()) refuse(key, "true or false");
    return value->GetBool();
}

std::string JsonFields::text(const char* key, const std::string& absent) const {
    const rapidjson::Value* value = find(key);
    return value ? jsonText(*value) : absent;
}

Color4B JsonFields::color(const char* key, const Color4B& absent) const {
    const rapidjson::Value* value = find(key);
    return value ? jsonColor(*value) : absent;
}

Vec2 JsonFields::pair(const char* key, const Vec2& absent) const {
    const rapidjson::Value* value = find(key);
    if (!value) return absent;
    if (!value->IsArray() || value->Size() != 2) refuse(key, "a list of two numbers");
    return {jsonNumber((*value)[0]), jsonNumber((*value)[1])};
}

rapidjson::Value::ConstArray JsonFields::list(const char* key) const {
    static const rapidjson::Value none(rapidjson::kArrayType);
    const rapidjson::Value* value = find(key);
    if (value && !value->IsArray()) refuse(key, "a list");
    return (value ? *value : none).GetArray();
}

rapidjson::Value::ConstObject JsonFields::members(const char* key) const {
    static const rapidjson::Value none(rapidjson::kObjectType);
    const rapidjson::Value* value = find(key);
    if (value && !value->IsObject()) refuse(key, "an object");
    return (value ? *value : none).GetObject();
}

}  // namespace engine
