// The search for new friends, on a panel over the friends' window.
#pragma once

#include <vector>

#include "lobby/friends/FriendListPage.h"

// Recommends players met at tables, and finds any player by his id.
class VK_QvFDSearchUserPageLayer : public FriendListPage {
public:
    // An id from 1 on is looked up at once.
    explicit VK_QvFDSearchUserPageLayer(int userId) : m_iSearchUserID(userId) {}

    void onEnter() override;
    void RefreshFriendItem(int userId, int state);

private:
    void CollectRecommended();
    void AddParts();
    void ShowTJFriendUserInfo();
    void ShowSearchUserInfo();
    // Two in a row, in place of those before.
    void ShowPlayers(std::span<const CLFBFriendInfo> players);

    void onBtnSearchUser();
    void onBtnRefreshTJFriend();
    void onBtnReturn();

    const int m_iSearchUserID;
    SearchUserInfoRes m_SearchUserInfo;
    std::vector<CLFBFriendInfo> m_vcTJFriend;  // the latest first
    size_t m_iTJPage = 0;
    ui::EditBox* m_pEditBox = nullptr;
    Label* m_pTitleLabel = nullptr;
};
