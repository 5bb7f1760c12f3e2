#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGetDigDigCofReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetDigDigLevelInfoReq(int tier, int cell, WebMsgWay way) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendGetDigDigCheckTouchReq(int tier, int cell, int level, WebMsgWay way) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendGetDigDigJpReq(int tier, int prize, WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetDigDigUserNodeInfoReq(WebMsgWay way) { return NotSent(); }
void VK_LogicLayer::HandleGetDigDigCof(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetDigDigLevelInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetDigDigCheckTouchInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetDigDigJpInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetDigDigUserNodeInfo(WebMsgReply& reply, WebMsgResult& result) {}
