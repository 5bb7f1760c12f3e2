#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::ShowBannerReplayLayer(const std::string& replay) {}

void VK_QvLobbyLayer::OnBtnRankingReplay(int, int gameId) {}
