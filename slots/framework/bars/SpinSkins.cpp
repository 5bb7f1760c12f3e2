#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

void Slot_BaseBottomUILayer::OnTimer(int) {}
void Slot_BaseBottomUILayer::ChangeSpinSkinByType(int, int) {}
void Slot_BaseBottomUILayer::CallBackSetDianJiTx(int) {}
Node* Slot_BaseBottomUILayer::GetTimeTipsNode() { return {}; }

}  // namespace SLOTCOMMON_NS
