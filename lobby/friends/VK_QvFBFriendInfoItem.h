// A friend of the social network, who can be asked to be a friend in the game too.
#pragma once

#include "lobby/friends/FriendCell.h"

class VK_QvFBFriendInfoItem : public FriendCellOf<CLFBFriendInfo> {
public:
    VK_QvFBFriendInfoItem() : FriendCellOf({.iconX = 120, .nameWidth = 120, .coinSize = 22}) {}

private:
    void ShowState() override {
        ShowRelation(m_FriendInfo);
        ShowWhereabouts(453, m_FriendInfo.iOnlineState, m_FriendInfo.iLastOnlineTime);
    }
};
