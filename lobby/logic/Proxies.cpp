#include "lobby/logic/VK_LogicLayer.h"

bool VK_LogicLayer::GetProxyInfo(std::string& host, int& port) { return false; }
void VK_LogicLayer::SetProxyNotConnectIP(const std::string& host) {}
WebMsgResult VK_LogicLayer::SendGetProxyInfoFromServer(WebMsgWay way) { return NotSent(); }
void VK_LogicLayer::HandleGetProxyInfoFromServer(WebMsgReply& reply, WebMsgResult& result) {}
