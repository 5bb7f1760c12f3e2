// Reads the engine's own file formats: scene files, skeletons and models, which are all JSON.
#pragma once

#include <stdexcept>
#include <string>

#include "engine/core/Types.h"
#include "engine/files/Json.h"

namespace engine {

// Says what is wrong with a file. It never leaves the function that opened the file.
struct DamagedFile : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// The whole file, which must be an object. False if there is no such file; a damaged one throws DamagedFile.
bool readJsonFile(const std::string& file, rapidjson::Document& document);

// Single values. Those of another kind throw DamagedFile, and so do numbers beyond any screen.
float jsonNumber(const rapidjson::Value& value);
std::string jsonText(const rapidjson::Value& value);
// "rrggbb" or "rrggbbaa".
Color4B jsonColor(const rapidjson::Value& value);

// One object. Fields that are absent have the given value.
class JsonFields {
public:
    JsonFields(const rapidjson::Value& object);

    // Null if it's absent.
    const rapidjson::Value* find(const char* key) const;
    float number(const char* key, float absent = 0) const;
    int integer(const char* key, int absent = 0) const;
    bool flag(const char* key, bool absent = false) const;
    std::string text(const char* key, const std::string& absent = {}) const;
    Color4B color(const char* key, const Color4B& absent = Color4B::WHITE) const;
    // Two numbers in a list.
    Vec2 pair(const char* key, const Vec2& absent = {}) const;
    // To be walked; empty if it's absent.
    rapidjson::Value::ConstArray list(const char* key) const;
    rapidjson::Value::ConstObject members(const char* key) const;

private:
    const rapidjson::Value& m_object;
};

}  // namespace engine
