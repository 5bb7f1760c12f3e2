// What has become of the player's friendships.
#pragma once

#include <array>

#include "lobby/friends/FriendListPage.h"

// Its other two tabs, for props sent and received, have nothing to list.
class VK_QvFriendSysLogPageLayer : public FriendListPage {
public:
    void onEnter() override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    void RefreshShowFriendList() override;
    void ShowFriendList() override;

private:
    enum Tab { kNone = -1, kSystemLog, kPropsSent, kPropsReceived };
    void AddTabs();
    void Select(int tab);
    void SendGetLogData();
    void ShowNotice(const std::string& text, const Color3B& color);

    std::array<ui::Button*, 3> m_pSubTabBtn{};
    int m_iCurTab = kNone;
    bool m_bLoading = false;  // the tabs wait for the reply
};
