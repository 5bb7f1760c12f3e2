#include "lobby/friends/VK_QvGameFriendPageLayer.h"

#include "common/BaseText.h"
#include "lobby/friends/VK_QvFriendInfoItem.h"
#include "lobby/friends/VK_QvFriendLayer.h"

void VK_QvGameFriendPageLayer::onEnter() {
    PZGameLayer::onEnter();
    AddRoot(kPageSize);
    const auto showApplications = [] {
        if (auto* window = VK_QvFriendLayer::sharedFriendLayer())
            window->ShowCurView(VK_QvFriendLayer::kApplications);
    };
    m_pBtnApply = CreateButton("XK_friend_btn_GN.png", "BtnApplications", WithClick(showApplications),
                               {.icon = "XK_friend_btn_GN_hysq.png"});
    PutAt(m_pRootNode.get(), m_pBtnApply, {796, 583});
    if (Logic().m_vcGameFriendInfo.empty()) ShowNotice(g_szBaseText[kLineWait], 26);
    ShowAfterRequest(Logic().SendGetFriendInfo(this));
}

void VK_QvGameFriendPageLayer::AskAgain() {
    if (!Logic().SendGetFriendInfo(this).Ok()) RefreshShowFriendList();
}

void VK_QvGameFriendPageLayer::ShowNotice(const std::string& text, float fontSize) {
    ShowPicture("XK_friend_pic_02.png", {442.5f, 375}, text, {fontSize, kPaleBlue}, -33.58f);
}

void VK_QvGameFriendPageLayer::CallBackHandleWebMsg(int, int, const std::string&) {
    RefreshShowFriendList();
    if (auto* window = VK_QvFriendLayer::sharedFriendLayer()) window->ShowNewFriends();
}

void VK_QvGameFriendPageLayer::RefreshShowFriendList() {
    constexpr int kNoFriends = 244;
    EndSearch();
    ShowFriendList();
    if (!Logic().m_vcGameFriendInfo.empty()) return RefreshOnlineNum();
    RemoveContent();
    ShowNotice(LobbyText(kNoFriends), 24);
    AddToPicture(CreateAddFriendButton("XK_btn_lv.png", "XK_btn_lv_tjhy.png"), {0, -111.24f});
}

void VK_QvGameFriendPageLayer::ShowFriendList() {
    constexpr char kHasSeenList[] = "key_Friend_sendprop_yd";
    std::vector<CLGameFriendInfo>& friends = Logic().m_vcGameFriendInfo;
    RemoveList();
    if (friends.empty()) return;
    RemovePicture();
    if (AddContent("XK_tc_bg.png")) {
        PutAt(m_pContentNode.get(),
              CreateAddFriendButton("XK_friend_btn_GN.png", "XK_friend_btn_GN_tjhy.png"), {662, 583});
    }
    std::ranges::stable_sort(friends, SortFriendInfo);
    NewList();
    AddCells<VK_QvFriendInfoItem>(friends);
    if (VK_LogicLayer::GetUserLocalDefaultInfoInt(kHasSeenList) == 0)
        VK_LogicLayer::SetUserLocalDefaultInfoInt(kHasSeenList, 1);
}

SearchableFriendPage::Counts VK_QvGameFriendPageLayer::Count() const {
    Counts counts = CountsOf(Logic().m_vcGameFriendInfo);
    counts.most = int{Logic().m_GameFriendSumInfo.iMaxFriendNum};
    return counts;
}

void VK_QvGameFriendPageLayer::ShowSearchUserInfo(const std::string& text) {
    AddCells<VK_QvFriendInfoItem>(SearchFriends(Logic().m_vcGameFriendInfo, text));
}

void VK_QvGameFriendPageLayer::RefreshFriendItem(const CLGameFriendInfo& info) {
    RefreshCell(info);
    RefreshOnlineNum();
}

void VK_QvGameFriendPageLayer::DeleteFriendItem(int userId) {
    if (FriendCell* cell = FindCell(userId))
        m_pListView->removeItem(m_pListView->getIndex(static_cast<ui::Widget*>(cell->getParent())));
    RefreshOnlineNum();
}

void VK_QvGameFriendPageLayer::ShowApplyDot(bool shown) { SetRedDot(m_pBtnApply, shown, {110, 40.07f}); }
