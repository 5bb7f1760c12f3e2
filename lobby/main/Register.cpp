#include "app/hooks/LobbyHooks.h"
#include "framework/Windows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyLoading.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"

namespace {

// The player's own profile; kind: its page.
Node* OpenProfile(const WindowRequest& request) {
    auto* profile = VK_QvLobbyMyDetails::create(HostOf(request));
    profile->OnShowType(request.kind);
    return profile;
}

}  // namespace

void RegisterLobbyMain() {
    LobbyHooks::loggedOut = [] { VK_QvLobbyLayer::ResetLobbyEventAuto(0); };
    Windows::Add("lobby_loading", [](const WindowRequest&) { return VK_QvLobbyLoading::create(); });
    Windows::Add("lobby", [](const WindowRequest&) { return VK_QvLobbyLayer::create(); });
    Windows::Add("my_details", OpenProfile);
}
