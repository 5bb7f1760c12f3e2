// Arguments and results of the modules' functions, where they differ from those of the engine's own.
#pragma once

#include <optional>
#include <string>
#include <tuple>
#include <variant>

#include "engine/script/Binding.h"
#include "framework/framework.h"

// True or false; nil won't do.
struct ScriptBool {
    bool value = false;
    ScriptBool(bool value) : value(value) {}
    operator bool() const { return value; }
};

// A whole number that is at least so large.
template <int kLeast>
struct AtLeast {
    int value;
    operator int() const { return value; }
};

// An argument that nobody reads. As a result it's that argument again.
struct Unread {
    int index = 0;
};

// No result at all, which a script can tell from nil.
using NoResult = std::tuple<>;
template <class T>
using OrNothing = std::variant<NoResult, T>;

template <class T>
OrNothing<T*> UnlessNull(T* object) {
    if (!object) return NoResult();
    return object;
}

namespace engine {

template <>
struct ScriptType<ScriptBool> : ScriptType<bool> {
    static bool fits(lua_State* state, int index) { return lua_isboolean(state, index); }
    static ScriptBool read(lua_State* state, int index) { return ScriptType<bool>::read(state, index); }
};

template <int kLeast>
struct ScriptType<AtLeast<kLeast>> {
    static const char* name() { return kLeast > 0 ? "number above 0" : "number from 0"; }
    static bool fits(lua_State* state, int index) {
        return lua_isnumber(state, index) && read(state, index) >= kLeast;
    }
    static AtLeast<kLeast> read(lua_State* state, int index) { return {ScriptType<int>::read(state, index)}; }
};

template <>
struct ScriptType<Unread> {
    static const char* name() { return "value"; }
    static bool fits(lua_State*, int) { return true; }
    static Unread read(lua_State*, int index) { return {index}; }
    static void push(lua_State* state, Unread argument) { lua_pushvalue(state, argument.index); }
};

}  // namespace engine

template <auto kMethod>
struct StrictMethod;
template <class R, class C, class... A, R (C::*kMethod)(A...)>
struct StrictMethod<kMethod> {
    static R Call(C* object, std::conditional_t<std::is_same_v<A, bool>, ScriptBool, A>... arguments) {
        return (object->*kMethod)(arguments...);
    }
};
// The member function with a ScriptBool for each bool: .method("setOpen", kStrict<&Door::SetOpen>).
template <auto kMethod>
inline constexpr auto kStrict = StrictMethod<kMethod>::Call;

// A function that native code keeps for as long as it holds this.
using KeptFunction = RefPtr<ScriptHandlerEntry>;

// Nothing happens without a function. It may let go of itself.
template <class R = void, class... Arguments>
R CallKept(const KeptFunction& function, const Arguments&... arguments) {
    return callScript<R>(function ? function->getHandler() : 0, arguments...);
}
