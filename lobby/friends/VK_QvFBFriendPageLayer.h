// The player's friends of the social network who play too.
#pragma once

#include "lobby/friends/SearchableFriendPage.h"

// They come in batches: one whenever the page opens, and more at the player's wish. Who hasn't logged in with
// the network is invited to.
class VK_QvFBFriendPageLayer : public SearchableFriendPage {
public:
    // The host shares the game.
    explicit VK_QvFBFriendPageLayer(IGameBaseCallBack* host) : m_pCallBack(host) {}

    void onEnter() override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    void RefreshShowFriendList() override;
    void ShowFriendList() override;
    void RefreshFriendItem(const CLFBFriendInfo& info) { RefreshCell(info); }

private:
    static constexpr int kMoreTag = 101;

    Counts Count() const override { return CountsOf(Logic().m_vcFBFriendInfo); }
    void ShowSearchUserInfo(const std::string& text) override;

    void ShowNotice(const std::string& text, const Color3B& color = {193, 247, 255});
    void ShowLoginInvitation();
    // Appends those who have come since the list was made.
    void AddNewFBFriend();
    void AddMoreButton(const Size& size, const Size& slot, float delay);

    struct ShareWay;
    static const ShareWay kByNetwork, kByMessenger;
    ui::Button* CreateShareButton(const ShareWay& way, float captionSize, float captionScale);
    void AddShareButtons();

    WeakListener<IGameBaseCallBack> m_pCallBack;
    size_t m_iShowCount = 0;  // records that have a cell in the whole list
    WeakRef<Node> m_pShareNode;
};
