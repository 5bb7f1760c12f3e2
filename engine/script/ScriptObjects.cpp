/*
 * Hands C++ objects to scripts as tolua++ userdata that hold a pointer, and clears that pointer
 * when the object ends. Objects derived from Ref are pushed as the deepest class known to scripts,
 * and `objectGone` cleans up after them. Plain objects are pushed by a given class record; those
 * pushed as owned are deleted by Lua's collector or by `deleteOwnedObject`. `openScriptObjects`
 * has to run before anything is pushed, and a base class must be opened before the classes derived
 * from it.
 */
#include "engine/script/ScriptObjects.h"

#include <tolua++.h>

#include <deque>
#include <typeindex>
#include <unordered_map>
#include <vector>

#include "engine/core/Log.h"
#include "engine/script/ScriptHost.h"

namespace engine {
namespace {

// Engine objects that scripts have seen: address -> userdata. Without it an object would lose the fields that
// a script gave it as soon as no variable holds it.
constexpr char kKeptObjects[] = "engine.kept_objects";

// Under this number the classes of engine objects hold true.
constexpr int kEngineObjectMark = 1;

// Depth counts the steps from the root: Ref has 0, a class directly below it 1. `isA` tells
// whether an object is of this class or one derived from it.
struct ObjectClass {
    const ScriptClassRecord* record;
    bool (*isA)(Ref*);
    int depth;
};
std::vector<ObjectClass> g_objectClasses;
// Remembers the answer of `nearestClass` for each C++ type. Opening another class empties it,
// since that class may be a closer match.
std::unordered_map<std::type_index, const ScriptClassRecord*> g_nearestClass;

// The most derived class that scripts know of an object.
const ScriptClassRecord& nearestClass(Ref* object) {
    // A reference into the map, so that the assignment in the loop also fills the cache. A new
    // slot starts as null.
    const ScriptClassRecord*& nearest = g_nearestClass[typeid(*object)];
    if (nearest) return *nearest;
    int depth = -1;
    for (const ObjectClass& candidate : g_objectClasses) {
        // Only a deeper class replaces the one found, so of two at the same depth the first opened
        // wins. Ref accepts every object, so there is a match once `openScriptObjects` has run.
        if (candidate.depth <= depth || !candidate.isA(object)) continue;
        nearest = candidate.record;
        depth = candidate.depth;
    }
    return *nearest;
}

int depthOf(const ScriptClassRecord* type) {
    for (const ObjectClass& known : g_objectClasses) {
        if (known.record == type) return known.depth;
    }
    // One less than a root's depth, so that a class without a base gets depth 0.
    return -1;
}

// With five values on the stack, -1 becomes 5. An absolute index stays right while more is pushed.
// Not meant for pseudo-indices such as the registry.
int absolute(lua_State* state, int index) { return index > 0 ? index : lua_gettop(state) + index + 1; }

bool isOfClass(lua_State* state, int index, const ScriptClassRecord& type) {
    tolua_Error error;
    return lua_isuserdata(state, index) &&
           tolua_isusertype(state, absolute(state, index), type.name, 0, &error);
}

// Takes the entry out of the table on top of the stack; a script that still holds the object finds it gone.
void forgetIn(lua_State* state, const void* object) {
    lua_pushlightuserdata(state, const_cast<void*>(object));
    lua_rawget(state, -2);
    // The userdata may outlive the object in a script's variable, so its pointer is cleared before
    // the table lets go of it. A missing entry is nil and gives null here.
    if (void* held = lua_touserdata(state, -1)) *static_cast<void**>(held) = nullptr;
    lua_pop(state, 1);
    lua_pushlightuserdata(state, const_cast<void*>(object));
    lua_pushnil(state);
    lua_rawset(state, -3);
}

// tolua++ finds a class's userdata by address in a table of the class, whose metatable is on top of the
// stack.
void forgetInClass(lua_State* state, const void* object) {
    lua_pushliteral(state, "tolua_ubox");
    lua_rawget(state, -2);
    forgetIn(state, object);
    lua_pop(state, 1);
}

void objectGone(Ref* object) {
    ScriptHost* host = ScriptHost::getInstance();
    host->removeObjectHandlers(object);
    lua_State* state = host->getState();
    // An object can end at any moment, also deep inside native code that has nearly filled the
    // stack.
    if (!lua_checkstack(state, LUA_MINSTACK)) return;
    lua_getfield(state, LUA_REGISTRYINDEX, kKeptObjects);
    forgetIn(state, object);
    lua_pop(state, 1);
    // Both tables have to forget the address. Otherwise a new object at the same address would be
    // given the old userdata. The table of Ref is enough, because in tolua++ derived classes share
    // that of their base.
    forgetPlainObject(object, scriptClass<Ref>);
}

// (object, name) -> function and delegate, or nothing. Fields of objects may be computed by scripts, so that
// reading them can fail.
int findDelegateFunction(lua_State* state) {
    lua_getfield(state, 1, "delegate");
    // Without results here, `call` fills up with the two nils that `pushDelegateFunction` expects.
    if (!lua_istable(state, -1)) return 0;
    lua_pushvalue(state, 2);
    lua_gettable(state, -2);
    if (!lua_isfunction(state, -1)) return 0;
    lua_insert(state, -2);
    return 2;
}

lua_CFunction g_indexObject = nullptr;  // tolua++'s own

// A class answers for what it inherits too, so that scripts can call engine.Node.setTag(button, 5).
int indexClass(lua_State* state) {
    // Classes are tables, objects are userdata; the latter stay with tolua++'s own function.
    if (!lua_istable(state, 1)) return g_indexObject(state);
    lua_pushvalue(state, 1);
    do {
        lua_pushvalue(state, 2);
        // Raw, because an ordinary look-up would call this function again. The base classes are
        // reached by the loop, which climbs from metatable to metatable.
        lua_rawget(state, -2);
        if (!lua_isnil(state, -1)) return 1;
        lua_pop(state, 1);
        // tolua++ keeps the functions that compute a class's variables in this table. A plain
        // entry of the same name, tried above, comes first.
        lua_pushliteral(state, ".get");
        lua_rawget(state, -2);
        if (lua_istable(state, -1)) {
            lua_pushvalue(state, 2);
            lua_rawget(state, -2);
            if (lua_isfunction(state, -1)) {
                lua_pushvalue(state, 1);
                lua_call(state, 1, 1);
                return 1;
            }
            lua_pop(state, 1);
        }
        lua_pop(state, 1);
    } while (lua_getmetatable(state, -1));
    return 0;
}

// Engine objects have no deleter: they count their references, whatever a script says about owning them.
int collect(lua_State* state) {
    // A deleter may run native code that calls scripts, and those calls must use the stack that is
    // collecting.
    const ScriptScope scope(state);
    // The closure holds the address of the record, not the deleter, so a deleter that
    // `pushOwnedObject` sets after the class was opened is found too.
    const auto* type = static_cast<const ScriptClassRecord*>(lua_touserdata(state, lua_upvalueindex(1)));
    if (type->deleter) type->deleter(*static_cast<void**>(lua_touserdata(state, 1)));
    return 0;
}

}  // namespace

void openScriptObjects(lua_State* state) {
    tolua_open(state);
    lua_newtable(state);
    lua_setfield(state, LUA_REGISTRYINDEX, kKeptObjects);
    openScriptModule(state, kEngineModule);
    const std::string ref = std::string(kEngineModule) + ".Ref";
    // Its test accepts everything, which makes Ref the last resort for objects whose own class
    // scripts don't know.
    openScriptClass(state, scriptClass<Ref>, {kEngineModule, "Ref", ref, nullptr, [](Ref*) { return true; }});
}

void pushObject(lua_State* state, Ref* object) {
    if (!object) return lua_pushnil(state);
    tolua_pushusertype(state, object, nearestClass(object).name);
    lua_getfield(state, LUA_REGISTRYINDEX, kKeptObjects);
    lua_pushlightuserdata(state, object);
    lua_pushvalue(state, -3);
    // This reference is strong, so the userdata, and with it the fields a script has set, stays
    // until `objectGone` removes it.
    lua_rawset(state, -3);
    lua_pop(state, 1);
    WeakAnchor::of(object)->setFarewell(objectGone);
}

// Asked several times a call, so that it must not look for names.
Ref* objectAt(lua_State* state, int index) {
    // Light userdata is excluded because it has no block to read a pointer from.
    // `lua_getmetatable` pushes nothing when it fails, so the early return leaves the stack as it
    // was.
    if (lua_type(state, index) != LUA_TUSERDATA || !lua_getmetatable(state, index)) return nullptr;
    lua_rawgeti(state, -1, kEngineObjectMark);
    const bool isObject = lua_toboolean(state, -1);
    lua_pop(state, 2);
    // Null as well for an object that is gone, since its pointer was cleared.
    return isObject ? *static_cast<Ref**>(lua_touserdata(state, index)) : nullptr;
}

void pushPlainObject(lua_State* state, void* object, const ScriptClassRecord& type) {
    if (object && !type.name) log("scripts don't know the class of an object that they should get");
    if (!object || !type.name) return lua_pushnil(state);
    tolua_pushusertype(state, object, type.name);
}

void pushOwnedObject(lua_State* state, void* object, ScriptClassRecord& type, void (*deleter)(void*)) {
    // Stored in the class record, so all owned objects of a class share one deleter.
    type.deleter = deleter;
    pushPlainObject(state, object, type);
    if (lua_isuserdata(state, -1)) {
        tolua_register_gc(state, lua_gettop(state));
    } else if (object) {
        // The object was handed over but couldn't be pushed because its class has no name yet, so
        // it is deleted here. Ownership passes to this function in either case.
        deleter(object);
    }
}

void* plainObjectAt(lua_State* state, int index, const ScriptClassRecord& type) {
    if (!type.name || !isOfClass(state, index, type)) return nullptr;
    return *static_cast<void**>(lua_touserdata(state, index));
}

void forgetPlainObject(const void* object, const ScriptClassRecord& type) {
    // A class that was never opened has no metatable and no userdata to clear.
    if (!type.name) return;
    lua_State* state = ScriptHost::getInstance()->getState();
    luaL_getmetatable(state, type.name);
    forgetInClass(state, object);
    lua_pop(state, 1);
}

bool deleteOwnedObject(lua_State* state, int index) {
    if (lua_type(state, index) != LUA_TUSERDATA) return false;
    void* object = *static_cast<void**>(lua_touserdata(state, index));
    index = absolute(state, index);
    lua_getfield(state, LUA_REGISTRYINDEX, "tolua_gc");
    lua_pushlightuserdata(state, object);
    lua_rawget(state, -2);
    // tolua++ lists here, by address, only the objects that Lua owns. A cleared pointer means that
    // the object was deleted before, and the answer is false.
    const bool owned = object && lua_istable(state, -1);
    if (owned) {
        lua_getfield(state, -1, ".collector");
        lua_pushvalue(state, index);
        // The collector reads the pointer from the userdata, so it has to run before
        // `forgetInClass` clears it. Taking the address out of "tolua_gc" afterwards keeps the
        // garbage collector from deleting the object a second time.
        lua_call(state, 1, 0);
        forgetInClass(state, object);
        lua_pushlightuserdata(state, object);
        lua_pushnil(state);
        lua_rawset(state, -4);
    }
    lua_pop(state, 2);
    return owned;
}

bool pushDelegateFunction(lua_State* state, const char* name) {
    lua_pushcfunction(state, findDelegateFunction);
    // Expects the object on top of the stack and puts the function below it. The object is
    // consumed whatever happens; on success the function and the delegate lie there, ready for a
    // call with the delegate as first argument.
    lua_insert(state, -2);
    lua_pushstring(state, name);
    if (!ScriptHost::getInstance()->call(state, 2, 2)) return false;
    if (lua_isfunction(state, -2)) return true;
    lua_pop(state, 2);
    return false;
}

bool isGoneObject(lua_State* state, int index) {
    // The size is compared first, so that the block of some other kind of userdata isn't read as a
    // pointer.
    return lua_type(state, index) == LUA_TUSERDATA && lua_objlen(state, index) == sizeof(void*) &&
           !*static_cast<void**>(lua_touserdata(state, index));
}

void openScriptModule(lua_State* state, const char* name) {
    tolua_module(state, nullptr, 0);
    tolua_beginmodule(state, nullptr);
    tolua_module(state, name, 0);
    tolua_endmodule(state);
}

void openScriptClass(lua_State* state, ScriptClassRecord& type, const ScriptClassPlan& plan) {
    if (plan.base && !plan.base->name) log("the base of %s must be offered to scripts first", plan.name);
    tolua_beginmodule(state, nullptr);
    tolua_beginmodule(state, plan.module);
    if (!type.name) {
        // A deque doesn't move its elements when it grows, so the `c_str` kept in `type.name`
        // stays valid.
        static auto* names = new std::deque<std::string>;  // used as long as there are scripts
        type.name = names->emplace_back(plan.typeName).c_str();
        tolua_usertype(state, type.name);
        tolua_cclass(state, plan.name, type.name, plan.base ? plan.base->name : "", nullptr);
        luaL_getmetatable(state, type.name);
        lua_getfield(state, -1, "__index");
        // The comparison keeps `g_indexObject` from ever pointing to `indexClass`, which would
        // then call itself without end for objects.
        if (lua_tocfunction(state, -1) != indexClass) g_indexObject = lua_tocfunction(state, -1);
        lua_pop(state, 1);
        lua_pushcfunction(state, indexClass);
        lua_setfield(state, -2, "__index");
        lua_pushliteral(state, ".collector");
        lua_pushlightuserdata(state, &type);
        lua_pushcclosure(state, collect, 1);
        lua_rawset(state, -3);
        lua_pushboolean(state, plan.isA != nullptr);
        // `objectAt` reads this mark; classes opened without `isA` get false and are passed over
        // there.
        lua_rawseti(state, -2, kEngineObjectMark);
        lua_pop(state, 1);
        if (plan.isA) g_objectClasses.push_back({&type, plan.isA, depthOf(plan.base) + 1});
        g_nearestClass.clear();
    } else {
        // A class that is already open gets a second name: the same metatable is entered in the
        // registry under the new type name and in the module under the new short name. Its record,
        // depth and deleter stay as they are.
        luaL_getmetatable(state, type.name);
        lua_pushvalue(state, -1);
        lua_setfield(state, LUA_REGISTRYINDEX, plan.typeName.c_str());
        lua_pushstring(state, plan.name);
        // Puts the name below the metatable, the order in which `lua_rawset` wants key and value.
        lua_insert(state, -2);
        lua_rawset(state, -3);
    }
    tolua_endmodule(state);
    tolua_endmodule(state);
}

}  // namespace engine
