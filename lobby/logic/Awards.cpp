#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGetLevelAward(int64_t& coins, int64_t& lottery) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetVipAwardReq(int level, int64_t& coins) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetReliefNewByShare(int& coins, int kind, int gameId) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendGetOtherAwardReq(int kind, OtherAward& award, int gameId) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendGetAwardChangeInfo(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendChangeAwardReq(int awardId, const std::string& code) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetRelief(int& coins) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendReliefMoneyNum(int& coins) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendSingInAward(int& coins) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetWakeUpGiftReq() { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetWakeUpGiftPercentReq(int& percent) { return NotSent(); }
void VK_LogicLayer::HandleGetAwardChangeInfo(WebMsgReply& reply, WebMsgResult& result) {}
