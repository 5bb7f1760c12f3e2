#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendSetUserInfo(const std::string& nick, int sex, int showId) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendNewSetUserInfo(const std::string& nick, int sex, int showId,
                                               const std::string& text, const std::string& signature,
                                               int useOwnHead, WebMsgWay way) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendRefreshUserInfo(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetRoomOnlineNum(int selector, WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetUserGameInfo(int userId, WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendCustomSelfImgUrlReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendSetDeleteAccountStateReq() { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetPhoneBindInfo() { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetCheckCode(int purpose, const std::string& phone) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendPhoneBind(int purpose, const std::string& phone, const std::string& code,
                                          int64_t& award, int64_t& money) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendOldPhoneCheck(int purpose, const std::string& phone,
                                              const std::string& code) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendSetSecondPwdReq(const std::string& password, int& award) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendLoginSecondPwdReq(const std::string& password) { return NotSent(); }
void VK_LogicLayer::HandleSendNewSetUserInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleRefreshUserInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetRoomOnlineNum(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetUserGameInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleCustomSelfImgUrl(WebMsgReply& reply, WebMsgResult& result) {}
