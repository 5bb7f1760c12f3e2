#include "script/Modules.h"
#include "script/cards/CardModules.h"

void RegisterScriptCards() {
    AddScriptModule(ModuleOrder::kDownloader, OfferDownloaderToScripts);
    AddScriptModule(ModuleOrder::kPz, register_all_pz);
    AddScriptModule(ModuleOrder::kRummy, register_all_rummy);
}
