#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::OnTimer(int id) {}

int VK_QvLobbyLayer::JudgeAutoLobbyEventAllNext() { return {}; }

int VK_QvLobbyLayer::JudgeAutoLobbyEventById(int id) { return {}; }

void VK_QvLobbyLayer::ResetLobbyEventAuto(int mode) {}

void VK_QvLobbyLayer::ResetEventManager() {}

int VK_QvLobbyLayer::FindIsCanPopEvent(const std::vector<int>& ids, int tips) { return {}; }

int VK_QvLobbyLayer::JudgeAutoLobbyTipsById(int id) { return {}; }

void VK_QvLobbyLayer::CallBackShowLobbyTips(int id) {}

void VK_QvLobbyLayer::onShowActTips() {}

void VK_QvLobbyLayer::OnAutoFirstLoginInvite() {}

void VK_QvLobbyLayer::OnAutoFirstLoginInToSmallGame() {}

void VK_QvLobbyLayer::OnShowDeleteAccount() {}

void VK_QvLobbyLayer::OnBtnCannelDeleteAccount(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnNoCannelDeleteAccount(Ref* sender) {}

bool VK_QvLobbyLayer::CheckIfShowVipLayer(bool show) { return {}; }

bool VK_QvLobbyLayer::CheckCanShowHaoping(bool checkLastGame) { return {}; }

void VK_QvLobbyLayer::NextGetAwardSys(Ref* sender) {}

void VK_QvLobbyLayer::NextGetAwardMessage(Ref* sender) {}
