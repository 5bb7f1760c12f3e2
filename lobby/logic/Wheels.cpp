#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendPayTurnTableConfigReq(int tier, WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendPayTurnTableSpinReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetPayTurnTableBullReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendPayTurnTableUserInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendWheelSigninInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendWheelSigninSpinReq(WebMsgWay way) { return NotSent(); }
void VK_LogicLayer::HandlePayTurnTableConfigInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandledPayTurnTableSpinReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetPayTurnTableBull(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandlePayTurnTableUserInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandledWheelSigninInfoReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandledWheelSigninSpinReq(WebMsgReply& reply, WebMsgResult& result) {}
