#include "engine/files/Json.h"

namespace engine {

namespace {

constexpr int kDeepest = 100;

bool IsTooDeep(std::string_view text) {
    int depth = 0;
    bool quoted = false;
    for (size_t i = 0; i < text.size(); ++i) {
        const char letter = text[i];
        if (quoted && letter == '\\') ++i;
        if (letter == '"') quoted = !quoted;
        if (quoted) continue;
        if (letter == '{' || letter == '[') ++depth;
        if (letter == '}' || letter == ']') --depth;
        if (depth > kDeepest) return true;
    }
    return false;
}

}  // namespace

bool ParseJson(std::string_view text, rapidjson::Document& document) {
    document.SetNull();
    return !IsTooDeep(text) && !document.Parse(text.data(), text.size()).HasParseError();
}

}  // namespace engine
