// Runs the scripts that ship beside the library.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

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
    int      m_handler;
    unsigned m_id;
};

class ScriptHost {
public:
    static ScriptHost* getInstance();
    lua_State* getState() const { return m_state; }

    // Errors are logged and give false; native code goes on.
    bool executeString(const std::string& script);
    // Through the search paths; ".lua" may be left off.
    bool executeScriptFile(const std::string& file);
    // A global function without arguments; its number, or 0.
    int executeGlobalFunction(const std::string& name);
    void addSearchPath(const std::string& path);
    // Script files that begin with the signature are decrypted with the key.
    void setKeyAndSign(const std::string& key, const std::string& signature);

    // A function as a number, counted: `retainHandler` from the function at that place of the stack.
    int makeHandler(int stackIndex);
    void removeHandler(int handler);
    // Pushes the arguments, calls and logs errors. `push` returns how many values it has pushed; `read` sees the
    // results on top of the stack.
    bool callHandler(int handler, const std::function<int(lua_State*)>& push = {}, int results = 0,
                     const std::function<void(lua_State*)>& read = {});

private:
    ScriptHost();
    bool call(int arguments, int results);
    bool runChunk(std::string_view text, const std::string& name);
    lua_State*  m_state;
    std::string m_key, m_signature;
    int         m_nextHandler = 0;
};

}  // namespace engine
