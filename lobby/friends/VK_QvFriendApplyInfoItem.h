// Somebody who wants to be a friend, with what he writes, and buttons for yes and no.
#pragma once

#include "lobby/friends/FriendCell.h"

class VK_QvFriendApplyInfoItem : public FriendCellOf<GameFDApplyUserInfo> {
public:
    VK_QvFriendApplyInfoItem() : FriendCellOf({.avatarX = 62}) {}

private:
    void BuildRightHalf() override;
    void Answer(bool accepts);
};
