#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGethUnionBaseInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGethUnionTaskInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGethUnionBoxInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGethUnionStoreInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetUnionStoreHistoryReq() { return NotSent(); }
WebMsgResult VK_LogicLayer::SendSearchUnionInviteInfoReq(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetUnionBlackOrApplyList(int list, WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendUnionCunBoxInfoReq() { return NotSent(); }

WebMsgResult VK_LogicLayer::SendSearchUnionReq(const std::string& name, std::vector<UnionInfo>& found) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendJoinUnionReq(int unionId, int operation) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendCreateUnionReq(const std::string& name) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendUnionQuitAndDismissReq(int dismiss) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendOperateUnionMemberReq(int userId, int operation) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendOperateUnionSetInfoReq(UnionSetting setting, int value1, int value2,
                                                       const std::string& text) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendUnionStoreCunQuReq(int operation, int propId, int amount) {
    return NotSent();
}

WebMsgResult VK_LogicLayer::SendUnionGetTaskRewardReq(int taskId) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendUnionGetBoxRewardReq(int boxId, int& prize) { return NotSent(); }
void VK_LogicLayer::AddUnionStorePropNum(int propId, int64_t amount) {}
bool VK_LogicLayer::CheckUnionHaveTaskFinish() const { return false; }
void VK_LogicLayer::HandledSearchUnionInviteInfoReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandledGethUnionBaseInfoReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandledGethUnionTaskInfoReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandledGethUnionStoreInfoReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandledGethUnionBoxInfoReq(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandledGetUnionBlackOrApplyListReq(WebMsgReply& reply, WebMsgResult& result) {}
