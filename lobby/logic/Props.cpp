#include "lobby/logic/VK_LogicLayer.h"

PropInfo VK_LogicLayer::GetPropInfo(int propId) const { return {}; }
PropInfo VK_LogicLayer::GetPropInfoEx(int subId, int propId) const { return {}; }
void VK_LogicLayer::GetPoropInfos(int propId, std::vector<PropInfo>& infos) const {}
void VK_LogicLayer::SetPropInfo(PropInfo info) {}
void VK_LogicLayer::AddPropNum(int propId, int64_t amount) {}
int VK_LogicLayer::JudgePropTime(int propId) const { return 0; }
int64_t VK_LogicLayer::GetPropNumMoney() const { return 0; }
void VK_LogicLayer::AddExtraMoney(int64_t amount) {}
void VK_LogicLayer::SetUserDiamondNum(int diamonds) {}
WebMsgResult VK_LogicLayer::SendGetUserPropReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendUserUsedPropReq(int propId, int operation) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendPackageUsePropReq(int propId, int amount, int64_t& gain) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendUserShowOffInfo(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetActCoinReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetThirdChargeInfoReq(WebMsgWay way) { return NotSent(); }

void VK_LogicLayer::GetThirdChargeInfoMinAndMax(int& least, int& most,
                                                const std::vector<int>& channels) const {}

WebMsgResult VK_LogicLayer::GetShopChangeConfReq(WebMsgWay way) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendShopChangePropReq(int itemId, int& gained, int& secondProp, int& secondNum) {
    return NotSent();
}

void VK_LogicLayer::HandleSendGetActCoinReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetUserPropReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleUserShowOffInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetThirdChargeInfoInfoReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandledShopChangeConfReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::RefusedShopChangeConfReq(WebMsgReply& reply, WebMsgResult& result) {}
