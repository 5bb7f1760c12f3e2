// The last row of the friends of the social network, while there are more: a button that fetches them.
#pragma once

#include "lobby/friends/SocialParts.h"
#include "lobby/friends/VK_QvFriendLayer.h"

class VK_QvFriendRefreshItem : public DelayedRow {
public:
    void InitInfo(const Size& size, float delay) {
        setContentSize(size);
        setTouchEnabled(true);
        SetDelay(delay);
    }

private:
    void Build() override {
        PutAt(this, CreateButton("VZ_hy_btn_hyz.png", "BtnMoreFriends", onBtnRefresh), MiddleOf(*this));
    }
    static void onBtnRefresh() {
        PlayClick();
        if (auto* window = VK_QvFriendLayer::sharedFriendLayer()) window->RefreshFBFriend();
    }
};
