/*
 * Registers native functions in Lua tables and runs them when scripts call. ScriptTable::add
 * stores a closure of callNative under each name, whose upvalue points to a NativeFunction with
 * the name's overloads. On a call, runNative tries these, and callNative turns its answer into
 * results, the object itself or an error. Such errors are raised only after runNative has
 * returned, because luaL_error may jump past destructors. While registering, openTable pushes a
 * table, and closeTable stores a value in it and pops it.
 */
#include "engine/script/Binding.h"

#include <tolua++.h>

#include <deque>

namespace engine {

// What a script calls under one name.
struct NativeFunction {
    ScriptTable::Kind kind = {};
    std::string fullName;  // "gamebase.AniBase:create"
    std::string name;      // what errors about arguments call it
    std::vector<NativeCall> calls;
    std::string argumentNames, expectedCount;
    bool silent = false, answersObject = true;
    ScriptTable::Nil nil = ScriptTable::Nil::Result;

    bool isPlain() const { return kind == ScriptTable::Kind::PlainFunction; }
    bool isMethod() const { return kind == ScriptTable::Kind::Method; }
    bool isField() const { return kind == ScriptTable::Kind::Getter || kind == ScriptTable::Kind::Setter; }
    // The class or the object isn't counted among the arguments.
    int countedFrom() const { return kind == ScriptTable::Kind::ModuleFunction || isPlain() ? 1 : 2; }
    // ani:setDelay(0.5) has two values on the stack and counts from 2, so 1 is given. Without even
    // an object it would be -1, hence the limit.
    int given(lua_State* state) const { return std::max(lua_gettop(state) - countedFrom() + 1, 0); }
};

namespace {

// Negative answers of runNative are outcomes, not numbers of results, so this must differ from
// kWrongArgument and from the answer for "no result".
constexpr int kWrongCount = -3;
// Functions of the interpreter's own kind are called as they are.
constexpr NativeSignature kRaw = {nullptr, 0, NativeSignature::kAnyNumber};

// Runs the first native function that takes these arguments. All that must be cleaned up lives in here: an
// error leaves the caller without doing so.
int runNative(lua_State* state, const NativeFunction& function, WrongArgument& wrong) {
    const ScriptScope scope(state);
    // Holds a reference while the method runs, as the call may drop the last other one.
    const RefPtr<Ref> keptObject = function.isMethod() ? objectAt(state, 1) : nullptr;
    const int given = function.given(state) + function.isMethod();  // native ones count the object
    int result = kWrongCount;
    for (const NativeCall& call : function.calls) {
        const NativeSignature& signature = *call.signature;
        const bool counts = !function.isField() && !function.isPlain();
        // Skipping leaves an earlier kWrongArgument in place, so a wrong type is reported rather
        // than a wrong count.
        if (counts && (given < signature.least || given > signature.most)) continue;
        WrongArgument here;
        result = signature.run(state, call, here);
        if (result != NativeSignature::kWrongArgument) return result;
        // Of several failed overloads the error tells of the one that got furthest; at equal
        // positions the first one added wins.
        if (here.index > wrong.index) wrong = here;
    }
    return result;
}

std::string possibleCounts(const NativeFunction& function) {
    int least = NativeSignature::kAnyNumber, most = 0;
    for (const NativeCall& call : function.calls) {
        least = std::min(least, call.signature->least - function.isMethod());
        most = std::max(most, call.signature->most - function.isMethod());
    }
    // For a method, "any number" has lost one for the object, hence the - 1.
    if (most >= NativeSignature::kAnyNumber - 1) return ">=" + std::to_string(least);
    if (most == least) return std::to_string(least);
    // Overloads for 1 and 2 give "1 or 2", those for 1 and 4 give "1~4", even if none takes 2 or
    // 3.
    return std::to_string(least) + (most == least + 1 ? " or " : "~") + std::to_string(most);
}

int raiseWrongCount(lua_State* state, const NativeFunction& function) {
    if (function.silent) return 0;
    // Counted before the text is pushed, which would add one to the stack.
    const int given = function.given(state);
    {
        // This string must be gone before luaL_error jumps away, so the text is handed to Lua.
        const std::string counts =
            function.expectedCount.empty() ? possibleCounts(function) : function.expectedCount;
        lua_pushlstring(state, counts.data(), counts.size());
    }
    return luaL_error(state, "%s has wrong number of arguments: %d, was expecting %s \n",
                      function.fullName.c_str(), given, lua_tostring(state, -1));
}

// The beginning of the error: with the argument's own name if it's known.
const char* pushArgumentError(lua_State* state, const NativeFunction& function, int index) {
    const char* own = function.argumentNames.c_str();
    // For a method with the names "iLen inLen", index 3 skips one word and leaves "inLen". With
    // too few names, own ends as null or empty, and the error does without.
    for (int i = function.countedFrom(); i < index && own; ++i) {
        own = std::strchr(own, ' ');
        if (own) ++own;
    }
    if (!own || !*own) return lua_pushfstring(state, "#ferror in function '%s'.", function.name.c_str());
    lua_pushlstring(state, own, std::strcspn(own, " "));
    return lua_pushfstring(state, "#finvalid %s in function '%s'.", lua_tostring(state, -1),
                           function.name.c_str());
}

int raiseWrongArgument(lua_State* state, const NativeFunction& function, const WrongArgument& wrong) {
    if (function.isPlain()) return luaL_typerror(state, wrong.index, wrong.expected);
    const char* name = function.name.c_str();
    // Tested before the gone object below, so a bad object of the call is reported as 'self',
    // whatever is wrong with it.
    if (wrong.index == 1 && function.isField()) {
        return luaL_error(state, "invalid 'self' in accessing variable '%s'", name);
    }
    if (wrong.index == 1 && function.isMethod()) {
        return luaL_error(state, "invalid 'self' in function '%s'", name);
    }
    if (isGoneObject(state, wrong.index)) {
        return luaL_error(state,
                          "error in function '%s'.\n     argument #%d is an object that no longer exists.\n",
                          name, wrong.index);
    }
    const char* text = function.isField()
                           ? lua_pushfstring(state, "#vinvalid type in assignment of variable '%s'.", name)
                           : pushArgumentError(state, function, wrong.index);
    // tolua_error reads the mark that begins the text, #f for functions or #v for variables, and
    // adds the expected and the actual type.
    tolua_Error error{wrong.index, 0, wrong.expected};
    tolua_error(state, text, &error);
    return 0;
}

// The nil lies on top of the arguments.
int raiseForNil(lua_State* state, const NativeFunction& function) {
    // Left there, the nil would count as one more argument in raiseWrongCount.
    lua_pop(state, 1);
    if (function.nil == ScriptTable::Nil::CountError) return raiseWrongCount(state, function);
    return luaL_error(state, "%s create error\n ", function.fullName.c_str());
}

int callNative(lua_State* state) {
    const auto& function = *static_cast<const NativeFunction*>(lua_touserdata(state, lua_upvalueindex(1)));
    // Recognized by the address of kRaw, whose run is null and can't be called by runNative. Only
    // the first entry is looked at, so overloads added after a raw function aren't reached.
    if (function.calls[0].signature == &kRaw) {
        const ScriptScope scope(state);  // an error may skip its end, which ScriptHost::call makes good
        return function.calls[0].stored<lua_CFunction>()(state);
    }
    WrongArgument wrong;
    const int results = runNative(state, function, wrong);
    if (results == 1 && function.nil != ScriptTable::Nil::Result && lua_isnil(state, -1))
        return raiseForNil(state, function);
    if (results >= 0) return results;
    if (results == kWrongCount) return raiseWrongCount(state, function);
    if (results == NativeSignature::kWrongArgument) return raiseWrongArgument(state, function, wrong);
    // What remains is a function without a result. The first value on the stack, object or class,
    // becomes the answer, so that calls can be chained; module functions have no such value.
    if (function.countedFrom() == 1 || !function.answersObject) return 0;
    lua_settop(state, 1);
    return 1;
}

// The functions live as long as the interpreter, which outlives everything.
NativeFunction& newFunction() {
    // Elements of a deque stay in place when it grows at the end, so the addresses in closures and
    // m_last remain valid.
    static auto* functions = new std::deque<NativeFunction>;
    return functions->emplace_back();
}

// The function that the table on top of the stack has under that name, or null.
NativeFunction* findFunction(lua_State* state, const char* name) {
    lua_pushstring(state, name);
    // Raw, so a function inherited from a base isn't found: a derived class gets its own instead
    // of adding an overload to the base's.
    lua_rawget(state, -2);
    NativeFunction* found = nullptr;
    if (lua_tocfunction(state, -1) == callNative) {
        lua_getupvalue(state, -1, 1);
        found = static_cast<NativeFunction*>(lua_touserdata(state, -1));
        lua_pop(state, 1);
    }
    lua_pop(state, 1);
    return found;
}

// Puts the table's own table of that name in its place; it's made if need be.
void enterTable(lua_State* state, const char* name) {
    lua_pushstring(state, name);
    lua_rawget(state, -2);
    if (!lua_istable(state, -1)) {
        lua_pop(state, 1);
        lua_newtable(state);
        lua_pushstring(state, name);
        lua_pushvalue(state, -2);
        lua_rawset(state, -4);
    }
    lua_remove(state, -2);
}

}  // namespace

NativeCall nativeCall(int (*function)(lua_State*)) { return {kRaw, function}; }

int destroyOwnedObject(lua_State* state) {
    if (deleteOwnedObject(state, 1)) return 0;
    return luaL_error(state, "invalid 'self': the script owns no such object");
}

lua_State* ScriptTable::openTable() const {
    lua_State* state = ScriptHost::getInstance()->getState();
    if (m_type) {
        luaL_getmetatable(state, m_type->name);
    } else {
        lua_getglobal(state, m_name.c_str());
    }
    return state;
}

void ScriptTable::closeTable(const char* name) const {
    lua_State* state = ScriptHost::getInstance()->getState();
    lua_pushstring(state, name);
    // Slides the name under the value, since lua_rawset wants the key below it.
    lua_insert(state, -2);
    lua_rawset(state, -3);
    lua_pop(state, 1);
}

void ScriptTable::add(Kind kind, const char* name, NativeCall call) {
    lua_State* state = openTable();
    const bool isField = kind == Kind::Getter || kind == Kind::Setter;
    if (isField) enterTable(state, kind == Kind::Getter ? ".get" : ".set");
    // Fields start anew each time, so a later setter replaces the earlier one. ScriptClass::field
    // relies on this: its setter takes the place of the one that readOnly has just added.
    m_last = isField ? nullptr : findFunction(state, name);
    if (m_last) {
        lua_pop(state, 1);
    } else {
        m_last = &newFunction();
        m_last->kind = kind;
        // Errors call a constructor by its class.
        const bool isNew = m_type && std::string_view(name) == "new";
        // The "new" of gamebase.AniBase is told as "gamebase.AniBase:AniBase".
        m_last->fullName =
            m_name + (m_type ? ":" : ".") + (isNew ? m_name.substr(m_name.rfind('.') + 1) : name);
        m_last->name = m_type && !isField ? m_last->fullName : name;
        lua_pushlightuserdata(state, m_last);
        lua_pushcclosure(state, callNative, 1);
        closeTable(name);
    }
    // A setter may do without the object.
    const bool skipsFirst = kind == Kind::Setter && call.signature->most == 1;
    // A class function has the class at 1 and its arguments from 2. A setter gets object and
    // value, so one that takes only the value also reads from 2.
    call.first = kind == Kind::ClassFunction || skipsFirst ? 2 : 1;
    m_last->calls.push_back(call);
}

// Notes need a function added before them. They go to the record that all overloads of the name
// share; after a field they concern its setter.
void ScriptTable::noteSilent() { m_last->silent = true; }
void ScriptTable::noteNoResult() { m_last->answersObject = false; }
void ScriptTable::noteNil(Nil meaning) { m_last->nil = meaning; }
void ScriptTable::noteArgumentNames(const char* names) { m_last->argumentNames = names; }
void ScriptTable::noteExpectedCount(const char* count) { m_last->expectedCount = count; }

ScriptModule::ScriptModule(const char* name, TypeNames typeNames)
    : ScriptTableOf(name, nullptr), m_module(name), m_typeNames(typeNames) {
    openScriptModule(ScriptHost::getInstance()->getState(), name);
}

std::string ScriptModule::openClass(const char* name, ScriptClassRecord& type, const ScriptClassRecord* base,
                                    bool (*isA)(Ref*)) const {
    // Errors tell this full name even if the type is registered under the plain one.
    const std::string fullName = std::string(m_module) + "." + name;
    openScriptClass(ScriptHost::getInstance()->getState(), type,
                    {m_module, name, m_typeNames == TypeNames::Plain ? name : fullName, base, isA});
    return fullName;
}

}  // namespace engine
