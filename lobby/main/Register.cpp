#include "lobby/main/VK_QvLobbyLayer.h"
#include "login/SafetyHooks.h"

namespace {

void ServeSafetyWindows() {
    SafetyHooks::Get().runLobbyAction = [](int action, const std::string& value) {
        VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer();
        if (lobby && lobby->isRunning()) lobby->CallBackLobbyEvent(action, value);
    };
    SafetyHooks::Get().phoneChanged = [](IGameBaseCallBack* host) {
        constexpr int kSettings = 2;
        VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer();
        if (lobby && lobby == host) lobby->CallBackMeunEvent(kSettings);
    };
}

}  // namespace

void RegisterLobbyMain() { ServeSafetyWindows(); }
