#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/news/wheel/VK_QvLobbyWheelSignInLayer.h"

void RegisterLobbyNewsWheel() {
    Windows::Add(windows::kSignInWheel, [](const WindowRequest& request) {
        return make<VK_QvLobbyWheelSignInLayer>(HostOf(request));
    });
}
