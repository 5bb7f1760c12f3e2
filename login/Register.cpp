#include "framework/Windows.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/VK_QvLobbyMenu.h"
#include "lobby/main/hooks/SendCoinsHooks.h"
#include "login/SafetyHooks.h"
#include "login/VK_QvLoginLogicLayer.h"
#include "login/VK_QvLoginSecondPwdLayer.h"
#include "login/VK_QvSafeCenterManageLayer.h"

namespace {

Node* CreateSafetyCentre(const WindowRequest& request) {
    auto* centre = VK_QvSafeCenterManageLayer::create();
    centre->initSafeCenterManageLayer(HostOf(request), request.kind);
    return centre;
}

void ConnectSafety() {
    SafetyHooks::runLobbyAction = [](int action, const std::string& value) {
        if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackLobbyEvent(action, value);
    };
    SafetyHooks::phoneChanged = [](IGameBaseCallBack* host) {
        VK_QvLobbyLayer* lobby = RunningLobby();
        if (lobby && host == lobby) lobby->CallBackMeunEvent(VK_QvLobbyMenu::kSettings);
    };
    SafetyHooks::secondPwdGiven = [] { SendCoinsHooks::goOn(1); };
}

}  // namespace

void RegisterLogin() {
    ConnectSafety();
    // The kind is an AutoLoginKind.
    Windows::Add("login",
                 [](const WindowRequest& request) { return make<VK_QvLoginLogicLayer>(request.kind); });
    // The kind is an EventType of the centre; the host hears of rewards if it is an IGameBaseCallBack.
    Windows::Add("safety_centre", CreateSafetyCentre);
    // SafetyHooks tells when the password was right.
    Windows::Add("second_password_check",
                 [](const WindowRequest&) { return VK_QvLoginSecondPwdLayer::create(); });
}
