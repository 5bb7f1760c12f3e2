#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"

namespace SLOTCOMMON_NS {

void Slot_MoreGameLayer::CallBackRefresh() {}
bool Slot_MoreGameLayer::CheckFilesDownloadIcon(const GameInfo&) { return true; }

}  // namespace SLOTCOMMON_NS
