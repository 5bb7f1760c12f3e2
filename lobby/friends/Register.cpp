#include "framework/Windows.h"
#include "lobby/friends/SocialParts.h"
#include "lobby/friends/VK_QvFriendLayer.h"
#include "lobby/friends/VK_QvFriendUserDetails.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/hooks/FriendsHooks.h"

void RegisterLobbyFriends() {
    Windows::Add(windows::kFriends, [](const WindowRequest& request) -> Node* {
        if (VK_QvFriendLayer::sharedFriendLayer()) return nullptr;
        return make<VK_QvFriendLayer>(HostOf(request), 0);
    });

    FriendsHooks::refreshCoins = [] {
        if (auto* window = VK_QvFriendLayer::sharedFriendLayer()) window->RefreshMoney();
    };
    FriendsHooks::friendCard = [](const CLGameFriendInfo& info, std::function<void(int)> chosen) {
        auto* card = make<VK_QvFriendUserDetails>();
        card->initFriendUserDetails(info, VK_QvFriendUserDetails::kOfChat);
        card->SetCallBackInfo(std::move(chosen));
        card->setLocalZOrder(social::kWindowOrder);
        return card;
    };
}
