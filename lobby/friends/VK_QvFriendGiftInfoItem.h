// A friend who has sent a gift today. The player collects it, and then may send one back.
#pragma once

#include "lobby/friends/FriendCell.h"

class VK_QvFriendGiftInfoItem : public FriendCellOf<CLGameFriendInfo> {
public:
    VK_QvFriendGiftInfoItem() : FriendCellOf({.nameWidth = 120, .propMargin = 24, .coinSize = 0}) {}

private:
    void BuildRightHalf() override;
    void ShowState() override { ShowMark(-90, CreateMark()); }
    Node* CreateMark();
    void onBtnGetGift();
    void onBtnSendGift();
};
