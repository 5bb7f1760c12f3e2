/*
 * Adds the module's registering function to the script modules under ModuleOrder::kCasualGame.
 */
#include "script/Modules.h"
#include "script/casual/CasualGameModule.h"

void RegisterScriptCasual() { AddScriptModule(ModuleOrder::kCasualGame, lua_register_all_casual_game); }
