#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGetFeatureCardInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendIslandInfoReq(WebMsgWay way) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendGetIslandRewardReq(int islandId, bool last,
                                                   std::vector<OneIslandAwardInfoDef>& awards) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendYunDaoDrawReq(int64_t& cost) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendYunDaoReplaceReq(int talisman) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetYunDaoGiftConfReq(WebMsgWay way) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendYunDaoDingZhiReq(int level, int talisman, const std::string& games) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendTaskWheelConfigReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendTaskWheelSpinReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendFinishTaskWheelReq(int taskId) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendSSSTyReq(int activityId, int propId) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendTJBXGetBoxRewardReq(int box, int& kind, int64_t& amount) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendTJBXConfigReq() { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetGrowthFundsConfigInfoReq() { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetGrowthFundsAward(int fundId) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendChooseGrowthFundsReq(int fundId) { return NotSent(); }
void VK_LogicLayer::HandleGetFeatureCardInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendIslandInfoReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandledGetYunDaoGiftConfReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendTaskWheelConfig(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleSendTaskWheelSpinReq(WebMsgReply& reply, WebMsgResult& result) {}
