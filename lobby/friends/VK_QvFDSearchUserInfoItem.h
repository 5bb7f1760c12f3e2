// A player who was found or is recommended, and can be asked to be a friend.
#pragma once

#include "lobby/friends/FriendCell.h"

class VK_QvFDSearchUserInfoItem : public FriendCellOf<CLFBFriendInfo> {
public:
    VK_QvFDSearchUserInfoItem() : FriendCellOf(Look{}) {}

    // A GameFriendState.
    void setState(int state) {
        m_FriendInfo.iGameFriendState = state;
        ShowState();
    }

private:
    void ShowState() override { ShowRelation(m_FriendInfo); }
};
