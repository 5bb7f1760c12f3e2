// Those who want to be the player's friends, on a panel over the friends' window.
#pragma once

#include "lobby/friends/FriendListPage.h"

class VK_QvFriendApplyPageLayer : public FriendListPage {
public:
    void onEnter() override;
    void CallBackHandleWebMsg(int, int, const std::string&) override { RefreshShowFriendList(); }
    void RefreshShowFriendList() override;
    void ShowFriendList() override;

private:
    void onBtnClose();
};
