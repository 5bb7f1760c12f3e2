#include "slots/framework/view/Slot_BaseGameLoading.h"

namespace SLOTCOMMON_NS {

void Slot_BaseGameLoading::onEnter() { PZGameLayer::onEnter(); }
void Slot_BaseGameLoading::SetLoadGameRes(int) {}
void Slot_BaseGameLoading::SetProgressValue(float) {}
void Slot_BaseGameLoading::SetLoadingInfo(const std::string&) {}
void Slot_BaseGameLoading::SetProgressVisible(bool) {}
void Slot_BaseGameLoading::CallBackCheckStart() {}
void Slot_BaseGameLoading::CallBackDownloadProcessSize(const std::string&, int, int, int, int) {}

}  // namespace SLOTCOMMON_NS
