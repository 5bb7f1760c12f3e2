#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::OnRefreshActivityIcon() {}

void VK_QvLobbyLayer::CheckCanShowActivity() {}

Vec2 VK_QvLobbyLayer::GetActivityPos(int index) { return {}; }

void VK_QvLobbyLayer::SetBtnEventXHD(bool on) {}

void VK_QvLobbyLayer::SetBtnMailXHD(bool on) {}

void VK_QvLobbyLayer::SetBtnMailImportant(bool on) {}

void VK_QvLobbyLayer::CheckBtnUnionXHD() {}

void VK_QvLobbyLayer::CheckBtnPackageXHD() {}

void VK_QvLobbyLayer::CheckInviteXHD(bool force) {}

void VK_QvLobbyLayer::CallBackRemoveRedPoint(int kind) {}

void VK_QvLobbyLayer::CheckSetBtnRedPoint() {}

void VK_QvLobbyLayer::CheckBtnSignXHD() {}

void VK_QvLobbyLayer::CheckTaskWheelBtnXHD() {}

void VK_QvLobbyLayer::RefreshDigDigLabel() {}

void VK_QvLobbyLayer::ChangeDigDigNum(Ref* sender) {}

void VK_QvLobbyLayer::RefreshCoinRankBtn(int kind) {}

void VK_QvLobbyLayer::RefreshIsLandPearNumLabel() {}

void VK_QvLobbyLayer::NextFrameBtnTaskWheel(Ref* sender) {}

void VK_QvLobbyLayer::AddGWApkBuff() {}

void VK_QvLobbyLayer::GetGrowthFundsStatus(int& kind, bool& shows) {}
