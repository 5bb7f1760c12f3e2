// The player's friends in the game.
#pragma once

#include "lobby/friends/SearchableFriendPage.h"

// It sorts the lobby's records, and leads to the applications and to the search for new friends.
class VK_QvGameFriendPageLayer : public SearchableFriendPage {
public:
    void onEnter() override;
    // For the list, unless that is fresh.
    void AskAgain();
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    void RefreshShowFriendList() override;
    void ShowFriendList() override;
    void RefreshFriendItem(const CLGameFriendInfo& info);
    void DeleteFriendItem(int userId);
    void ShowApplyDot(bool shown);

private:
    Counts Count() const override;
    void ShowSearchUserInfo(const std::string& text) override;
    void ShowNotice(const std::string& text, float fontSize);

    ui::Button* m_pBtnApply = nullptr;
};
