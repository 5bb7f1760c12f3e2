#include "lobby/main/VK_QvLobbyLayer.h"

void LobbyHost::CallBackShare(int kind, const std::string& text) {}

void LobbyHost::SendShareLogReq(int platformType, int result, const std::string& text) {}

void LobbyHost::GetShareAward() {}

void VK_QvLobbyLayer::OnBtnShare(Ref* sender) {}

void VK_QvLobbyLayer::OnCallGetShareAward(Ref* sender) {}

void VK_QvLobbyLayer::CallBackShareSituation(int, const std::string& text) {}

void VK_QvLobbyLayer::OnInviteFriendRoom(const std::string& code) {}

void VK_QvLobbyLayer::ShareHasEnded(int kind, bool done) {}
