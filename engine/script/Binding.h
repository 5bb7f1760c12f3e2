// Offers native functions and classes to scripts, a short line each:
//
//     ScriptModule module("gamebase");
//     module.function("GetServerTime", GetServerTime);            // gamebase.GetServerTime()
//     module.type<AniBase, PZGameLayer>("AniBase")                // the class and its base
//         .function("create", AniBase::create)                    // gamebase.AniBase:create()
//         .method("setDelay", &AniBase::SetDelay, 0.5f)           // ani:setDelay([seconds]), 0.5 if left out
//         .method("setPlace", pick<void(Vec2)>(&AniBase::Place))  // one of several functions of that name
//         .method("isLast", [](AniBase* ani) { return !ani->getNext(); })
//         .field("m_bLockMsg", &AniBase::m_bLockMsg)              // ani.m_bLockMsg = true
//         .constant("kMost", 8);
//
// Arguments and results are all that ScriptValue.h knows: numbers, texts, tables, objects, functions, lists.
// A tuple is several results, a variant one of several, a std::unique_ptr an object that the script owns. A
// std::optional argument may be left out or nil, a ScriptRest takes all that follow. The same name again adds
// an overload: the number and then the types of the arguments choose. A wrong call is an error in the script
// and doesn't reach native code. Functions of a class that have no result answer their object, so that calls
// can be chained.
#pragma once

#include "engine/script/NativeCall.h"

namespace engine {

// Chooses one of several functions of a name.
template <class F, class C>
constexpr auto pick(F C::*function) {
    return function;
}
template <class F>
constexpr auto pick(F* function) {
    return function;
}

// Deletes an object that the script owns: .method("destroy", destroyOwnedObject).
int destroyOwnedObject(lua_State* state);

struct NativeFunction;

// A table that gets native functions.
class ScriptTable {
public:
    ScriptTable(const ScriptTable&) = delete;
    ScriptTable& operator=(const ScriptTable&) = delete;

    enum class Kind { ModuleFunction, PlainFunction, ClassFunction, Method, Getter, Setter };
    // What it means that a function's result is nil.
    enum class Nil { Result, CreateError, CountError };

protected:
    // A class has a record, a module none. The name is that which errors tell.
    ScriptTable(std::string name, const ScriptClassRecord* type) : m_name(std::move(name)), m_type(type) {}
    void add(Kind kind, const char* name, NativeCall call);
    // The table lies on the interpreter's stack between the two, with the value above it in the end.
    lua_State* openTable() const;
    void closeTable(const char* name) const;

    // Notes on the function added last.
    void noteSilent();
    void noteNoResult();
    void noteNil(Nil meaning);
    void noteArgumentNames(const char* names);
    void noteExpectedCount(const char* count);

private:
    std::string m_name;
    const ScriptClassRecord* m_type;
    NativeFunction* m_last = nullptr;
};

// What modules and classes have in common. All functions return the table itself.
template <class Self>
class ScriptTableOf : public ScriptTable {
public:
    template <class V>
    Self& constant(const char* name, const V& value) {
        pushScriptValue(openTable(), value);
        closeTable(name);
        return self();
    }

    // After a function: a wrong number of arguments gives nothing instead of an error.
    Self& silent() { return noteSilent(), self(); }
    // Having no result, it doesn't answer its object either.
    Self& withoutResult() { return noteNoResult(), self(); }
    // Instead of nil there is that error.
    Self& nilIs(Nil meaning) { return noteNil(meaning), self(); }
    // Errors tell the names of the arguments: .named("iLen inLen").
    Self& named(const char* names) { return noteArgumentNames(names), self(); }
    // Errors tell this instead of the possible numbers of arguments: .expecting(">=3").
    Self& expecting(const char* count) { return noteExpectedCount(count), self(); }

protected:
    using ScriptTable::ScriptTable;
    Self& self() { return static_cast<Self&>(*this); }
};

template <class T>
class ScriptClass : public ScriptTableOf<ScriptClass<T>> {
public:
    using Kind = ScriptTable::Kind;
    explicit ScriptClass(std::string name) : ScriptTableOf<ScriptClass>(std::move(name), &scriptClass<T>) {}

    // Called on the class. The values are defaults of the last arguments.
    template <class F, class... D>
    ScriptClass& function(const char* name, F function, D... defaults) {
        return plus(Kind::ClassFunction, name, nativeCall(function, defaults...));
    }
    // Called on an object: a member function, or one whose first argument is the object.
    template <class F, class... D>
    ScriptClass& method(const char* name, F function, D... defaults) {
        return plus(Kind::Method, name, nativeCall(asOwn(function), defaults...));
    }
    // A new object. The script owns it, or, if it counts references, gives back the first one with `release`.
    template <class... A>
    ScriptClass& constructor(const char* name = "new") {
        return function(name, [](A... arguments) {
            if constexpr (std::is_base_of_v<Ref, T>) {
                return new T(arguments...);
            } else {
                return std::make_unique<T>(arguments...);
            }
        });
    }

    template <class M, class C>
    ScriptClass& field(const char* name, M C::*member) {
        readOnly(name, member);
        return plus(Kind::Setter, name, fieldCall(NativeField<T, M>::kSet, member));
    }
    // Scripts that assign to it change nothing.
    template <class M, class C>
    ScriptClass& readOnly(const char* name, M C::*member) {
        plus(Kind::Getter, name, fieldCall(NativeField<T, M>::kGet, member));
        return plus(Kind::Setter, name, nativeCall([](lua_State*) { return 0; }));
    }
    // A field that functions read and write. They take the object, or nothing if all objects share the value.
    template <class Get>
    ScriptClass& property(const char* name, Get get) {
        plus(Kind::Getter, name, nativeCall(asOwn(get)));
        return plus(Kind::Setter, name, nativeCall([](lua_State*) { return 0; }));
    }
    template <class Get, class Set>
    ScriptClass& property(const char* name, Get get, Set set) {
        plus(Kind::Getter, name, nativeCall(asOwn(get)));
        return plus(Kind::Setter, name, nativeCall(asOwn(set)));
    }

    // Native code shows such objects to a callback and takes them away afterwards.
    ScriptClass& passing() {
        scriptClass<T>.passing = true;
        return *this;
    }

private:
    ScriptClass& plus(Kind kind, const char* name, const NativeCall& call) {
        this->add(kind, name, call);
        return *this;
    }
    template <class M, class C>
    static NativeCall fieldCall(const NativeSignature& signature, M C::*member) {
        return {signature, static_cast<M T::*>(member)};
    }
    // Members of a plain base that scripts don't know are the class's own. (Engine objects are told apart by
    // what they are, so that all their classes share the code for a base's members.)
    template <class F>
    static auto asOwn(F function) {
        return function;
    }
    template <class R, class C, class... A>
    static auto asOwn(R (C::*function)(A...)) {
        using Owner = std::conditional_t<std::is_base_of_v<Ref, C>, C, T>;
        return static_cast<R (Owner::*)(A...)>(function);
    }
    template <class R, class C, class... A>
    static auto asOwn(R (C::*function)(A...) const) {
        using Owner = std::conditional_t<std::is_base_of_v<Ref, C>, C, T>;
        return static_cast<R (Owner::*)(A...) const>(function);
    }
};

// A global table of functions and classes. Opening one again adds to it.
class ScriptModule : public ScriptTableOf<ScriptModule> {
public:
    // Types of a module are called "module.Class" (see tolua.type), or just "Class".
    enum class TypeNames { WithModule, Plain };
    explicit ScriptModule(const char* name, TypeNames typeNames = TypeNames::WithModule);

    template <class F, class... D>
    ScriptModule& function(const char* name, F function, D... defaults) {
        add(Kind::ModuleFunction, name, nativeCall(function, defaults...));
        return *this;
    }

    // Like those of the interpreter's own library it ignores arguments that are too many, and raises "bad
    // argument" for a missing or wrong one.
    template <class F, class... D>
    ScriptModule& plainFunction(const char* name, F function, D... defaults) {
        add(Kind::PlainFunction, name, nativeCall(function, defaults...));
        return *this;
    }

    // The base must have been offered before. A class that is offered a second time, by whatever module, is
    // one class with two names: its functions are added to those that it has.
    template <class T, class Base = void>
    ScriptClass<T> type(const char* name) {
        static_assert(std::is_void_v<Base> || std::is_base_of_v<Base, T>);
        static_assert(!std::is_base_of_v<Ref, T> || !std::is_void_v<Base> || std::is_same_v<T, Ref>,
                      "the least base of an engine object is Ref");
        const ScriptClassRecord* base = nullptr;
        bool (*isA)(Ref*) = nullptr;
        if constexpr (!std::is_void_v<Base>) base = &scriptClass<Base>;
        if constexpr (std::is_base_of_v<Ref, T>) {
            isA = [](Ref* object) { return dynamic_cast<T*>(object) != nullptr; };
        }
        return ScriptClass<T>(openClass(name, scriptClass<T>, base, isA));
    }

private:
    // Returns the class's name as errors tell it.
    std::string openClass(const char* name, ScriptClassRecord& type, const ScriptClassRecord* base,
                          bool (*isA)(Ref*)) const;
    const char* m_module;
    TypeNames m_typeNames;
};

}  // namespace engine
