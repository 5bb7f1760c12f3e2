// The friends who have sent the player a gift today.
#pragma once

#include "lobby/friends/FriendListPage.h"

// It asks no server: the gifts are in the records of the friends.
class VK_QvFriendGiftPageLayer : public FriendListPage {
public:
    void onEnter() override;
    void RefreshShowFriendList() override;
    void RefreshFriendItem(const CLGameFriendInfo& info) { RefreshCell(info); }

private:
    void ShowNoGifts();
};
