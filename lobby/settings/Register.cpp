/*
 * Ties the settings to the rest of the lobby: two hooks answer questions about them without
 * opening a window, and each window name gets a function that makes its layer on request.
 */
#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/hooks/SettingsHooks.h"
#include "lobby/settings/VK_QvPipSetLayer.h"
#include "lobby/settings/VK_QvRedeemCodeLayer.h"
#include "lobby/settings/VK_QvServiceLayer.h"
#include "lobby/settings/VK_QvSetLayer.h"
#include "lobby/settings/VK_SelectGameLayer.h"

void RegisterLobbySettings() {
    SettingsHooks::needsDot = VK_QvSetLayer::CanShowSetRedPoint;
    SettingsHooks::hasGamesToChoose = VK_SelectGameLayer::IfShowSelectGameLayer;
    Windows::Add(windows::kSettings, [](const WindowRequest&) { return make<VK_QvSetLayer>(); });
    Windows::Add(windows::kSmallPicture,
                 [](const WindowRequest&) { return make<VK_QvPipSetLayer>(nullptr); });
    Windows::Add(windows::kService, [](const WindowRequest&) { return make<VK_QvServiceLayer>(); });
    Windows::Add(windows::kRedeemCode,
                 [](const WindowRequest& request) { return make<VK_QvRedeemCodeLayer>(HostOf(request)); });
    Windows::Add(windows::kChooseGame, [](const WindowRequest&) {
        VK_SelectGameLayer* window = VK_SelectGameLayer::sharedSelectGameLayer();
        // The chooser is one shared layer, and a node can have only one parent, so a request while
        // it has one gets null.
        return window->getParent() ? nullptr : window;
    });
}
