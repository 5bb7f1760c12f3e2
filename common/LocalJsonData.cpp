/*
 * Finds a file, decodes and parses it once, and then answers from memory until `flush` writes
 * everything back. Single values are read through `Get` and stored through `Set`, which replaces
 * in place; whole arrays and tables go through `MoveToEnd`. `Find`, `Read` and `ToJson` are the
 * steps below them: look up a member, check its kind, build a value. Stored strings, arrays and
 * tables take their memory from the document's allocator, so they must not outlive the document.
 */
#include "common/LocalJsonData.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include "engine/core/Log.h"
#include "engine/files/FileUtils.h"
#include "engine/files/UserDefault.h"
#include "framework/Files.h"
#include "framework/Hex.h"
#include "framework/Json.h"

using engine::FileUtils;
using engine::UserDefault;
using Json = LocalJsonData::Json;

namespace {

// An absolute path that isn't found is kept as the place to save to; only a relative name that
// isn't found goes to the writable folder.
std::string FindFile(const std::string& name) {
    const FileUtils& files = *FileUtils::getInstance();
    const std::string found = files.fullPathForFilename(name);
    if (!found.empty() || FileUtils::isAbsolutePath(name)) return found.empty() ? name : found;
    return files.getWritablePath() + name;
}

// Borrows the characters of `key` without a copy, so the result is for lookups only, while `key`
// lives. A name to be stored goes through `ToJson`, which copies it.
Json KeyOf(const std::string& key) { return Json(rapidjson::StringRef(key.data(), key.size())); }

// `table` must be a JSON object, since RapidJSON asserts that when it looks for members. A null
// pointer means that the key is missing; a JSON null is found like other values.
template <class Table>
auto Find(Table& table, const std::string& key) -> decltype(&table.MemberBegin()->value) {
    const auto member = table.FindMember(KeyOf(key));
    return member == table.MemberEnd() ? nullptr : &member->value;
}

template <class Value>
std::optional<Value> Read(const Json& json) {
    // `bool` has to come before the integers, because it counts as an integral type too.
    if constexpr (std::is_same_v<Value, bool>) {
        if (json.IsBool()) return json.GetBool();
    } else if constexpr (std::is_integral_v<Value>) {
        // An int32_t gets the low 32 bits: 4294967301 gives 5. Whole numbers beyond int64_t fall
        // through to no value.
        if (json.IsInt64()) return static_cast<Value>(json.GetInt64());
    } else if constexpr (std::is_same_v<Value, double>) {
        if (json.IsDouble()) return json.GetDouble();
    } else {
        if (json.IsString()) return json.GetString();
    }
    return std::nullopt;
}

}  // namespace

LocalJsonData::LocalJsonData(const std::string& name) : m_path(FindFile(name)) {
    std::string content = ReadWholeFile(m_path).value_or(std::string());
    std::string decoded;
    // When decoding fails, the content is taken for plain JSON and stays as it was read.
    if (HexStringToCharArray(content, decoded)) content = std::move(decoded);
    // Cuts at the first zero byte; without one, `find` gives npos and the whole content stays.
    ParseJson(content.substr(0, content.find('\0')), m_document);
    // The lookups need an object at the top, so a missing file, a failed parse and valid JSON of
    // another kind, such as a list, all end as an empty object.
    if (!m_document.IsObject()) m_document.SetObject();
}

bool LocalJsonData::flush() {
    rapidjson::StringBuffer text;
    rapidjson::Writer<rapidjson::StringBuffer> writer(text);
    // The text is complete before the file is touched. If the writer refuses a value, such as an
    // infinity put in through `getJsonDoc`, the old file stays.
    if (m_document.Accept(writer)) {
        return ReplaceFile(m_path, CharArrayToHexString({text.GetString(), text.GetSize()}));
    }
    engine::log("%s stays as it is: a value can't be written", m_path.c_str());
    return false;
}

bool LocalJsonData::isHaveKeyValue(const std::string& key) const { return Find(m_document, key) != nullptr; }

// A value that exists here wins even if its kind is wrong: then the answer is `otherwise`, and the
// settings aren't asked. A value taken from the settings is stored, so a getter can change the
// document. If the key is missing there too, the default itself is stored: after asking with 7,
// asking again with 9 still gives 7.
template <class Value, class ReadDefault>
Value LocalJsonData::Get(const std::string& key, const Value& otherwise, ReadDefault readDefault) {
    if (const Json* json = Find(m_document, key)) return Read<Value>(*json).value_or(otherwise);
    if (!m_checkUserDefault) return otherwise;
    const Value value = readDefault(*UserDefault::getInstance());
    Set(m_document, key, ToJson(value));
    return value;
}

bool LocalJsonData::getBoolForKey(const std::string& key, bool otherwise) {
    return Get(key, otherwise, [&](UserDefault& from) { return from.getBoolForKey(key, otherwise); });
}

int32_t LocalJsonData::getIntegerForKey(const std::string& key, int32_t otherwise) {
    return Get(key, otherwise, [&](UserDefault& from) { return from.getIntegerForKey(key, otherwise); });
}

int64_t LocalJsonData::getInt64ForKey(const std::string& key, int64_t otherwise) {
    return Get(key, otherwise, [&](UserDefault& from) -> int64_t {  // its own numbers are shorter
        // The number is kept as text in the settings, and the default makes the same trip through
        // text. Text that doesn't begin with a number gives 0, not `otherwise`.
        return std::strtoll(from.getStringForKey(key, std::to_string(otherwise)).c_str(), nullptr, 10);
    });
}

double LocalJsonData::getDoubleForKey(const std::string& key, double otherwise) {
    return Get(key, otherwise, [&](UserDefault& from) { return from.getDoubleForKey(key, otherwise); });
}

std::string LocalJsonData::getStringForKey(const std::string& key, const std::string& otherwise) {
    return Get(key, otherwise, [&](UserDefault& from) { return from.getStringForKey(key, otherwise); });
}

template <class Value>
Json LocalJsonData::ToJson(const Value& value) {
    if constexpr (std::is_same_v<Value, std::string>) {
        return Json(value.data(), static_cast<rapidjson::SizeType>(value.size()), m_document.GetAllocator());
    } else if constexpr (std::is_same_v<Value, double>) {
        // An infinity would make the writer refuse the whole document. As null it can be saved,
        // and reads back as `otherwise`.
        return std::isfinite(value) ? Json(value) : Json();  // JSON knows no other numbers
    } else {
        return Json(value);
    }
}

// `table` must be the document or lie inside it, as new members use its allocator. RapidJSON's
// assignment moves the value instead of copying it, which is why `value` comes as a copy of its
// own.
void LocalJsonData::Set(Json& table, const std::string& key, Json value) {
    if (Json* old = Find(table, key)) {
        *old = value;
    } else {
        table.AddMember(ToJson(key), value, m_document.GetAllocator());
    }
}

void LocalJsonData::setBoolForKey(const std::string& key, bool value) { Set(m_document, key, ToJson(value)); }
void LocalJsonData::setIntegerForKey(const std::string& key, int32_t value) {
    Set(m_document, key, ToJson(value));
}
void LocalJsonData::setInt64ForKey(const std::string& key, int64_t value) {
    Set(m_document, key, ToJson(value));
}
void LocalJsonData::setDoubleForKey(const std::string& key, double value) {
    Set(m_document, key, ToJson(value));
}
void LocalJsonData::setStringForKey(const std::string& key, const std::string& value) {
    Set(m_document, key, ToJson(value));
}

template <class Value>
std::vector<Value> LocalJsonData::GetArray(const std::string& key) const {
    std::vector<Value> values;
    const Json* array = Find(m_document, key);
    if (!array || !array->IsArray()) return values;
    // Skipped elements leave no gap, so positions can shift: [1, "a", 3] read as integers gives 1
    // and 3.
    for (const Json& element : array->GetArray()) {
        if (auto value = Read<Value>(element)) values.push_back(std::move(*value));
    }
    return values;
}

std::vector<int32_t> LocalJsonData::getIntArrayForKey(const std::string& key) const {
    return GetArray<int32_t>(key);
}
std::vector<int64_t> LocalJsonData::getInt64ArrayForKey(const std::string& key) const {
    return GetArray<int64_t>(key);
}
std::vector<double> LocalJsonData::getDoubleArrayForKey(const std::string& key) const {
    return GetArray<double>(key);
}
std::vector<std::string> LocalJsonData::getStringArrayForKey(const std::string& key) const {
    return GetArray<std::string>(key);
}

void LocalJsonData::MoveToEnd(const std::string& key, Json value) {
    const auto old = m_document.FindMember(KeyOf(key));
    // `EraseMember` keeps the order of the other members, where `RemoveMember` would put the last
    // one into the gap. With the key gone, `Set` has to append.
    if (old != m_document.MemberEnd()) m_document.EraseMember(old);
    Set(m_document, key, std::move(value));
}

template <class Value>
void LocalJsonData::SetArray(const std::string& key, const std::vector<Value>& values) {
    Json array(rapidjson::kArrayType);
    // An infinite number becomes null here, and `GetArray` will later leave it out.
    for (const Value& value : values) array.PushBack(ToJson(value), m_document.GetAllocator());
    MoveToEnd(key, std::move(array));
}

void LocalJsonData::setIntArrayForKey(const std::string& key, const std::vector<int32_t>& values) {
    SetArray(key, values);
}
void LocalJsonData::setInt64ArrayForKey(const std::string& key, const std::vector<int64_t>& values) {
    SetArray(key, values);
}
void LocalJsonData::setDoubleArrayForKey(const std::string& key, const std::vector<double>& values) {
    SetArray(key, values);
}
void LocalJsonData::setStringArrayForKey(const std::string& key, const std::vector<std::string>& values) {
    SetArray(key, values);
}

Json* LocalJsonData::getTable(const std::string& key) { return getTableInTable(m_document, key); }

// A member that isn't an object counts as missing, so a result that isn't null can be passed on to
// the lookups, which need an object.
Json* LocalJsonData::getTableInTable(Json& table, const std::string& key) {
    Json* inner = Find(table, key);
    return inner && inner->IsObject() ? inner : nullptr;
}

// Unlike `getInt64ForKey`, this never turns to the settings and stores nothing.
int64_t LocalJsonData::getInt64ForKeyInTable(const Json& table, const std::string& key,
                                             int64_t otherwise) const {
    const Json* json = Find(table, key);
    return json ? Read<int64_t>(*json).value_or(otherwise) : otherwise;
}

void LocalJsonData::setInt64ForKeyInTable(Json& table, const std::string& key, int64_t value) {
    Set(table, key, ToJson(value));
}

engine::ValueMap LocalJsonData::getTableToValueMap(const std::string& key) const {
    engine::ValueMap values;
    if (const Json* table = Find(m_document, key)) ChangeJsonObjToValueMap(*table, values);
    return values;
}

// The result of the conversion is ignored on purpose of the key: an empty map still replaces the
// old table, with an empty one.
void LocalJsonData::setTableByValueMap(const std::string& key, const engine::ValueMap& values) {
    Json table(rapidjson::kObjectType);
    ChangeValueMapToJsonObj(values, table);
    MoveToEnd(key, std::move(table));
}

bool LocalJsonData::ChangeValueToJsonValue(const engine::Value& value, Json& json) {
    if (value.isMap()) {
        json.SetObject();
        ChangeValueMapToJsonObj(value.asMap(), json);
    } else if (value.isVector()) {
        json.SetArray();
        for (const engine::Value& element : value.asVector()) {
            Json converted;
            if (ChangeValueToJsonValue(element, converted))
                json.PushBack(converted, m_document.GetAllocator());
        }
        // Counts what was converted: a list of nothing but nulls is left out like an empty one,
        // and {null, 5} becomes [5]. An empty map, however, is kept as an empty object.
        return !json.Empty();
    } else if (value.isString()) {
        json = ToJson(value.asString());
    } else if (value.isBool()) {
        json = ToJson(value.asBool());
    } else if (value.isInteger()) {
        json = ToJson(value.asInt64());
    } else if (value.isDouble()) {
        json = ToJson(value.asDouble());
    }
    return !value.isNull();
}

// `object` must be a JSON object already. Members are added without a search for the same key, so
// it shouldn't hold these keys yet; both callers here pass a fresh one.
bool LocalJsonData::ChangeValueMapToJsonObj(const engine::ValueMap& values, Json& object) {
    bool any = false;
    for (const auto& [key, value] : values) {
        Json converted;
        if (!ChangeValueToJsonValue(value, converted)) continue;
        object.AddMember(ToJson(key), converted, m_document.GetAllocator());
        any = true;
    }
    return any;
}

void LocalJsonData::ChangeJsonValueToValue(const Json& json, engine::Value& value) {
    if (json.IsObject()) {
        engine::ValueMap values;
        ChangeJsonObjToValueMap(json, values);
        value = std::move(values);
    } else if (json.IsArray()) {
        // The list gets its full size first, so an element that can't be converted, such as null,
        // still keeps its place, unlike in `GetArray`.
        engine::ValueVector values(json.Size());
        for (rapidjson::SizeType i = 0; i < json.Size(); ++i) ChangeJsonValueToValue(json[i], values[i]);
        value = std::move(values);
    } else if (json.IsString()) {
        value = json.GetString();
    } else if (json.IsBool()) {
        value = json.GetBool();
    } else if (json.IsInt64()) {
        value = int64_t{json.GetInt64()};
    } else if (json.IsDouble()) {
        value = json.GetDouble();
    }
}

// Adds to what `values` holds already. A null member still gets an entry, because the lookup by
// name creates it before the conversion leaves it alone.
void LocalJsonData::ChangeJsonObjToValueMap(const Json& object, engine::ValueMap& values) {
    if (!object.IsObject()) return;
    for (const auto& member : object.GetObject())
        ChangeJsonValueToValue(member.value, values[member.name.GetString()]);
}
