// Runs the scripts that ship beside the library.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>

#include "engine/core/Ref.h"

struct lua_State;

namespace engine {

// A script function that native code holds. When the last holder lets go, the script may forget it too.
class ScriptHandlerEntry : public Ref {
public:
    explicit ScriptHandlerEntry(int handler);
    ~ScriptHandlerEntry() override;
    static ScriptHandlerEntry* create(int handler) { return make<ScriptHandlerEntry>(handler); }
    int getHandler() const { return m_handler; }
    // A number of its own, never used twice.
    unsigned getEntryId() const { return m_id; }

private:
    int m_handler;
    unsigned m_id;
};

// The one interpreter. Errors in scripts are logged with their place; native code goes on. To call a function
// with typed arguments and results, see ScriptValue.h; to offer native functions to scripts, see Binding.h.
class ScriptHost {
public:
    static ScriptHost* getInstance();
    // Where values can be pushed now: the coroutine that is calling native code, or the main thread of the
    // scripts.
    lua_State* getState() const { return m_running; }

    // False if it failed.
    bool executeString(std::string_view script, const std::string& name = "script");
    // Through the search paths; ".lua" and ".luac" may be left off.
    bool executeScriptFile(const std::string& file);
    // A global function without arguments; its number, or 0.
    int executeGlobalFunction(const std::string& name);
    // One more folder in which `require` and `executeScriptFile` look.
    void addSearchPath(const std::string& path);
    // Script files that begin with the signature are decrypted with the key (see Xxtea.h).
    void setKeyAndSign(const std::string& key, const std::string& signature);

    // Numbers are positive and never used twice. Whoever makes one removes it, or leaves that to a
    // ScriptHandlerEntry.
    int makeHandler(int stackIndex);
    void removeHandler(int handler);
    // For calls with arguments that are known only at run time. `push` returns how many values it has pushed;
    // `read` sees the results on top of the stack.
    bool callHandler(int handler, const std::function<int(lua_State*)>& push = {}, int results = 0,
                     const std::function<void(lua_State*)>& read = {});

    // The function that a script has set for one kind of event of an object; 0 if there is none. Those of a
    // Ref go with it, for all others the owner calls `removeObjectHandlers`.
    void setObjectHandler(const void* object, int kind, int handler);
    int getObjectHandler(const void* object, int kind) const;
    void removeObjectHandler(const void* object, int kind);
    void removeObjectHandlers(const void* object);

    // What ScriptValue.h calls are made of. These leave nothing on the stack if there is no such function;
    // `call` takes the function and its arguments off it and leaves results only if it succeeded. Calls that
    // lead to themselves fail before the thread's stack is full.
    bool pushHandler(int handler);
    bool pushGlobalFunction(const std::string& name);
    bool call(lua_State* state, int arguments, int results);

private:
    friend class ScriptScope;
    struct Source {
        std::string text, path;
    };
    ScriptHost();
    bool run(std::string_view text, const std::string& name);
    // Compiles the text and leaves the function on the stack, or an error's text.
    bool load(std::string_view text, const std::string& name);
    std::optional<Source> find(std::string name) const;
    static int loadModule(lua_State* state);

    lua_State* m_running;
    int m_depth = 0;  // native calls of scripts that haven't returned
    std::string m_key, m_signature;
    std::unordered_map<int, int> m_handlers;  // number -> place in the registry
    int m_lastHandler = 0;
    std::map<std::pair<const void*, int>, RefPtr<ScriptHandlerEntry>> m_objectHandlers;
};

// While native code works for a script, everything it calls back runs on that script's stack.
class ScriptScope {
public:
    explicit ScriptScope(lua_State* state);
    ~ScriptScope();
    ScriptScope(const ScriptScope&) = delete;
    ScriptScope& operator=(const ScriptScope&) = delete;

private:
    lua_State* m_before;
};

}  // namespace engine
