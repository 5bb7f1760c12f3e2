#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::IntoSlotGame(int gameId) {}

void VK_QvLobbyLayer::IntoBRGame(int gameId) {}

void VK_QvLobbyLayer::IntoCGame(int gameId, bool replays) {}

void VK_QvLobbyLayer::IntoLuaBuyuGame(Ref* sender) {}

void VK_QvLobbyLayer::CancelLuaBuyuGame(Ref* sender) {}

void VK_QvLobbyLayer::IntoDownGameRes(Ref* sender) {}

void VK_QvLobbyLayer::CancelDownGameRes(Ref* sender) {}

int VK_QvLobbyLayer::CallBackIntoAct(const ActInfo& activity) { return {}; }

void VK_QvLobbyLayer::IntoDownActRes(Ref* sender) {}

void VK_QvLobbyLayer::IntoLuaGame(Ref* sender) {}

void VK_QvLobbyLayer::OnBtnLuaSmallGame(Ref* sender) {}

void VK_QvLobbyLayer::QuitSmallGame(int) {}

void VK_QvLobbyLayer::CallBackQuitSlotsGame() {}
