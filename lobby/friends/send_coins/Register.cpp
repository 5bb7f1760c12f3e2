#include "framework/Windows.h"
#include "lobby/friends/send_coins/VK_QvInviteSendLayer.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyUnLockLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/hooks/SendCoinsHooks.h"

static void OfferSendWindow() {
    Windows::Add(windows::kSendCoins, [](const WindowRequest& request) -> Node* {
        if (VK_QvSendMoneyLayer::sharedSendMoneyLayer()) return nullptr;
        return make<VK_QvSendMoneyLayer>(HostOf(request));
    });
    SendCoinsHooks::goOn = [](int given) {
        VK_QvSendMoneyLayer* window = VK_QvSendMoneyLayer::sharedSendMoneyLayer();
        if (window) window->CallBackSafeLockCloseSecondPWLayer(given);
        return window != nullptr;
    };
    SendCoinsHooks::showGuide = [](int page) {
        VK_QvSendMoneyLayer* window = VK_QvSendMoneyLayer::sharedSendMoneyLayer();
        if (!window) return false;
        page == 0 ? window->removeFromParent() : window->ShowGuideCententbyIndex(page);
        return true;
    };
}

static void OfferInvitation() {
    Windows::Add(windows::kInviteToSend, [](const WindowRequest&) { return make<VK_QvInviteSendLayer>(); });
    SendCoinsHooks::invitationShows = [] { return VK_QvInviteSendLayer::IsShowBull; };
    SendCoinsHooks::showInvitation = [](int userId) {
        if (!VK_QvInviteSendLayer::shared() && RunningLobby()) RunningLobby()->CallBackInitInviteSendMoney();
        if (VK_QvInviteSendLayer* layer = VK_QvInviteSendLayer::shared()) layer->ShowInviteOf(userId);
    };
}

void RegisterLobbyFriendsSendCoins() {
    OfferSendWindow();
    OfferInvitation();
    Windows::Add("coin_sending_guide", [](const WindowRequest& request) {
        return make<VK_QvSendMoneyUnLockLayer>(HostOf(request));
    });
}
