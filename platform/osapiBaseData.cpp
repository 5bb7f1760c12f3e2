#include "platform/osapiBaseData.h"

#include <lua.hpp>

#include "engine/script/ScriptHost.h"

int osapiBaseData::Call(int handler) const {
    int result = 0;
    const auto push = [&](lua_State* state) {
        for (int value : m_iParams) lua_pushinteger(state, value);
        for (const std::string& text : m_strParams) lua_pushlstring(state, text.data(), text.size());
        for (float value : m_fParams) lua_pushnumber(state, value);
        return static_cast<int>(m_iParams.size() + m_strParams.size() + m_fParams.size());
    };
    engine::ScriptHost::getInstance()->callHandler(handler, push, 1, [&](lua_State* state) {
        result =
            lua_isboolean(state, -1) ? lua_toboolean(state, -1) : static_cast<int>(lua_tointeger(state, -1));
    });
    return result;
}
