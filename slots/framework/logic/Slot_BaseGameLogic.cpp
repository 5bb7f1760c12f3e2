#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {

Slot_BaseGameLogic::Slot_BaseGameLogic() : BBaseGameManage(this) { SetGameLogic(this); }
Slot_BaseGameLogic::~Slot_BaseGameLogic() = default;

Slot_BaseGameLogic* Slot_BaseGameLogic::shareGameLogic() {
    if (!g_pBaseGameLogic) return make<Slot_BaseGameLogic>();
    return g_pBaseGameLogic.get();
}
void Slot_BaseGameLogic::SetGameLogic(Slot_BaseGameLogic* logic) { g_pBaseGameLogic = logic; }
void Slot_BaseGameLogic::onEnter() { PZGameLayer::onEnter(); }
void Slot_BaseGameLogic::onExit() { PZGameLayer::onExit(); }
void Slot_BaseGameLogic::update(float) {}
void Slot_BaseGameLogic::InitBaseInfo(const Slot_BaseLogicInfo& info) { m_baseLogicInfo = info; }
void Slot_BaseGameLogic::BlockGetServerInfo() {}
void Slot_BaseGameLogic::CallBackAuthenResult(int, int, int, int) {}
void Slot_BaseGameLogic::CallBackGameError(int, int, int, const std::string&) {}
int Slot_BaseGameLogic::SendTestNetReq() { return {}; }
void Slot_BaseGameLogic::SetBaseInfoBase(const BaseInfoBase&) {}
void Slot_BaseGameLogic::SetBaseInfoBaseEx(Bytes) {}
void Slot_BaseGameLogic::SetBaseInfoBaseEx2(const BaseInfoBaseEx2&) {}
void Slot_BaseGameLogic::setBetIndex(int) {}
int64_t Slot_BaseGameLogic::getTotalBet() { return {}; }
int64_t Slot_BaseGameLogic::getTotalBetByBetIndex(int) { return {}; }
int64_t Slot_BaseGameLogic::getTotalPlayMoney() { return {}; }
int64_t Slot_BaseGameLogic::getTotalPlayMoneyByBetIndex(int) { return {}; }
int64_t Slot_BaseGameLogic::getTotalPlayMoneyByUnitBetAndBetNum(int, int) { return {}; }
int Slot_BaseGameLogic::getBetUnLockIndex() { return {}; }
int Slot_BaseGameLogic::getBetIndexByTotalBetMoney(int64_t) { return {}; }
int Slot_BaseGameLogic::GetSeverShowMinBetIndex() const { return {}; }
int Slot_BaseGameLogic::SendHjbxFallDownStartReq(int, int) { return {}; }
int Slot_BaseGameLogic::SendHjbxAutoUseReq(int, int) { return {}; }
int Slot_BaseGameLogic::SendCoinRankInfoReq() { return {}; }
void Slot_BaseGameLogic::SendAllCoinRank() {}
void Slot_BaseGameLogic::CallBackHandleMainSocketNetMsg(Bytes) {}
void Slot_BaseGameLogic::CallBackHandleAllSocketNetMsg(Bytes) {}
void Slot_BaseGameLogic::CallBackHandleActiveMoney(int, int) {}
void Slot_BaseGameLogic::CallBackHandleActGameBaseTaskInfo(Bytes) {}
void Slot_BaseGameLogic::CallBackHandleActGameBaseTaskTips(int, const std::string&) {}
void Slot_BaseGameLogic::HandleCommBullNotice(Bytes) {}
void Slot_BaseGameLogic::HandlePlayerInfoNotice(Bytes) {}
bool Slot_BaseGameLogic::CheckCanShowAct(int, int) { return {}; }
void Slot_BaseGameLogic::ParseResultFlag(int) {}
bool Slot_BaseGameLogic::CheckUseBuyFeatureProp() { return {}; }
void Slot_BaseGameLogic::ClearUseBuyFeatureProp() {}
bool Slot_BaseGameLogic::CheckHaveBuyFeatureCard() { return {}; }
bool Slot_BaseGameLogic::CheckTurboBetEndTime() { return {}; }
int Slot_BaseGameLogic::GetActIDByDropPropId(int) { return {}; }
bool Slot_BaseGameLogic::CheckDropPropId(int, int) { return {}; }
const std::array<int, 2>* Slot_BaseGameLogic::GetDropPropActLimit(int) { return {}; }
int Slot_BaseGameLogic::CheckPlayIndexForDigDIgType() { return {}; }
bool Slot_BaseGameLogic::IsInReplayGame() const { return {}; }
void Slot_BaseGameLogic::ReadReplayFile() {}
bool Slot_BaseGameLogic::CheckReplayVersion(int) const { return {}; }
int Slot_BaseGameLogic::CheckReplayEverySpin(int, int, int, int64_t, std::span<const int32_t>) { return {}; }
void Slot_BaseGameLogic::CountResult(const SlotResult&, BaseInfoBase&) {}
int Slot_BaseGameLogic::PlayReplayRecord(size_t) { return 0; }
int Slot_BaseGameLogic::SendInts(uint16_t, std::initializer_list<int32_t>) { return {}; }

}  // namespace SLOTCOMMON_NS
