#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

void Slot_BaseMainUILayer::DoReplayLogin() {}
void Slot_BaseMainUILayer::DoReplayLoginBegin() {}
void Slot_BaseMainUILayer::DoReplayGameStart() {}
void Slot_BaseMainUILayer::NextFrameReplayGameStart(Ref*) {}
void Slot_BaseMainUILayer::ShowReplayEnd() {}
void Slot_BaseMainUILayer::CallBackShowReplayFileError(int) {}
void Slot_BaseMainUILayer::CallBackShare(int, const std::string&) {}
void Slot_BaseMainUILayer::SendShareLogReq(int, int, const std::string&) {}
void Slot_BaseMainUILayer::CallBackScreenShot(int64_t, float, int, bool, int) {}
void Slot_BaseMainUILayer::CallBackSoundSetting() {}
void Slot_BaseMainUILayer::SlotBaseMainStopAllSound() {}
void Slot_BaseMainUILayer::StartNetTest(float) {}
void Slot_BaseMainUILayer::StopNetTest() {}
void Slot_BaseMainUILayer::CallBackNetTest(int) {}
void Slot_BaseMainUILayer::CallBackNetDelayTime() {}
void Slot_BaseMainUILayer::AutoConnetGameServer(Ref*) {}
void Slot_BaseMainUILayer::CallBackGameError(int) {}
void Slot_BaseMainUILayer::CallBackExitGame() {}
void Slot_BaseMainUILayer::CallBackDefaultExitGame() {}
void Slot_BaseMainUILayer::OnBtnSureExitGame(Ref*) {}
void Slot_BaseMainUILayer::CallBackSlotQuitAndGotoAct(int) {}
void Slot_BaseMainUILayer::OnBtnCancelActExitGame(Ref*) {}

}  // namespace SLOTCOMMON_NS
