#include "lobby/friends/VK_QvFriendGiftPageLayer.h"

#include "lobby/friends/FriendRules.h"
#include "lobby/friends/VK_QvFriendGiftInfoItem.h"
#include "lobby/friends/VK_QvFriendLayer.h"

void VK_QvFriendGiftPageLayer::onEnter() {
    constexpr int kTitle = 358;
    PZGameLayer::onEnter();
    AddRoot({830, 540});
    AddTitle(kTitle, 28, {445, 580});
    RefreshShowFriendList();
}

void VK_QvFriendGiftPageLayer::RefreshShowFriendList() {
    std::vector<CLGameFriendInfo> givers = Logic().m_vcGameFriendInfo;
    std::erase_if(givers, [](const CLGameFriendInfo& info) { return info.iGetFlag <= 0; });
    if (givers.empty()) return ShowNoGifts();
    std::ranges::stable_sort(givers, SortFriendInfo2);
    RemovePicture();
    AddListFrame();
    NewList();
    AddCells<VK_QvFriendGiftInfoItem>(givers);
}

void VK_QvFriendGiftPageLayer::ShowNoGifts() {
    constexpr int kNoGifts = 250;
    RemoveList();
    ShowPicture("XK_friend_pic_04.png", MiddleOf(*m_pRootNode.get()) + Vec2(0, 110), LobbyText(kNoGifts),
                {24, kPaleBlue}, -40);
    const auto showFriends = [] {
        if (auto* window = VK_QvFriendLayer::sharedFriendLayer())
            window->ShowCurView(VK_QvFriendLayer::kGameFriends);
    };
    AddToPicture(
        CreateButton("XK_btn_lv.png", "BtnToFriends", WithClick(showFriends), {.icon = "XK_btn_lv_hyp.png"}),
        {0, -130});
}
