#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"

namespace SLOTCOMMON_NS {

void Slot_BaseVerticalBottomUILayer::setAutoSpin(const int32_t*) {}
void Slot_BaseVerticalBottomUILayer::setSpinTips(int, const Slot_BasePrizeLine*) {}
void Slot_BaseVerticalBottomUILayer::changeSpinTips() {}
bool Slot_BaseVerticalBottomUILayer::judgeBetLimit() { return {}; }
void Slot_BaseVerticalBottomUILayer::ChangeTotalBetSp(int) {}
void Slot_BaseVerticalBottomUILayer::ShowBottomBetKuangAni(int) {}

}  // namespace SLOTCOMMON_NS
