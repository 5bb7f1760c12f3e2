#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::CallBackLobbyEvent(int id, const std::string& text1, const std::string& text2,
                                         int param) {}

int VK_QvLobbyLayer::CallBackFirebaseLobbyEvent(int action, int param, int) { return {}; }

void VK_QvLobbyLayer::ExecuteEvent(const std::string& name, void* data) {}

void VK_QvLobbyLayer::ShowImgBull() {}

void VK_QvLobbyLayer::ShowLoginAward(int kind) {}

void VK_QvLobbyLayer::ShowVipMakeConnect() {}

void VK_QvLobbyLayer::ShowHaoPingTips() {}

void VK_QvLobbyLayer::ShowSelectGame() {}

void VK_QvLobbyLayer::ShowActTipsLayer(int type) {}

void VK_QvLobbyLayer::OnCelAutoEnterRoomByRoomCode(Ref* sender) {}

void VK_QvLobbyLayer::AddLobbyStaticValue(const std::string& key, const Value& value) {}

Value VK_QvLobbyLayer::GetLobbyStaticValue(const std::string& key, bool take) { return {}; }

void VK_QvLobbyLayer::DelLobbyStaticValue(const std::string& key) {}

void VK_QvLobbyLayer::ClearLobbyStaticValue() {}
