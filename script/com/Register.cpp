#include "script/Modules.h"
#include "script/com/ComModule.h"

void RegisterScriptCom() { AddScriptModule(ModuleOrder::kCom, register_all_com); }
