#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGetGoldRankingReq(int kind, WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetSlotRankingReq(int page, WebMsgWay way) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendGetSlotJakpotRankingReq(int list, int gameId, WebMsgWay way) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendGetSlotSelfJakpotRankingReq(int list, int page, WebMsgWay way) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendGetUnionRankingReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetCoinRankRankingReq(int level, WebMsgWay way) { return NotSent(); }
int VK_LogicLayer::GetRankingNum(int userId, int kind) const { return 0; }
void VK_LogicLayer::HandleSendGetGoldRankingReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetSlotRankingReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetSlotJakpotRankingReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetSlotSelfJakpotRankingReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendGetUnionRankingReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendGetCoinRankRankingReq(WebMsgReply& reply, WebMsgResult& result) {}
