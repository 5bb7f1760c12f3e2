/*
 * Keeps one Lua state and runs scripts in it. Text from a string or a file goes through `load`,
 * which decrypts it if it is signed and compiles it, and then through `call`, which runs it
 * protected and logs what fails. `m_running` is the stack that all of this works on; a ScriptScope
 * points it at the calling coroutine for as long as native code works for that one. Script
 * functions held by native code are numbers in `m_handlers` that lead to places in Lua's registry,
 * and a ScriptHandlerEntry gives its number back when it ends.
 */
#include "engine/script/ScriptHost.h"

#include <lua.hpp>

#include "engine/core/Log.h"
#include "engine/files/FileUtils.h"
#include "engine/script/ScriptObjects.h"
#include "engine/script/Xxtea.h"

namespace engine {
namespace {

// Adds the place and the way there to an error.
int explainError(lua_State* state) {
    const char* text = lua_tostring(state, 1);
    // The error value may be a table or nil, for which `lua_tostring` gives null. Level 1 leaves
    // this function itself out of the trace.
    luaL_traceback(state, state, text ? text : "an error without a text", 1);
    return 1;
}

int print(lua_State* state) {
    std::string line;
    const int count = lua_gettop(state);
    // Looked up at each call, so a script's own `tostring` is used. It stays on top of the
    // arguments, and each round copies it, calls the copy and pops the text again.
    lua_getglobal(state, "tostring");
    for (int i = 1; i <= count; ++i) {
        lua_pushvalue(state, -1);
        lua_pushvalue(state, i);
        lua_call(state, 1, 1);
        size_t length = 0;
        const char* text = lua_tolstring(state, -1, &length);
        if (i > 1) line += '\t';
        if (text) line.append(text, length);
        lua_pop(state, 1);
    }
    log("[script] %s", line.c_str());
    return 0;
}

// What scripts write by the language's own means is found like all other files.
constexpr std::string_view kFileFunctions = R"(
    local forget = ...
    local open, rename = io.open, os.rename
    local function told(...)
        forget()
        return ...
    end
    function io.open(path, mode)
        if mode and tostring(mode):find("[wa+]") then return told(open(path, mode)) end
        return open(path, mode)
    end
    function os.rename(from, to) return told(rename(from, to)) end
)";

// The chunk above gets this as `forget`. Lua evaluates the arguments of `told` first, so the file
// has been opened or renamed by the time the remembered look-ups are dropped.
int forgetLookUps(lua_State*) {
    FileUtils::getInstance()->purgeCachedEntries();
    return 0;
}

}  // namespace

ScriptHandlerEntry::ScriptHandlerEntry(int handler) : m_handler(handler) {
    static unsigned lastId = 0;
    // Raised before use, so the first entry has the number 1 and 0 belongs to none.
    m_id = ++lastId;
}

ScriptHandlerEntry::~ScriptHandlerEntry() { ScriptHost::getInstance()->removeHandler(m_handler); }

ScriptScope::ScriptScope(lua_State* state)
    : m_before(std::exchange(ScriptHost::getInstance()->m_running, state)) {}

ScriptScope::~ScriptScope() { ScriptHost::getInstance()->m_running = m_before; }

ScriptHost* ScriptHost::getInstance() {
    static ScriptHost* instance = new ScriptHost;  // objects that still end at exit let go of their functions
    return instance;
}

ScriptHost::ScriptHost() : m_running(luaL_newstate()) {
    luaL_openlibs(m_running);
    lua_register(m_running, "print", print);
    openScriptObjects(m_running);
    luaL_loadbuffer(m_running, kFileFunctions.data(), kFileFunctions.size(), "=files");
    lua_pushcfunction(m_running, forgetLookUps);
    // The one argument is `forgetLookUps`, which the chunk receives through its `...`.
    lua_call(m_running, 1, 0);

    // `require` looks where all other files are looked for, and nowhere else.
    lua_getglobal(m_running, "package");
    lua_pushliteral(m_running, "?.lua;?.luac");
    lua_setfield(m_running, -2, "path");
    lua_getfield(m_running, -1, "loaders");
    lua_pushcfunction(m_running, loadModule);
    // In Lua 5.1, loader 1 looks in `package.preload` and stays. Loader 2, for script files, is
    // replaced, and 3 and 4, for C libraries, are cleared below.
    lua_rawseti(m_running, -2, 2);
    for (int loader = 3; loader <= 4; ++loader) {
        lua_pushnil(m_running);
        lua_rawseti(m_running, -2, loader);
    }
    lua_pop(m_running, 2);
}

void ScriptHost::setKeyAndSign(const std::string& key, const std::string& signature) {
    m_key = key;
    m_signature = signature;
}

void ScriptHost::addSearchPath(const std::string& path) {
    lua_getglobal(m_running, "package");
    lua_getfield(m_running, -1, "path");
    const char* before = lua_tostring(m_running, -1);
    // For "game" this is ";game/?.lua;game/?.luac". The leading semicolon keeps the search below
    // from finding it inside a longer folder name such as "my/game".
    const std::string added = ";" + path + "/?.lua;" + path + "/?.luac";
    std::string paths = before ? before : "";
    if (paths.find(added) == std::string::npos) paths += added;
    lua_pushlstring(m_running, paths.data(), paths.size());
    lua_setfield(m_running, -3, "path");
    lua_pop(m_running, 2);
}

bool ScriptHost::executeString(std::string_view script, const std::string& name) {
    // Lua shows a name after "=" as it stands and takes one after "@" for a file. `load` counts on
    // exactly one such character when it cuts it off for its message.
    return run(script, "=" + name);
}

bool ScriptHost::executeScriptFile(const std::string& file) {
    const auto script = find(file);
    if (!script) {
        log("there is no script %s", file.c_str());
        return false;
    }
    return run(script->text, "@" + script->path);
}

bool ScriptHost::run(std::string_view text, const std::string& name) {
    // `load` leaves either the function, which `call` consumes, or an error's text, which is
    // logged and popped here.
    if (load(text, name)) return call(m_running, 0, 0);
    log("script error: %s", lua_tostring(m_running, -1));
    lua_pop(m_running, 1);
    return false;
}

bool ScriptHost::load(std::string_view text, const std::string& name) {
    // Declared out here because `text` may point into it until the compiler has read it.
    std::string plain;
    if (!m_signature.empty() && text.starts_with(m_signature)) {
        plain = decryptXxtea(text.substr(m_signature.size()), m_key);
        // Empty output counts as a failure, so an encrypted script without any text is refused as
        // well.
        if (plain.empty()) {
            lua_pushfstring(m_running, "%s is encrypted with another key, or damaged", name.c_str() + 1);
            return false;
        }
        text = plain;
    }
    return luaL_loadbuffer(m_running, text.data(), text.size(), name.c_str()) == 0;
}

// A name with its ending is the file itself; any other is tried in all places of `package.path`.
std::optional<ScriptHost::Source> ScriptHost::find(std::string name) const {
    std::string places = "?";
    if (!name.ends_with(".lua") && !name.ends_with(".luac")) {
        lua_getglobal(m_running, "package");
        lua_getfield(m_running, -1, "path");
        // Copied before the pop, after which Lua may free the string.
        if (const char* path = lua_tostring(m_running, -1)) places = path;
        lua_pop(m_running, 2);
    }
    for (size_t start = 0; start < places.size();) {
        // The last place has no semicolon after it, and the minimum turns npos into the end of the
        // text. With "?.lua;?.luac" and the name "ui/menu", "ui/menu.lua" is tried first, then
        // "ui/menu.luac".
        const size_t end = std::min(places.find(';', start), places.size());
        std::string file = places.substr(start, end - start);
        start = end + 1;
        if (const size_t mark = file.find('?'); mark != std::string::npos) file.replace(mark, 1, name);
        const std::string path = FileUtils::getInstance()->fullPathForFilename(file);
        if (path.empty()) continue;
        // A file that is found but can't be read doesn't end the search; the next place is tried.
        if (auto text = FileUtils::getInstance()->getDataFromFile(path))
            return Source{std::move(*text), path};
    }
    return std::nullopt;
}

// What `require` asks: the module's function, or a text that says why there is none.
int ScriptHost::loadModule(lua_State* state) {
    const char* module = luaL_checkstring(state, 1);
    bool loaded = false;
    {
        // `load` works on `m_running`, so without this scope the function would land on another
        // stack when a coroutine calls `require`.
        const ScriptScope scope(state);
        ScriptHost* host = getInstance();
        std::string name = module;
        std::replace(name.begin(), name.end(), '.', '/');
        // The dots are slashes by now: "ui.menu.lua" has become "ui/menu/lua" and ends up as
        // "ui/menu".
        if (name.ends_with("/lua")) name.resize(name.size() - 4);
        const auto script = host->find(name);
        if (!script) {
            lua_pushfstring(state, "\n\tno script '%s' in the search paths", name.c_str());
            return 1;
        }
        loaded = host->load(script->text, "@" + script->path);
    }
    // `lua_error` may jump out without running destructors. The block above has therefore ended
    // the scope and the strings first, leaving only the error's text on the stack.
    return loaded ? 1 : lua_error(state);
}

int ScriptHost::executeGlobalFunction(const std::string& name) {
    if (!pushGlobalFunction(name)) {
        log("scripts have no function %s", name.c_str());
        return 0;
    }
    if (!call(m_running, 0, 1)) return 0;
    // True gives 1 and false 0. `lua_tointeger` gives 0 for nil and whatever else is no number.
    const int result = lua_isboolean(m_running, -1) ? lua_toboolean(m_running, -1)
                                                    : static_cast<int>(lua_tointeger(m_running, -1));
    lua_pop(m_running, 1);
    return result;
}

bool ScriptHost::call(lua_State* state, int arguments, int results) {
    constexpr int kDeepest = 200;  // the stacks of phones have about a megabyte
    // With five values on the stack and two arguments, the function is at 3 and its arguments at 4
    // and 5.
    const int function = lua_gettop(state) - arguments;
    if (m_depth == kDeepest) {
        log("script error: a function leads to itself through native code");
        // Drops the function and its arguments, so that this failure leaves the same stack as any
        // other.
        lua_settop(state, function - 1);
        return false;
    }
    lua_State* before = m_running;
    ++m_depth;
    lua_pushcfunction(state, explainError);
    // The error handler takes the function's place and moves it and the arguments up by one.
    // `lua_pcall` needs the handler below them, and removing it afterwards lets the results slide
    // down.
    lua_insert(state, function);
    const int error = lua_pcall(state, arguments, results, function);
    lua_remove(state, function);
    --m_depth;
    m_running = before;  // an error may have jumped over a ScriptScope
    if (error == 0) return true;
    const char* text = lua_tostring(state, -1);
    log("script error: %s", text ? text : "unknown");
    lua_pop(state, 1);
    return false;
}

int ScriptHost::makeHandler(int stackIndex) {
    lua_pushvalue(m_running, stackIndex);
    // `luaL_ref` pops the copy made above, so the caller's stack is unchanged. Lua uses freed
    // places again, which is why handlers are counted separately.
    m_handlers[++m_lastHandler] = luaL_ref(m_running, LUA_REGISTRYINDEX);
    return m_lastHandler;
}

void ScriptHost::removeHandler(int handler) {
    const auto found = m_handlers.find(handler);
    // An unknown number or one already removed is ignored.
    if (found == m_handlers.end()) return;
    luaL_unref(m_running, LUA_REGISTRYINDEX, found->second);
    m_handlers.erase(found);
}

bool ScriptHost::pushHandler(int handler) {
    const auto found = m_handlers.find(handler);
    if (found == m_handlers.end() || !lua_checkstack(m_running, LUA_MINSTACK)) return false;
    lua_rawgeti(m_running, LUA_REGISTRYINDEX, found->second);
    return true;
}

// Raw: scripts may forbid the use of unknown globals by an error.
bool ScriptHost::pushGlobalFunction(const std::string& name) {
    if (!lua_checkstack(m_running, LUA_MINSTACK)) return false;
    lua_pushlstring(m_running, name.data(), name.size());
    lua_rawget(m_running, LUA_GLOBALSINDEX);
    if (lua_isfunction(m_running, -1)) return true;
    lua_pop(m_running, 1);
    return false;
}

bool ScriptHost::callHandler(int handler, const std::function<int(lua_State*)>& push, int results,
                             const std::function<void(lua_State*)>& read) {
    if (!pushHandler(handler)) return false;
    // Kept for the whole call, so that the arguments, the results and the final pop concern the
    // same stack. `push` must return exactly what it pushed, because `call` finds the function by
    // that count.
    lua_State* state = m_running;
    if (!call(state, push ? push(state) : 0, results)) return false;
    if (read) read(state);
    // Needs a real count in `results`; LUA_MULTRET would not work here.
    lua_pop(state, results);
    return true;
}

void ScriptHost::setObjectHandler(const void* object, int kind, int handler) {
    // Replacing an entry releases the former one, and if nobody else holds it, its function is
    // given up too.
    m_objectHandlers[{object, kind}] = ScriptHandlerEntry::create(handler);
}

int ScriptHost::getObjectHandler(const void* object, int kind) const {
    const auto found = m_objectHandlers.find({object, kind});
    return found == m_objectHandlers.end() ? 0 : found->second->getHandler();
}

void ScriptHost::removeObjectHandler(const void* object, int kind) { m_objectHandlers.erase({object, kind}); }

void ScriptHost::removeObjectHandlers(const void* object) {
    // The map is ordered by object and then by kind, so all entries of an object stand together,
    // starting at the lowest possible kind.
    const auto first = m_objectHandlers.lower_bound({object, std::numeric_limits<int>::min()});
    auto end = first;
    while (end != m_objectHandlers.end() && end->first.first == object) ++end;
    m_objectHandlers.erase(first, end);
}

}  // namespace engine
