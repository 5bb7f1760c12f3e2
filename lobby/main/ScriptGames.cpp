#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::ShareFromLuaGame(const std::string& url, int type, int way) {}

void VK_QvLobbyLayer::LookAdFromLuaGame(Node* over) {}

void VK_QvLobbyLayer::RegisterLuaHandler(int kind, int handler) {}

void VK_QvLobbyLayer::UnregisterLuaHandler(int kind) {}

int VK_QvLobbyLayer::GetScriptHandler(int kind) const { return {}; }

void VK_QvLobbyLayer::SmallLuaGameLookAdSuccess(int kind) {}
