#include <algorithm>

#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::SendGetFriendInfo(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetFBFriendInfo(int lastId, WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetGameFDApplyUserInfo(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetGameFDApplyLog(WebMsgWay way) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGetHaveFriendSendNum(WebMsgWay way) { return NotSent(); }
void VK_LogicLayer::SendApplyGameFriend(int userId, const std::string& text) {}
WebMsgResult VK_LogicLayer::SendSetGameFriendRelationReq(int relation, int userId) { return NotSent(); }
WebMsgResult VK_LogicLayer::SendGameFriendMutualMoney(int kind, int userId, int& coins) { return NotSent(); }

WebMsgResult VK_LogicLayer::SendFriendExchangeMoney(int kind, int value, int& first, int& second) {
    return NotSent();
}

void VK_LogicLayer::AddGameFriend(const CLGameFriendInfo& info) {}

int VK_LogicLayer::FindGameFriend(int userId) const {
    const auto found = std::ranges::find(m_vcGameFriendInfo, userId, &CLGameFriendInfo::iUserID);
    return found == m_vcGameFriendInfo.end() ? -1 : static_cast<int>(found - m_vcGameFriendInfo.begin());
}

bool VK_LogicLayer::FindSendAddGameFriendUserID(int userId) const { return false; }
void VK_LogicLayer::AddSendGameFriendUserID(int userId, bool apply) {}
void VK_LogicLayer::AddTJFriendInfo(const CLTJFriendInfo& info) {}
void VK_LogicLayer::ReadTJFriendInfo(int userId) {}
void VK_LogicLayer::WriteTJFriendInfo(int userId) {}
void VK_LogicLayer::HandleGetFriendInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetFBFriendInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetGameFDApplyUserInfo(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetGameFDApplyLog(WebMsgReply& reply, WebMsgResult& result) {}
void VK_LogicLayer::HandleGetHaveFriendSendNum(WebMsgReply& reply, WebMsgResult& result) {}
