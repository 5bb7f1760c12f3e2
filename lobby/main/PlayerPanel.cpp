#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::ShowUserInfo() {}

void VK_QvLobbyLayer::CallBackRefreshMoney(int64_t gain) {}

void VK_QvLobbyLayer::ShowTopInfoChange() {}

void VK_QvLobbyLayer::SetQuickStartBtnImg() {}

void VK_QvLobbyLayer::CallBackMoneyUpdate(Ref* sender) {}

void VK_QvLobbyLayer::ShowCoins(float maxWidth) {}

void VK_QvLobbyLayer::ShowTickets() {}
