#include "app/ShellHooks.h"
#include "common/LobbyFacts.h"
#include "framework/Windows.h"
#include "lobby/logic/LogicHooks.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/Neighbours.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyLoading.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"

namespace {

// The player's own profile; kind: its page.
Node* OpenProfile(const WindowRequest& request) {
    auto* profile = VK_QvLobbyMyDetails::create(dynamic_cast<IGameBaseCallBack*>(request.host));
    profile->OnShowType(request.kind);
    return profile;
}

// Lower rooms and neighbours that don't know the lobby.
void ConnectLobby() {
    LobbyFacts::Get().activityRuns = [] { return Neighbours::Get().popActRuns(); };
    LogicHooks::Get().resourcesUpdated = VK_LogicLayer::GetItemInfoConfig;
    ShellHooks::Get().loggedOut = [] { VK_QvLobbyLayer::ResetLobbyEventAuto(0); };
}

}  // namespace

void RegisterLobbyMain() {
    ConnectLobby();
    Windows::Add("lobby_loading", [](const WindowRequest&) { return VK_QvLobbyLoading::create(); });
    Windows::Add("lobby", [](const WindowRequest&) { return VK_QvLobbyLayer::create(); });
    Windows::Add("my_details", OpenProfile);
}
