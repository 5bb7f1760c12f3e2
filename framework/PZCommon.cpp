#include "framework/PZCommon.h"

#include "framework/PZEncImageLoader.h"
#include "framework/PZRemoveChildManage.h"
#include "framework/PZResourceManage.h"
#include "framework/PZTouchManager.h"

void PZCommon::Install() {
    static PZCommon hooks;
    Hooks::install(&hooks);
    TouchRecords::install(PZTouchManager::sharedTouchManager());
}

void PZCommon::removeDeferredChildren() { PZRemoveChildManage::sharedRemoveChildManage()->RemoveAllChild(); }

void PZCommon::purgeUnusedResources() { PZResourceManage::sharedResourceManage()->RemoveAllUnusedTexture(); }

std::optional<std::string> PZCommon::readImageFile(const std::string& fullPath) {
    return PZEncImageLoader::GetImageData(fullPath);
}
