#include "lobby/friends/VK_QvFriendApplyPageLayer.h"

#include "common/BaseText.h"
#include "lobby/friends/VK_QvFriendApplyInfoItem.h"
#include "lobby/friends/VK_QvFriendLayer.h"

void VK_QvFriendApplyPageLayer::onEnter() {
    constexpr int kTitle = 357;
    PZGameLayer::onEnter();
    AddPanel(Calls(this, &VK_QvFriendApplyPageLayer::onBtnClose));
    AddTitle(kTitle, 30, {478, 528.39f});
    AddListFrame("XK_tc_bg.png", {914, 410}, {478, 300});
    ShowPicture("XK_friend_pic_02.png", {457, 289}, g_szBaseText[kLineWait], {24, kPaleBlue}, -40);
    ShowAfterRequest(Logic().SendGetGameFDApplyUserInfo(this));
}

void VK_QvFriendApplyPageLayer::RefreshShowFriendList() {
    constexpr int kNobodyAsks = 248;
    ShowFriendList();
    if (!Logic().m_vcGameFDApplyUserInfo.empty()) return;
    ShowPicture("XK_friend_pic_02.png", MiddleOf(*m_pRootNode.get()) + Vec2(0, 50), LobbyText(kNobodyAsks),
                {24, kPaleBlue}, -30);
    AddToPicture(CreateAddFriendButton("XK_btn_lv.png", "XK_btn_lv_tjhy.png"), {0, -152});
}

void VK_QvFriendApplyPageLayer::ShowFriendList() {
    RemoveList();
    if (Logic().m_vcGameFDApplyUserInfo.empty()) return;
    RemovePicture();
    NewList({894, 392}, {31.65f, 103.35f});
    AddCells<VK_QvFriendApplyInfoItem>(Logic().m_vcGameFDApplyUserInfo, {892, 90}, {892, 94});
}

void VK_QvFriendApplyPageLayer::onBtnClose() {
    PlayClick();
    Logic().m_GameFriendSumInfo.iFDApplyNum = 0;
    if (auto* window = VK_QvFriendLayer::sharedFriendLayer())
        window->ShowCurView(VK_QvFriendLayer::kGameFriends);
}
