#include "script/Modules.h"
#include "script/luagame/LuagameModule.h"

void RegisterScriptLuagame() { AddScriptModule(ModuleOrder::kLuagame, lua_register_all_luagame); }
