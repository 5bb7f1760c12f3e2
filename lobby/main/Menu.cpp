#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::CallBackMeunEvent(int action) {}

void VK_QvLobbyLayer::OnBtnServer(Ref* sender) {}
