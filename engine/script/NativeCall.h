// How a native function is called with a script's arguments. Only Binding.h needs this.
#pragma once

#include <cstring>
#include <limits>
#include <variant>

#include "engine/script/ScriptValue.h"

namespace engine {

// All further arguments.
template <class T>
struct ScriptRest {
    // Stays empty when the call has no arguments beyond the declared ones.
    std::vector<T> values;
};

struct NativeCall;

struct WrongArgument {
    int index = 0;  // its place on the stack
    const char* expected = nullptr;
};

// What functions with the same types have in common.
struct NativeSignature {
    // Both are negative, so that they can't be mistaken for a count of results, which may be 0.
    static constexpr int kNoResult = -1, kWrongArgument = -2;
    static constexpr int kAnyNumber = std::numeric_limits<int>::max();

    // Returns how many results are on the stack, or one of the two above; after kWrongArgument the function
    // hasn't been called.
    int (*run)(lua_State* state, const NativeCall& call, WrongArgument& wrong);
    int least, most;  // arguments that can be given, an object among them
};

// One native function.
struct NativeCall {
    const NativeSignature* signature;
    // Room for two pointers, since a pointer to a member function is larger than one on common
    // platforms. A smaller pointer leaves the rest null.
    void* function[2] = {};
    const void* defaults = nullptr;
    int first = 1;  // where the arguments begin on the stack

    template <class F>
    NativeCall(const NativeSignature& signature, F pointer) : signature(&signature) {
        // A pointer to a function, a method or a field can't be cast to void* portably, so its
        // bytes are copied instead. Anything larger than the array fails to compile.
        static_assert(sizeof(F) <= sizeof(function));
        std::memcpy(function, &pointer, sizeof(F));
    }
    // F must be exactly the type that the constructor was given. `makeNativeCall` sees to that by
    // choosing the signature, and with it `run`, by the same F.
    template <class F>
    F stored() const {
        F pointer;
        std::memcpy(&pointer, function, sizeof(F));
        return pointer;
    }
};

// An argument as the function declares it.
template <class T>
struct NativeArgument : ScriptType<T> {
    static constexpr bool kOptional = false, kRest = false;
};
template <class T>
struct NativeArgument<std::optional<T>> : ScriptType<std::optional<T>> {
    static constexpr bool kOptional = true, kRest = false;
};
template <class T>
struct NativeArgument<ScriptRest<T>> {
    static constexpr bool kOptional = true, kRest = true;
    static const char* name() { return ScriptType<T>::name(); }
    // Walks on to the first value that doesn't fit. If there are no further arguments, index is
    // already past last and the empty rest fits.
    static bool fits(lua_State* state, int index) {
        const int last = lua_gettop(state);
        while (index <= last && ScriptType<T>::fits(state, index)) ++index;
        return index > last;
    }
    static ScriptRest<T> read(lua_State* state, int index) {
        ScriptRest<T> rest;
        // Takes everything up to the top of the stack, so whatever is left there by accident would
        // be read as an argument.
        for (const int last = lua_gettop(state); index <= last; ++index) {
            rest.values.push_back(ScriptType<T>::read(state, index));
        }
        return rest;
    }
};

template <class R>
int pushResult(lua_State* state, const R& result) {
    ScriptType<R>::push(state, result);
    return 1;
}
// Taken by value because the ownership moves on to the script side; the general form above would
// only have a const reference to it.
template <class T>
int pushResult(lua_State* state, std::unique_ptr<T> result) {
    ScriptType<std::unique_ptr<T>>::push(state, std::move(result));
    return 1;
}
template <class... Results>
int pushResult(lua_State* state, const std::tuple<Results...>& results) {
    // The comma fold pushes from left to right, so the first element of the tuple becomes the
    // first result in the script.
    std::apply([&](const Results&... result) { (ScriptType<Results>::push(state, result), ...); }, results);
    return sizeof...(Results);
}
template <class... Forms>
int pushResult(lua_State* state, const std::variant<Forms...>& result) {
    // The form held at run time decides the count: a variant of int and tuple<int, int> gives one
    // result or two.
    return std::visit([&](const auto& form) { return pushResult(state, form); }, result);
}

// Calls a function of type F with arguments A, the last of which have default values.
template <class F, class R, class Defaults, class... A>
struct NativeCaller {
    // With four parameters and two defaults this is 2: parameters 0 and 1 must be given, and
    // parameter 2 takes element 0 of the defaults.
    static constexpr size_t kRequired = sizeof...(A) - std::tuple_size_v<Defaults>;

    template <size_t I, class T>
    static bool fits(lua_State* state, int index, WrongArgument& wrong) {
        // Nil counts as left out, so a script can skip a parameter in the middle and still give a
        // later one.
        if (I >= kRequired && lua_isnoneornil(state, index)) return true;
        if (NativeArgument<T>::fits(state, index)) return true;
        wrong = {index, NativeArgument<T>::name()};
        return false;
    }

    template <size_t I, class T>
    static decltype(auto) read(lua_State* state, int index, const NativeCall& call) {
        if constexpr (I < kRequired) {
            return NativeArgument<T>::read(state, index);
        } else {
            // Both returns are made a T, because decltype(auto) needs the same type from each of
            // them.
            if (!lua_isnoneornil(state, index)) return T(NativeArgument<T>::read(state, index));
            return T(std::get<I - kRequired>(*static_cast<const Defaults*>(call.defaults)));
        }
    }

    template <size_t... I>
    static int runWith(std::index_sequence<I...>, lua_State* state, const NativeCall& call,
                       WrongArgument& wrong) {
        // The fold stops at the first argument that doesn't fit, and that one is reported. All
        // checks come before the first read, so a refused call has converted nothing.
        if (!(fits<I, A>(state, call.first + I, wrong) && ...)) return NativeSignature::kWrongArgument;
        if constexpr (std::is_void_v<R>) {
            // C++ leaves open in which order the arguments are read. Each read therefore has to go
            // by its own index and leave the stack as it was.
            std::invoke(call.stored<F>(), read<I, A>(state, call.first + I, call)...);
            return NativeSignature::kNoResult;
        } else {
            return pushResult(state,
                              std::invoke(call.stored<F>(), read<I, A>(state, call.first + I, call)...));
        }
    }

    static int run(lua_State* state, const NativeCall& call, WrongArgument& wrong) {
        return runWith(std::index_sequence_for<A...>(), state, call, wrong);
    }
};

// One constant for each combination of types, shared by all functions that have it. For (C*, int,
// float) with one default, least is 3 - 1 - 0 = 2 and most is 3; a ScriptRest lifts most to
// kAnyNumber.
template <class F, class R, class Defaults, class... A>
inline constexpr NativeSignature kNativeSignature = {
    NativeCaller<F, R, Defaults, A...>::run,
    int(sizeof...(A)) - int(std::tuple_size_v<Defaults>) - (0 + ... + int(NativeArgument<A>::kOptional)),
    (false || ... || NativeArgument<A>::kRest) ? NativeSignature::kAnyNumber : int(sizeof...(A))};

template <class R, class... A, class F, class... D>
NativeCall makeNativeCall(F function, D... defaults) {
    using Defaults = std::tuple<D...>;
    // The parameter types lose const and & here, so `const std::string&` is looked up as
    // `std::string`. F keeps the exact type for the call.
    NativeCall call(kNativeSignature<F, R, Defaults, std::remove_cvref_t<A>...>, function);
    // NativeCall holds a bare pointer without a type; only `run` of the matching signature knows
    // how to cast it back. Copies of the NativeCall share the same tuple.
    if constexpr (sizeof...(D) > 0) call.defaults = new Defaults(defaults...);
    return call;
}

template <class R, class... A, class... D>
NativeCall nativeCall(R (*function)(A...), D... defaults) {
    return makeNativeCall<R, A...>(function, defaults...);
}
template <class R, class C, class... A, class... D>
NativeCall nativeCall(R (C::*function)(A...), D... defaults) {
    // The object becomes parameter 0 as a pointer, which std::invoke accepts in front of a method.
    // It therefore counts in least and most and is checked like the others.
    return makeNativeCall<R, C*, A...>(function, defaults...);
}
template <class R, class C, class... A, class... D>
NativeCall nativeCall(R (C::*function)(A...) const, D... defaults) {
    // C* and not const C*, so that const methods look their object up by the same ScriptType as
    // the others.
    return makeNativeCall<R, C*, A...>(function, defaults...);
}
// A function of the interpreter's own kind sees the class or the object too, and checks its arguments itself.
NativeCall nativeCall(int (*function)(lua_State*));
// Keeps pointers to functions and methods out of the overload below, which would otherwise compete
// for them.
template <class T>
concept Lambda = std::is_class_v<T>;
template <Lambda F, class... D>
NativeCall nativeCall(F lambda, D... defaults) {
    // The plus turns a lambda into a plain function pointer. That works only without captures; a
    // lambda with captures doesn't compile here.
    return nativeCall(+lambda, defaults...);
}

// Reads and writes a field; the object is the first argument.
template <class C, class M>
struct NativeField {
    static C* object(lua_State* state, WrongArgument& wrong) {
        C* object = ScriptType<C*>::read(state, 1);
        // A null pointer stands for a missing object or one of another class, and is reported as
        // argument 1.
        if (!object) wrong = {1, ScriptType<C*>::name()};
        return object;
    }
    static int get(lua_State* state, const NativeCall& call, WrongArgument& wrong) {
        const C* from = object(state, wrong);
        if (!from) return NativeSignature::kWrongArgument;
        if constexpr (std::is_trivially_copyable_v<M>) {
            M value;  // fields of packed records lie anywhere
            std::memcpy(static_cast<void*>(&value), &(from->*call.stored<M C::*>()), sizeof(M));
            return pushResult(state, value);
        } else {
            return pushResult(state, from->*call.stored<M C::*>());
        }
    }
    static int set(lua_State* state, const NativeCall& call, WrongArgument& wrong) {
        C* to = object(state, wrong);
        if (to && !ScriptType<M>::fits(state, 2)) wrong = {2, ScriptType<M>::name()};
        // An index of 0 means that nothing was wrong, so the caller has to pass a fresh
        // WrongArgument. The value is checked only once the object is known to exist.
        if (wrong.index) return NativeSignature::kWrongArgument;
        if constexpr (std::is_trivially_copyable_v<M>) {
            const M value = ScriptType<M>::read(state, 2);
            std::memcpy(static_cast<void*>(&(to->*call.stored<M C::*>())), &value, sizeof(M));
        } else {
            to->*call.stored<M C::*>() = ScriptType<M>::read(state, 2);
        }
        return NativeSignature::kNoResult;
    }
    // Reading takes the object alone, writing takes the object and the value.
    static constexpr NativeSignature kGet = {get, 1, 1}, kSet = {set, 2, 2};
};

}  // namespace engine
