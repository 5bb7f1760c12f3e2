// A small file of named values.
#pragma once

#include <rapidjson/document.h>

#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Value.h"

// Holds one JSON object in memory and saves it, as hexadecimal digits, when `flush` is called. Reads plain
// JSON too; a damaged file starts empty. Main thread only; nobody else may use the same file meanwhile.
class LocalJsonData {
public:
    using Json = rapidjson::Value;

    // A relative name means a file of the search paths, or a new one in the writable folder.
    explicit LocalJsonData(const std::string& name);

    // Whether a value that's missing here is taken over from the engine's settings.
    void setCheckUserDefault(bool on) { m_checkUserDefault = on; }
    // False (and a line in the log) if the file couldn't be saved.
    bool flush();

    bool isHaveKeyValue(const std::string& key) const;
    // Always an object.
    rapidjson::Document& getJsonDoc() { return m_document; }

    // Values of another kind give `otherwise`; whole numbers and those with a fraction are two kinds. An int
    // is the low half of a longer number.
    bool getBoolForKey(const std::string& key, bool otherwise = false);
    int32_t getIntegerForKey(const std::string& key, int32_t otherwise = 0);
    int64_t getInt64ForKey(const std::string& key, int64_t otherwise = 0);
    double getDoubleForKey(const std::string& key, double otherwise = 0);
    std::string getStringForKey(const std::string& key, const std::string& otherwise = {});

    // A value that exists keeps its place in the file.
    void setBoolForKey(const std::string& key, bool value);
    void setIntegerForKey(const std::string& key, int32_t value);
    void setInt64ForKey(const std::string& key, int64_t value);
    void setDoubleForKey(const std::string& key, double value);
    void setStringForKey(const std::string& key, const std::string& value);

    // Elements of another kind are left out.
    std::vector<int32_t> getIntArrayForKey(const std::string& key) const;
    std::vector<int64_t> getInt64ArrayForKey(const std::string& key) const;
    std::vector<double> getDoubleArrayForKey(const std::string& key) const;
    std::vector<std::string> getStringArrayForKey(const std::string& key) const;

    // Arrays and tables move to the end of the file.
    void setIntArrayForKey(const std::string& key, const std::vector<int32_t>& values);
    void setInt64ArrayForKey(const std::string& key, const std::vector<int64_t>& values);
    void setDoubleArrayForKey(const std::string& key, const std::vector<double>& values);
    void setStringArrayForKey(const std::string& key, const std::vector<std::string>& values);

    // Tables are objects inside the file's; null if there is none. They live until something around them
    // changes.
    Json* getTable(const std::string& key);
    Json* getTableInTable(Json& table, const std::string& key);
    int64_t getInt64ForKeyInTable(const Json& table, const std::string& key, int64_t otherwise = 0) const;
    void setInt64ForKeyInTable(Json& table, const std::string& key, int64_t value);
    engine::ValueMap getTableToValueMap(const std::string& key) const;
    void setTableByValueMap(const std::string& key, const engine::ValueMap& values);

    // Between the engine's values and JSON. False if there was nothing to convert: no value, or an empty
    // list.
    bool ChangeValueToJsonValue(const engine::Value& value, Json& json);
    bool ChangeValueMapToJsonObj(const engine::ValueMap& values, Json& object);
    // What JSON has and the engine's values lack leaves `value` as it is.
    static void ChangeJsonValueToValue(const Json& json, engine::Value& value);
    static void ChangeJsonObjToValueMap(const Json& object, engine::ValueMap& values);

private:
    template <class Value, class ReadDefault>
    Value Get(const std::string& key, const Value& otherwise, ReadDefault readDefault);
    template <class Value>
    std::vector<Value> GetArray(const std::string& key) const;
    template <class Value>
    void SetArray(const std::string& key, const std::vector<Value>& values);
    template <class Value>
    Json ToJson(const Value& value);
    void Set(Json& table, const std::string& key, Json value);
    void MoveToEnd(const std::string& key, Json value);

    std::string m_path;
    bool m_checkUserDefault = false;
    rapidjson::Document m_document;
};
