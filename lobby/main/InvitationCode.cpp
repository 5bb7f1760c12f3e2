#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::AutoBindInvite(const std::string& code) {}

bool VK_QvLobbyLayer::BindStoredCode() { return {}; }
