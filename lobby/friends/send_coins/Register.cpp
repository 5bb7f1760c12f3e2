#include "framework/Windows.h"
#include "lobby/friends/send_coins/VK_QvInviteSendLayer.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyUnLockLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/Neighbours.h"
#include "lobby/main/RunningLobby.h"

static void OfferSendWindow(Neighbours& lobby) {
    Windows::Add(windows::kSendCoins, [](const WindowRequest& request) -> Node* {
        if (VK_QvSendMoneyLayer::sharedSendMoneyLayer()) return nullptr;
        return make<VK_QvSendMoneyLayer>(dynamic_cast<IGameBaseCallBack*>(request.host));
    });
    lobby.goOnSendingCoins = [](int given) {
        VK_QvSendMoneyLayer* window = VK_QvSendMoneyLayer::sharedSendMoneyLayer();
        if (window) window->CallBackSafeLockCloseSecondPWLayer(given);
        return window != nullptr;
    };
    lobby.showSendCoinsGuide = [](int page) {
        VK_QvSendMoneyLayer* window = VK_QvSendMoneyLayer::sharedSendMoneyLayer();
        if (!window) return false;
        page == 0 ? window->removeFromParent() : window->ShowGuideCententbyIndex(page);
        return true;
    };
}

static void OfferInvitation(Neighbours& lobby) {
    Windows::Add(windows::kInviteToSend, [](const WindowRequest&) { return make<VK_QvInviteSendLayer>(); });
    lobby.invitationShows = [] { return VK_QvInviteSendLayer::IsShowBull; };
    lobby.showInvitation = [](int userId) {
        if (!VK_QvInviteSendLayer::shared() && RunningLobby()) RunningLobby()->CallBackInitInviteSendMoney();
        if (VK_QvInviteSendLayer* layer = VK_QvInviteSendLayer::shared()) layer->ShowInviteOf(userId);
    };
}

void RegisterLobbyFriendsSendCoins() {
    OfferSendWindow(Neighbours::Get());
    OfferInvitation(Neighbours::Get());
    Windows::Add("coin_sending_guide", [](const WindowRequest& request) {
        return make<VK_QvSendMoneyUnLockLayer>(dynamic_cast<IGameBaseCallBack*>(request.host));
    });
}
