#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGetBulletinInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetPopupEventConfReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetLobbyEventReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetUserInviteHistoryInfo(int page, WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendCheckInviteActAwardReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendInviteActLqReq(int recordId, int kind) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendWriteSpreaderIDReq(int userId, int& award) { return NotSent(); }
void VK_LogicLayer::SendPresetSpreaderIDReq(const std::string& text) {}
void VK_LogicLayer::SendGuideEventReq(int first, int second) {}
void VK_LogicLayer::SendPointReq(int point) {}
void VK_LogicLayer::HandleGetBulletinInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendGetPopupEventConfReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendGetLobbyEventReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::RefusedSendGetLobbyEventReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendGetUserInviteHistoryInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendCheckInviteActAwardReq(WebMsgReply& reply, WebMsgResult& result) {}
