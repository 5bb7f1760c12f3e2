#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGetCoinActInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetCoinRankReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetCoinActSettlementInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetSlotsChallengeSignReq() { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetSlotsChallengeConfReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetSlotsChallengeRankReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetSlotsChallengeMyInfoReq(WebMsgWay way) { return NotSent(); }
std::string VK_LogicLayer::GetLuaCoinActInfo() const { return {}; }
void VK_LogicLayer::CallBackUpdateInfoFromLua(int kind, const std::string& text) {}
void VK_LogicLayer::HandleGetCoinRankInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetCoinActSettlementInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetCoinActInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::RefusedGetCoinActInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetSlotsChallengeConf(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetSlotsChallengeRank(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetSlotsChallengeMyInfo(WebMsgReply& reply, WebMsgResult& result) {}
