#include "lobby/main/VK_QvLobbyLayer.h"

void LobbyHost::CallbackWebReturnParam(const std::string& command) {}

void VK_QvLobbyLayer::onWebReturn(Ref* text) {}

bool VK_QvLobbyLayer::RunWebCommand(const std::string& name, const std::string& argument) { return {}; }
