// Values between native code and scripts: how each type is read and pushed, and calls of script functions
// with typed arguments:
//
//     callScript(handler, code, text);
//     const auto keep = callScript<std::optional<bool>>(handler, socket);   // nothing if it answered no
//     boolean
#pragma once

#include <cstdint>
#include <functional>
#include <lua.hpp>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <tuple>
#include <type_traits>
#include <vector>

#include "engine/core/Types.h"
#include "engine/core/Value.h"
#include "engine/script/ScriptHost.h"
#include "engine/script/ScriptObjects.h"

namespace engine {

// What there is to know about a native type T:
//     name()           as error texts call it
//     fits(state, i)   whether the value at that place can be read as one
//     read(state, i)   only if it fits
//     push(state, v)
// The general case is an object of a class that scripts know. By value it's a copy that the script owns.
template <class T>
struct ScriptType {
    static const char* name() { return scriptClass<T>.name; }
    static bool fits(lua_State* state, int index) { return ScriptType<T*>::fits(state, index); }
    static T& read(lua_State* state, int index) { return *ScriptType<T*>::read(state, index); }
    static void push(lua_State* state, const T& value) {
        ScriptType<std::unique_ptr<T>>::push(state, std::make_unique<T>(value));
    }
};

// Never null: a function that accepts nil says so with std::optional.
template <class T>
    requires std::is_class_v<T>
struct ScriptType<T*> {
    using Object = std::remove_const_t<T>;
    static const char* name() { return scriptClass<Object>.name; }
    static bool fits(lua_State* state, int index) { return read(state, index) != nullptr; }
    static Object* read(lua_State* state, int index) {
        if constexpr (std::is_same_v<Object, Ref>) {
            return objectAt(state, index);
        } else if constexpr (std::is_base_of_v<Ref, Object>) {
            return dynamic_cast<Object*>(objectAt(state, index));
        } else {
            return static_cast<Object*>(plainObjectAt(state, index, scriptClass<Object>));
        }
    }
    static void push(lua_State* state, T* object) {
        if constexpr (std::is_base_of_v<Ref, Object>) {
            pushObject(state, const_cast<Object*>(object));
        } else {
            pushPlainObject(state, const_cast<Object*>(object), scriptClass<Object>);
        }
    }
};

template <class T>
struct ScriptType<RefPtr<T>> : ScriptType<T*> {};

// The script owns it from now on.
template <class T>
struct ScriptType<std::unique_ptr<T>> {
    static void push(lua_State* state, std::unique_ptr<T> object) {
        pushOwnedObject(state, object.release(), scriptClass<T>,
                        [](void* owned) { delete static_cast<T*>(owned); });
    }
};

// Whole numbers as scripts have them, brought into 64 bits; a text of digits keeps all of them.
int64_t readScriptInteger(lua_State* state, int index);

template <class T>
    requires std::is_arithmetic_v<T> || std::is_enum_v<T>
struct ScriptType<T> {
    static const char* name() { return "number"; }
    static bool fits(lua_State* state, int index) { return lua_isnumber(state, index); }
    static T read(lua_State* state, int index) {
        if constexpr (std::is_floating_point_v<T>) {
            return static_cast<T>(lua_tonumber(state, index));
        } else {
            return static_cast<T>(readScriptInteger(state, index));
        }
    }
    static void push(lua_State* state, T value) { lua_pushnumber(state, static_cast<lua_Number>(value)); }
};

template <>
struct ScriptType<bool> {
    static const char* name() { return "boolean"; }
    static bool fits(lua_State* state, int index) {
        return lua_isboolean(state, index) || lua_isnil(state, index);
    }
    static bool read(lua_State* state, int index) { return lua_toboolean(state, index); }
    static void push(lua_State* state, bool value) { lua_pushboolean(state, value); }
};

// Texts may hold zeros. Views and bare pointers are valid during the call.
struct ScriptText {
    static const char* name() { return "string"; }
    static bool fits(lua_State* state, int index) { return lua_isstring(state, index); }
    static std::string_view read(lua_State* state, int index);
    static void push(lua_State* state, std::string_view text) {
        lua_pushlstring(state, text.data(), text.size());
    }
};
template <>
struct ScriptType<std::string_view> : ScriptText {};
template <>
struct ScriptType<std::string> : ScriptText {
    static std::string read(lua_State* state, int index) {
        return std::string(ScriptText::read(state, index));
    }
};
template <>
struct ScriptType<const char*> : ScriptText {
    static const char* read(lua_State* state, int index) { return ScriptText::read(state, index).data(); }
    static void push(lua_State* state, const char* text) { lua_pushstring(state, text); }
};
// Texts of fixed width inside records. One that is too long doesn't fit.
template <class T>
    requires requires(T& text) { text.Set(text.View()); }
struct ScriptType<T> : ScriptText {
    static bool fits(lua_State* state, int index) {
        return ScriptText::fits(state, index) && ScriptText::read(state, index).size() < sizeof(T);
    }
    static void push(lua_State* state, const T& text) { ScriptText::push(state, text.View()); }
};

// Any value without objects and functions. A table is a list if it has an element 1, otherwise a map.
template <>
struct ScriptType<Value> {
    static const char* name() { return "value"; }
    static bool fits(lua_State*, int) { return true; }
    static Value read(lua_State* state, int index);
    static void push(lua_State* state, const Value& value);
};
template <>
struct ScriptType<ValueMap> {
    static const char* name() { return "table"; }
    static bool fits(lua_State* state, int index) { return lua_istable(state, index); }
    static ValueMap read(lua_State* state, int index) {
        return ScriptType<Value>::read(state, index).asMap();
    }
    static void push(lua_State* state, const ValueMap& map) { ScriptType<Value>::push(state, map); }
};

// A list: a table with elements from 1.
template <class T>
struct ScriptType<std::vector<T>> {
    static const char* name() { return "table"; }
    static bool fits(lua_State* state, int index) {
        if (!lua_istable(state, index)) return false;
        bool fits = true;
        forEach(state, index, [&](int element) { fits = fits && ScriptType<T>::fits(state, element); });
        return fits;
    }
    static std::vector<T> read(lua_State* state, int index) {
        std::vector<T> list;
        forEach(state, index, [&](int element) { list.push_back(ScriptType<T>::read(state, element)); });
        return list;
    }
    static void push(lua_State* state, const std::vector<T>& list) {
        lua_createtable(state, static_cast<int>(list.size()), 0);
        for (size_t i = 0; i < list.size(); ++i) {
            ScriptType<T>::push(state, list[i]);
            lua_rawseti(state, -2, static_cast<int>(i + 1));
        }
    }

private:
    template <class Function>
    static void forEach(lua_State* state, int index, Function function) {
        for (int i = 1, count = static_cast<int>(lua_objlen(state, index)); i <= count; ++i) {
            lua_rawgeti(state, index, i);
            function(lua_gettop(state));
            lua_pop(state, 1);
        }
    }
};

// A native structure that scripts see as a table. One function next to the structure names its fields, for
// both ways:
//
//     void scriptFields(ScriptFields& fields, Vec2& point) { fields("x", point.x)("y", point.y); }
//
// Fields that the table doesn't have keep their first value.
class ScriptFields {
public:
    enum class Way { ToScript, FromScript };
    // The table is on top of the stack.
    ScriptFields(lua_State* state, Way way) : m_state(state), m_way(way) {}

    template <class T>
    ScriptFields& operator()(const char* key, T& value) {
        if (m_way == Way::ToScript) {
            ScriptType<T>::push(m_state, value);
            lua_setfield(m_state, -2, key);
        } else {
            lua_pushstring(m_state, key);
            lua_rawget(m_state, -2);
            const int place = lua_gettop(m_state);
            if (!lua_isnil(m_state, place) && ScriptType<T>::fits(m_state, place)) {
                value = ScriptType<T>::read(m_state, place);
            }
            lua_pop(m_state, 1);
        }
        return *this;
    }

private:
    lua_State* m_state;
    Way m_way;
};

void scriptFields(ScriptFields& fields, Vec2& point);
void scriptFields(ScriptFields& fields, Vec3& point);
void scriptFields(ScriptFields& fields, Size& size);
void scriptFields(ScriptFields& fields, Rect& rect);
void scriptFields(ScriptFields& fields, Color3B& color);
void scriptFields(ScriptFields& fields, Color4B& color);
void scriptFields(ScriptFields& fields, Color4F& color);
void scriptFields(ScriptFields& fields, BlendFunc& blend);
struct BezierConfig;
void scriptFields(ScriptFields& fields, BezierConfig& curve);
struct TTFConfig;
void scriptFields(ScriptFields& fields, TTFConfig& font);

template <class T>
    requires requires(ScriptFields& fields, T& value) { scriptFields(fields, value); }
struct ScriptType<T> {
    static const char* name() { return "table"; }
    static bool fits(lua_State* state, int index) { return lua_istable(state, index); }
    static T read(lua_State* state, int index) {
        T value{};
        lua_pushvalue(state, index);
        ScriptFields fields(state, ScriptFields::Way::FromScript);
        scriptFields(fields, value);
        lua_pop(state, 1);
        return value;
    }
    static void push(lua_State* state, T value) {
        lua_newtable(state);
        ScriptFields fields(state, ScriptFields::Way::ToScript);
        scriptFields(fields, value);
    }
};

// What may be left out or nil. A result without a value is nil.
template <class T>
struct ScriptType<std::optional<T>> {
    static const char* name() { return ScriptType<T>::name(); }
    static bool fits(lua_State* state, int index) {
        return lua_isnoneornil(state, index) || ScriptType<T>::fits(state, index);
    }
    static std::optional<T> read(lua_State* state, int index) {
        if (lua_isnoneornil(state, index)) return std::nullopt;
        return ScriptType<T>::read(state, index);
    }
    static void push(lua_State* state, const std::optional<T>& value) {
        value ? ScriptType<T>::push(state, *value) : lua_pushnil(state);
    }
};

// A script function by its number. Whoever gets it removes it in the end.
struct ScriptFunction {
    int handler = 0;
    operator int() const { return handler; }
};
template <>
struct ScriptType<ScriptFunction> {
    static const char* name() { return "function"; }
    static bool fits(lua_State* state, int index) { return lua_isfunction(state, index); }
    static ScriptFunction read(lua_State*, int index) {
        return {ScriptHost::getInstance()->makeHandler(index)};
    }
};

template <class T>
void pushScriptValue(lua_State* state, const T& value) {
    if constexpr (std::is_array_v<T> || std::is_same_v<std::decay_t<T>, char*>) {
        lua_pushstring(state, value);
    } else {
        ScriptType<T>::push(state, value);
    }
}

// Scripts may keep what they were shown, but not use it after the call.
template <class T>
void takeAwayFromScript(const T& value) {
    if constexpr (std::is_pointer_v<T> && std::is_class_v<std::remove_pointer_t<T>> &&
                  !std::is_base_of_v<Ref, std::remove_pointer_t<T>>) {
        using Object = std::remove_cv_t<std::remove_pointer_t<T>>;
        if (value && scriptClass<Object>.passing) forgetPlainObject(value, scriptClass<Object>);
    }
}

// The function is on top of the stack, with `own` arguments above it.
template <class R, class... Arguments>
R callPushedScript(int own, const Arguments&... arguments) {
    ScriptHost* host = ScriptHost::getInstance();
    lua_State* state = host->getState();
    (pushScriptValue(state, arguments), ...);
    const bool called = host->call(state, own + sizeof...(arguments), std::is_void_v<R> ? 0 : 1);
    (takeAwayFromScript(arguments), ...);
    if constexpr (!std::is_void_v<R>) {
        if (!called) return R{};
        const int place = lua_gettop(state);
        R result = ScriptType<R>::fits(state, place) ? R(ScriptType<R>::read(state, place)) : R{};
        lua_pop(state, 1);
        return result;
    }
}

// Calls a kept function. The result is an empty one if the function fails, answers something else or is gone.
template <class R = void, class... Arguments>
R callScript(int handler, const Arguments&... arguments) {
    if (!ScriptHost::getInstance()->pushHandler(handler)) return R();
    return callPushedScript<R>(0, arguments...);
}

// Calls a global function, if scripts have it.
template <class R = void, class... Arguments>
R callGlobalScript(const char* name, const Arguments&... arguments) {
    if (!ScriptHost::getInstance()->pushGlobalFunction(name)) return R();
    return callPushedScript<R>(0, arguments...);
}

// Calls object.delegate:name(...), if a script has given the object a delegate with such a function.
template <class R = void, class T, class... Arguments>
R callScriptDelegate(T* object, const char* name, const Arguments&... arguments) {
    lua_State* state = ScriptHost::getInstance()->getState();
    if (!lua_checkstack(state, LUA_MINSTACK)) return R();
    ScriptType<T*>::push(state, object);
    if (!pushDelegateFunction(state, name)) return R();
    return callPushedScript<R>(1, arguments...);
}

// Becomes a native function. It keeps the script's; after nil it does nothing.
template <class R, class... Arguments>
struct ScriptType<std::function<R(Arguments...)>> {
    static const char* name() { return "function"; }
    static bool fits(lua_State* state, int index) {
        return lua_isfunction(state, index) || lua_isnil(state, index);
    }
    static std::function<R(Arguments...)> read(lua_State* state, int index) {
        if (lua_isnil(state, index)) return [](Arguments...) { return R(); };
        ScriptHost* host = ScriptHost::getInstance();
        RefPtr<ScriptHandlerEntry> function = ScriptHandlerEntry::create(host->makeHandler(index));
        return [function](Arguments... arguments) {
            return callScript<R>(function->getHandler(), arguments...);
        };
    }
    // Scripts can set native functions, but not read them.
    static void push(lua_State* state, const std::function<R(Arguments...)>&) { lua_pushnil(state); }
};

}  // namespace engine
