#include "framework/Windows.h"
#include "login/VK_QvLoginLogicLayer.h"
#include "login/VK_QvLoginSecondPwdLayer.h"
#include "login/VK_QvSafeCenterManageLayer.h"

namespace {

Node* CreateSafetyCentre(const WindowRequest& request) {
    auto* centre = VK_QvSafeCenterManageLayer::create();
    centre->initSafeCenterManageLayer(dynamic_cast<IGameBaseCallBack*>(request.host), request.kind);
    return centre;
}

}  // namespace

void RegisterLogin() {
    // The kind is an AutoLoginKind.
    Windows::Add("login",
                 [](const WindowRequest& request) { return make<VK_QvLoginLogicLayer>(request.kind); });
    // The kind is an EventType of the centre; the host hears of rewards if it is an IGameBaseCallBack.
    Windows::Add("safety_centre", CreateSafetyCentre);
    // SafetyHooks tells when the password was right.
    Windows::Add("second_password_check",
                 [](const WindowRequest&) { return VK_QvLoginSecondPwdLayer::create(); });
}
