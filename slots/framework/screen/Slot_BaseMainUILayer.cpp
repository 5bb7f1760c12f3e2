#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

void Slot_BaseMainUILayer::onEnter() { PZGameLayer::onEnter(); }
void Slot_BaseMainUILayer::onExit() { PZGameLayer::onExit(); }
void Slot_BaseMainUILayer::doStartGame(int, int) {}
void Slot_BaseMainUILayer::startRoll() {}
void Slot_BaseMainUILayer::stopRoll() {}
void Slot_BaseMainUILayer::doFastStop() {}
void Slot_BaseMainUILayer::SetFastAuto() {}
void Slot_BaseMainUILayer::ReturnToIdle() {}
void Slot_BaseMainUILayer::NextCheckPop() {}
void Slot_BaseMainUILayer::NextFrameMoneyNotEnough(Ref*) {}
void Slot_BaseMainUILayer::NextChangeMaxBet(Ref*) {}
void Slot_BaseMainUILayer::NextFramePlayEnterEffect(Ref*) {}
void Slot_BaseMainUILayer::CallBackUpdateFrame() {}
void Slot_BaseMainUILayer::ShowTopUIColor() {}
void Slot_BaseMainUILayer::UpdateLastSpinTime() {}
void Slot_BaseMainUILayer::UpdateScheCheckGap(float) {}
int64_t Slot_BaseMainUILayer::GetCurrentSecTime() { return {}; }
void Slot_BaseMainUILayer::AddOpacityAni(Node*, float, float) {}
void Slot_BaseMainUILayer::enableCascadeOpacityRecursively(Node*) {}

}  // namespace SLOTCOMMON_NS
