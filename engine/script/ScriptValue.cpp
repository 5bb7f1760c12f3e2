/*
 * Copies values between the Lua stack and native types. A script value is read by its Lua type:
 * readValue hands tables to readTable, which calls it back for the elements, so nested tables
 * become nested lists and maps. Pushing a Value walks the same tree the other way and leaves one
 * value on the stack. The scriptFields functions name the table keys of native structures for both
 * directions.
 */
#include "engine/script/ScriptValue.h"

#include <charconv>
#include <cmath>

#include "engine/actions/Actions.h"
#include "engine/text/Label.h"

namespace engine {
namespace {

// The outermost table has depth 1, so 32 nested levels are read and a table in the 33rd becomes a
// null value.
constexpr int kDeepestTable = 32;  // a table that holds itself ends there

// Whole numbers up to 2^53 are kept as such, so that they read as "5", not "5.0".
Value readNumber(double number) {
    // 5.0 becomes the integer 5 and 2.5 stays a double. NaN and infinity fail the range test, so
    // they never reach the integer cast.
    const bool whole = std::abs(number) <= 9007199254740992.0 && number == std::trunc(number);
    return whole ? Value(static_cast<int64_t>(number)) : Value(number);
}

Value readValue(lua_State* state, int index, int depth);

// The index must count from the bottom of the stack, because lua_next runs with a key pushed above
// the table. An empty table gives an empty map.
Value readTable(lua_State* state, int index, int depth) {
    if (depth > kDeepestTable || !lua_checkstack(state, LUA_MINSTACK)) return {};
    const int top = lua_gettop(state);
    // With a length above zero only elements 1 to count are read; named fields beside them are
    // dropped.
    if (const int count = static_cast<int>(lua_objlen(state, index))) {
        ValueVector list;
        for (int i = 1; i <= count; ++i, lua_settop(state, top)) {
            lua_rawgeti(state, index, i);
            list.push_back(readValue(state, top + 1, depth));
        }
        return list;
    }
    ValueMap map;
    // Key at top + 1, value at top + 2, copy of the key at top + 3. Cutting back to top + 1 leaves
    // just the key, which lua_next needs to go on.
    for (lua_pushnil(state); lua_next(state, index); lua_settop(state, top + 1)) {
        lua_pushvalue(state, top + 1);  // reading a number as a text would change the key itself
        map[std::string(ScriptText::read(state, top + 3))] = readValue(state, top + 2, depth);
    }
    return map;
}

Value readValue(lua_State* state, int index, int depth) {
    switch (lua_type(state, index)) {
        case LUA_TBOOLEAN: return lua_toboolean(state, index) != 0;
        case LUA_TNUMBER: return readNumber(lua_tonumber(state, index));
        case LUA_TSTRING: return std::string(ScriptText::read(state, index));
        case LUA_TTABLE: return readTable(state, index, depth + 1);
        default: return {};
    }
}

}  // namespace

int64_t readScriptInteger(lua_State* state, int index) {
    if (lua_type(state, index) == LUA_TSTRING) {
        const std::string_view text = ScriptText::read(state, index);
        int64_t digits = 0;
        const auto end = std::from_chars(text.data(), text.data() + text.size(), digits);
        // Only a text that is digits to its end returns here: "9007199254740993" stays exact,
        // where a double would round it. "0x10" stops at the x and goes on to lua_tonumber.
        if (end.ec == std::errc() && end.ptr == text.data() + text.size()) return digits;
    }
    const double number = lua_tonumber(state, index);
    constexpr double kHalf = 9223372036854775808.0;  // 2^63
    if (number >= -kHalf && number < kHalf) return static_cast<int64_t>(number);
    // The upper unsigned half wraps to negative numbers: 2^63 becomes the lowest int64_t. Casting
    // a double outside the target's range is undefined, so NaN and whatever lies beyond give 0.
    return number >= kHalf && number < 2 * kHalf ? static_cast<int64_t>(static_cast<uint64_t>(number)) : 0;
}

std::string_view ScriptText::read(lua_State* state, int index) {
    size_t length = 0;
    const char* text = lua_tolstring(state, index, &length);
    // The fallback is "" and not an empty view, whose data() would be null for readers of const
    // char*.
    return text ? std::string_view(text, length) : std::string_view("");
}

Value ScriptType<Value>::read(lua_State* state, int index) { return readValue(state, index, 0); }

void ScriptType<Value>::push(lua_State* state, const Value& value) {
    if (value.isNull() || !lua_checkstack(state, LUA_MINSTACK)) return lua_pushnil(state);
    if (value.isBool()) return lua_pushboolean(state, value.asBool());
    if (value.isString()) return ScriptText::push(state, value.asString());
    if (value.isVector()) return ScriptType<ValueVector>::push(state, value.asVector());
    if (!value.isMap()) return lua_pushnumber(state, value.asDouble());
    lua_newtable(state);
    for (const auto& [key, element] : value.asMap()) {
        ScriptText::push(state, key);
        push(state, element);
        // Table at -3, key at -2, element at -1. A null element is pushed as nil, so its key is
        // absent from the table.
        lua_rawset(state, -3);
    }
}

void scriptFields(ScriptFields& fields, Vec2& point) { fields("x", point.x)("y", point.y); }
void scriptFields(ScriptFields& fields, Vec3& point) { fields("x", point.x)("y", point.y)("z", point.z); }
void scriptFields(ScriptFields& fields, Size& size) { fields("width", size.width)("height", size.height); }
// Flat in scripts: origin and size don't appear as tables of their own.
void scriptFields(ScriptFields& fields, Rect& rect) {
    fields("x", rect.origin.x)("y", rect.origin.y)("width", rect.size.width)("height", rect.size.height);
}
void scriptFields(ScriptFields& fields, Color3B& color) { fields("r", color.r)("g", color.g)("b", color.b); }
void scriptFields(ScriptFields& fields, Color4B& color) {
    fields("r", color.r)("g", color.g)("b", color.b)("a", color.a);
}
void scriptFields(ScriptFields& fields, Color4F& color) {
    fields("r", color.r)("g", color.g)("b", color.b)("a", color.a);
}
void scriptFields(ScriptFields& fields, BlendFunc& blend) { fields("src", blend.src)("dst", blend.dst); }
void scriptFields(ScriptFields& fields, BezierConfig& curve) {
    fields("controlPoint1", curve.controlPoint1)("controlPoint2", curve.controlPoint2);
    fields("endPosition", curve.endPosition);
}
void scriptFields(ScriptFields& fields, TTFConfig& font) {
    fields("fontFile", font.fontFile)("fontSize", font.fontSize)("outlineSize", font.outlineSize);
}

}  // namespace engine
