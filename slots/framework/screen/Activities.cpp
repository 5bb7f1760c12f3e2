#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

void Slot_BaseMainUILayer::OnRefreshActivityIcon(bool) {}
void Slot_BaseMainUILayer::RefreshAllActivtiyIconLayer() {}
void Slot_BaseMainUILayer::RefreshActLayer() {}
void Slot_BaseMainUILayer::CallBackSetActBottomVisiable(bool) {}
void Slot_BaseMainUILayer::CallBackAddDropProp(int, int, int, int) {}
void Slot_BaseMainUILayer::CreateDropPropIcon(float) {}
void Slot_BaseMainUILayer::CheckShowAllGuide() {}
void Slot_BaseMainUILayer::CallBackNewPlayerEnd() {}
void Slot_BaseMainUILayer::CallBackShowActiGuideLayer(const std::string&) {}
void Slot_BaseMainUILayer::CallBackShopClickLuaAct() {}
void Slot_BaseMainUILayer::CallBackCreateTurboBet(Ref*) {
    AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameCheckFreeGame);
}
Vec2 Slot_BaseMainUILayer::GetVertiualBottomPos() { return {}; }
void Slot_BaseMainUILayer::CallBackShowTurboBetLayer() {}
void Slot_BaseMainUILayer::CallBackChangeTurboBetType(int, int) {}
void Slot_BaseMainUILayer::CallBackChangeTotalBetSp(int) {}
void Slot_BaseMainUILayer::CallBackChangeUnBetIndex() {}
void Slot_BaseMainUILayer::OnBtnCloseTurboBet(Ref*) {}
void Slot_BaseMainUILayer::NextCloseTurboToDo() {}
bool Slot_BaseMainUILayer::CheckTurboBetOverTime() { return {}; }
void Slot_BaseMainUILayer::CallBackCreateOverTimeLayer() {}
void Slot_BaseMainUILayer::CallBackCreateTurboBetErrorMsgBox() {}
void Slot_BaseMainUILayer::CreateJbdjLayer() {}
bool Slot_BaseMainUILayer::IsJbdjTcShow() { return {}; }
void Slot_BaseMainUILayer::RefreshJbdjIcon() {}
void Slot_BaseMainUILayer::CreateJbdjCxAni(int64_t) {}
bool Slot_BaseMainUILayer::CheckJbdjAutoUse() { return {}; }
void Slot_BaseMainUILayer::CallBackJbdjAutoUseFlag(int, int) {}
void Slot_BaseMainUILayer::CallBackJbdjFallDownFlag(int, int) {}
void Slot_BaseMainUILayer::CallBackSendUseHjbx(int, int) {}
void Slot_BaseMainUILayer::CallBackJbdjUseFlag(int, int, int64_t) {}
void Slot_BaseMainUILayer::CallBackGetUseInfoMsg(int, int, int64_t, const std::string&) {}
void Slot_BaseMainUILayer::CreateDigDigLayer() {}
void Slot_BaseMainUILayer::CreateDigDidLayerEvent() {}
void Slot_BaseMainUILayer::ClooseActLayer(int) {}
void Slot_BaseMainUILayer::NextClooseDigLayer(Ref*) {}
void Slot_BaseMainUILayer::CallBackDigDigChangeType(int) {}
void Slot_BaseMainUILayer::CallBackRefreshDigDigNum() {}
void Slot_BaseMainUILayer::ShowCoinRankLayer() {}
void Slot_BaseMainUILayer::CallBackCoinRankInfoUpdate(int) {}
void Slot_BaseMainUILayer::CallBackCoinRankCommon(int, int) {}
void Slot_BaseMainUILayer::CallBackShowYunDaoInfoLayer() {}
void Slot_BaseMainUILayer::CallBackOpenBetUnLockTips() {}
void Slot_BaseMainUILayer::CallBackShowIntoGameTips(const std::string&) {}
void Slot_BaseMainUILayer::CallBackHandleActiveMoney() {
    if (m_pTopUILayer) m_pTopUILayer->setActCoin(Slot_BaseGameLogic::m_baseLogicInfo.m_iActiCoin);
}
void Slot_BaseMainUILayer::setSpeGameSpeedControl(int control) {
    if (m_pAddSpeedLayer) m_pAddSpeedLayer->setSpeGameControl(control);
}
bool Slot_BaseMainUILayer::JudgeGameSpeeding() {
    return m_pAddSpeedLayer && Game_BaseAddSpeedLayer::m_fSlotsTimeScale > 1;
}

}  // namespace SLOTCOMMON_NS
