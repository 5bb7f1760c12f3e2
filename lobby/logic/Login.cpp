#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGetGameConfReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendCheckVerUpdateInfo(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendThirdUserLogin(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendCommThirdUserLogin(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGuestLogin(WebMsgWay way) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendUserIDPwdLogin(int userId, const std::string& password, int mode,
                                               const std::string& code, WebMsgWay way) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendUserLogin(int userId, const std::string& token, WebMsgWay way) {
    return NotSent();
}

void VK_LogicLayer::HandleSendGetGameConfReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendCheckVerUpdateInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendThirdUserLogin(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendCommThirdUserLogin(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendGuestLogin(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendUserIDPwdLogin(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendUserLogin(WebMsgReply& reply, WebMsgResult& result) {}
