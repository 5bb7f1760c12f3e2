#include "lobby/friends/VK_QvFriendGiftInfoItem.h"

#include "lobby/friends/FriendRules.h"
#include "lobby/friends/VK_QvFriendLayer.h"

void VK_QvFriendGiftInfoItem::BuildRightHalf() {
    constexpr int kHereIsAGift = 249;
    AddBubble(350, LobbyText(kHereIsAGift), 270, kRegular);
    ShowState();
}

Node* VK_QvFriendGiftInfoItem::CreateMark() {
    if (m_FriendInfo.iGetFlag == kGiftWaits) {
        return CreateButton("XK_friend_btn_GN.png", "BtnCollect",
                            Calls(this, &VK_QvFriendGiftInfoItem::onBtnGetGift),
                            {.icon = "XK_friend_btn_GN_lq.png"});
    }
    if (m_FriendInfo.iGiveFlag == 1) return CreateFrame("XK_friend_tj_yfs.png");
    if (m_FriendInfo.iGiveFlag == 0) {
        return CreateButton("XK_friend_btn_YL.png", "BtnGiveBack",
                            Calls(this, &VK_QvFriendGiftInfoItem::onBtnSendGift),
                            {.icon = "XK_friend_btn_YL_hl.png"});
    }
    return m_FriendInfo.iGetFlag == kGiftCollected ? CreateFrame("XK_friend_tj_ytj.png") : nullptr;
}

void VK_QvFriendGiftInfoItem::onBtnGetGift() {
    PlayClick();
    VK_QvFriendLayer* window = VK_QvFriendLayer::sharedFriendLayer();
    if (window && MayCollectGift(window))
        window->HandleGameFriendMutualMoney(VK_QvFriendLayer::kCollectGift, UserId());
}

void VK_QvFriendGiftInfoItem::onBtnSendGift() {
    GiveGift(m_FriendInfo);
    ShowState();
}
