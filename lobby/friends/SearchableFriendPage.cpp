#include "lobby/friends/SearchableFriendPage.h"

bool SearchableFriendPage::AddContent(const std::string& listFrame) {
    constexpr int kTitle = 353, kHint = 263, kMostCharacters = 32;
    if (m_pContentNode) return false;
    Node* content = AddGroup(m_pRootNode.get());
    m_pContentNode = content;
    m_pCountNode = AddGroup(content, {36.85f, 42.91f});
    RefreshOnlineNum();
    AddText(content, LobbyText(kTitle), {28, {183, 239, 255}}, {97, 583});
    m_pSearchEdit = AddSearchBar(content, 344, 200, {174.13f, 580.97f}, kHint, kMostCharacters,
                                 Calls(this, &SearchableFriendPage::onBtnSearchUser));
    AddListFrame(listFrame);
    return true;
}

void SearchableFriendPage::RemoveContent() {
    Discard(m_pContentNode);
    Discard(m_pListBg);
}

void SearchableFriendPage::RefreshOnlineNum() {
    constexpr int kFriends = 262, kOnline = 354;
    if (!m_pContentNode) return;
    Node* line = m_pCountNode.get();
    line->removeAllChildren();
    const Counts counts = Count();
    std::string text = FormatText("%s: %d", LobbyText(kFriends), counts.all);
    if (counts.most) text += FormatText("/%d", *counts.most);
    const Label* all = AddText(line, text, {24, {139, 161, 233}, kRegular, kLeft}, {});
    AddText(line, FormatText("(%s %d)", LobbyText(kOnline), counts.online),
            {24, {112, 192, 138}, kRegular, kLeft}, {all->getContentSize().width, 0});
}

void SearchableFriendPage::onBtnSearchUser() {
    PlayClick();
    if (Count().all == 0) return;
    const std::string text = m_pSearchEdit->getText();
    if (text.empty()) return RefreshShowFriendList();
    EndSearch();
    m_pBtnReturn = PutAt(
        m_pRootNode.get(),
        CreateButton("XK_friend_btn_GN.png", "BtnReturn", Calls(this, &SearchableFriendPage::onBtnReturn),
                     {.icon = "XK_friend_btn_GN_fh.png"}),
        {798.51f, 42.82f});
    NewList();
    ShowSearchUserInfo(text);
}

void SearchableFriendPage::onBtnReturn() {
    PlayClick();
    m_pSearchEdit->setText({});
    RefreshShowFriendList();
}
