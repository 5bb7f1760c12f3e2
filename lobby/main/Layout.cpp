#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::addLobbyElement() {}

void VK_QvLobbyLayer::RefreshItemsVisible() {}

void VK_QvLobbyLayer::OnBtnViewLeft(Ref* sender) {}
