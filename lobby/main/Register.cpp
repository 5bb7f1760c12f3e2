#include "framework/Windows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyLoading.h"

void RegisterLobbyMain() {
    Windows::Add("lobby_loading", [](const WindowRequest&) { return VK_QvLobbyLoading::create(); });
    Windows::Add("lobby", [](const WindowRequest&) { return VK_QvLobbyLayer::create(); });
}
