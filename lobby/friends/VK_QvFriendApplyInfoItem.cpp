#include "lobby/friends/VK_QvFriendApplyInfoItem.h"

#include "lobby/friends/FriendRules.h"
#include "lobby/friends/VK_QvFriendLayer.h"

void VK_QvFriendApplyInfoItem::BuildRightHalf() {
    AddBubble(374, m_FriendInfo.szApplyText.Text(), 290, kSystem);
    PutAt(this, CreateButton("XK_friend_btn_jj.png", "BtnRefuse", [this] { Answer(false); }), At(-130))
        ->setVisible(UserId() != kSampleFriendId);
    PutAt(this, CreateButton("XK_friend_btn_ty.png", "BtnAccept", [this] { Answer(true); }), At(-60));
}

void VK_QvFriendApplyInfoItem::Answer(bool accepts) {
    PlayClick();
    VK_QvFriendLayer* window = VK_QvFriendLayer::sharedFriendLayer();
    if (!window || (accepts && !MayAddFriend(window))) return;
    window->HandleGameFDRelation(accepts ? VK_LogicLayer::kFriendAccept : VK_LogicLayer::kFriendRefuse,
                                 UserId());
}
