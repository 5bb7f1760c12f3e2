#include "app/net/GameLogicLayer.h"
#include "lobby/main/VK_QvLobbyLayer.h"

int VK_QvLobbyLayer::CallBackIntoGame(const GameInfo& game, int serverId, bool replays, int) { return {}; }

void VK_QvLobbyLayer::IntoGame(int gameId, int serverId, int centerServerId, bool replays) {}

void VK_QvLobbyLayer::OnKaRoomAutoGame(Ref* sender) {}

void VK_QvLobbyLayer::TrackIntoGame(int gameId, int serverId, int centerServerId, int userId, bool replays) {}

void VK_QvLobbyLayer::IntoEnterLockServer() {}

void VK_QvLobbyLayer::ShowMoreGame(int kind, int gameId) {}

void VK_QvLobbyLayer::OnBtnQuickStart(Ref* sender) {}

void VK_QvLobbyLayer::CallBackEnterSlots(Ref* sender) {}

void VK_QvLobbyLayer::CallBackAutoGame(int) {}

HttpServerInfo VK_QvLobbyLayer::FindCanPlayServerInfo(int gameId, int64_t money) { return {}; }

std::string VK_QvLobbyLayer::GetGameQuickStartGameName(int gameId) { return {}; }

void VK_QvLobbyLayer::OnBtnAutoGetMoney(Ref* sender) {}
