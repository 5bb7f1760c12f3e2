#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGetUserMailInfo(int64_t fromMailId, int mode, WebMsgWay way) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendCheckNewMailReq(WebMsgWay way) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendGetMailAwardReq(const std::string& mailId, WebMsgWay way) {
    return NotSent();
}

bool VK_LogicLayer::AddUserMailInfo(int userId, const UserMailInfo& mail) { return false; }
void VK_LogicLayer::SetUserMailState(int userId, int64_t mailId, int state) {}
bool VK_LogicLayer::DeleteUserMailInfo(int userId, int64_t mailId) { return false; }
void VK_LogicLayer::ReadAllMailInfo(int userId) {}
void VK_LogicLayer::HandleSendGetUserMailInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendCheckNewMailReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendGetMailAwardReq(WebMsgReply& reply, WebMsgResult& result) {}
