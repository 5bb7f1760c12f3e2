#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGetSendInfoReq(int withUsers) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendUserMoneydReq(int userId, int64_t amount) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendMoneySafeLockReq(int state) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetSendLogReq() { return NotSent(); }
WebMsgResult VK_LogicLayer::SendSearchUserInfoReq(int userId, SearchUserInfoRes& found) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendSearchUserInfoReq(int userId, WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendFindUserNowGame(int userId, std::array<int, 6>& found) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendCheckFriendRoomCode(int code, FriendRoom& room) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendChangCode(const std::string& code, int64_t& coins) { return NotSent(); }
bool VK_LogicLayer::IfMyCanSendMoney() { return false; }
bool VK_LogicLayer::CheckSendMoneyGuide() { return false; }
bool VK_LogicLayer::IFShowSendMoney() { return false; }
bool VK_LogicLayer::IFShowHFAndOtherCZ() { return false; }
void VK_LogicLayer::HandleSendSearchUserInfoReq(WebMsgReply& reply, WebMsgResult& result) {}
