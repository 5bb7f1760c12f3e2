#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"

#include "framework/PZFileTools.h"
#include "slots/framework/view/Slot_ResLoader.h"

namespace SLOTCOMMON_NS {

void Slot_MoreGameLayer::CallBackRefresh() {}

// Files come in the order of their list, so the last one tells of all.
bool Slot_MoreGameLayer::CheckFilesDownloadIcon(const GameInfo& game) {
    if (game.iIfDownRes == 0) return true;
    const std::string folder = Slot_ResLoader::RootDirOf(Slot_ResLoader::kVersion, game.szLuaGameDir);
    PZFileTools list(folder + "files.dat", true);
    std::string last;
    for (std::string line; list.GetLine(line);) last = line.substr(0, line.find(' '));
    return list.IsFileOpen() && FileUtils::getInstance()->isFileExist(folder + last);
}

}  // namespace SLOTCOMMON_NS
