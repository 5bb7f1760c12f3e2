#include "script/Modules.h"
#include "script/application/ApplicationModules.h"

void RegisterScriptApplication() {
    AddScriptModule(ModuleOrder::kWjGame, register_all_wjGame);
    AddScriptModule(ModuleOrder::kWjLogic, register_all_wjLogic);
}
