#include "script/Modules.h"

#include <lua.hpp>

#include "app/StartUpSteps.h"
#include "engine/script/ScriptHost.h"

void AddScriptModule(ModuleOrder order, std::function<void()> offer) {
    StartUpSteps::scriptModules.emplace(static_cast<int>(order), std::move(offer));
}

void MakeRequirable(const char* module) {
    lua_State* state = engine::ScriptHost::getInstance()->getState();
    lua_getfield(state, LUA_REGISTRYINDEX, "_LOADED");
    lua_getglobal(state, module);
    lua_setfield(state, -2, module);
    lua_pop(state, 1);
}
