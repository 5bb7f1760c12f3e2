// Native objects in the hands of scripts: what class they have there, and whether they still exist.
#pragma once

#include <string>

#include "engine/core/Ref.h"

struct lua_State;

namespace engine {

// The module of the engine's own classes: scripts write engine.Node.
inline constexpr char kEngineModule[] = "engine";

struct ScriptClassRecord {
    const char* name = nullptr;        // with its module; null while no module offers the class
    bool passing = false;              // objects that native code shows to a callback and then takes away
    void (*deleter)(void*) = nullptr;  // for those that scripts own
};

// The record of the native class T.
template <class T>
inline ScriptClassRecord scriptClass;

void openScriptObjects(lua_State* state);

// An engine object has one identity in scripts, with the fields that they give it, until the native one goes.
// It has the nearest class that scripts know. Scripts don't keep it alive.
void pushObject(lua_State* state, Ref* object);
// Null if there is none at that place, or if it's gone.
Ref* objectAt(lua_State* state, int index);

// Objects that don't count references.
void pushPlainObject(lua_State* state, void* object, const ScriptClassRecord& type);
// Deleted with the last script that holds it.
void pushOwnedObject(lua_State* state, void* object, ScriptClassRecord& type, void (*deleter)(void*));
void* plainObjectAt(lua_State* state, int index, const ScriptClassRecord& type);
// To be called when a plain object goes that scripts may still hold: they find it gone.
void forgetPlainObject(const void* object, const ScriptClassRecord& type);
// Deletes an object that a script owns before its time; false if it owns none there.
bool deleteOwnedObject(lua_State* state, int index);

// Replaces the object on top of the stack by the function of that name in its field "delegate", and the
// delegate itself as the first argument. False, and nothing on the stack, if a script hasn't given it one.
bool pushDelegateFunction(lua_State* state, const char* name);

// Whether there is an object at that place that no longer exists.
bool isGoneObject(lua_State* state, int index);

// For Binding.h. A module is a global table. A class that has a record already gets a second name.
struct ScriptClassPlan {
    const char* module;
    const char* name;
    std::string typeName;  // what tolua.type tells
    const ScriptClassRecord* base = nullptr;
    bool (*isA)(Ref*) = nullptr;  // none for plain objects
};
void openScriptModule(lua_State* state, const char* name);
void openScriptClass(lua_State* state, ScriptClassRecord& type, const ScriptClassPlan& plan);

}  // namespace engine
