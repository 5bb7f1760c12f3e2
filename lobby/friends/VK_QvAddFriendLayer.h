// Asks a player to be a friend, with a few words.
#pragma once

#include <functional>

#include "framework/PZGameLayer.h"
#include "lobby/logic/records/Friends.h"

// Its middle is at (0, 0). The limit of friends is its opener's business, and no answer is waited for.
class VK_QvAddFriendLayer : public PZGameLayer {
public:
    // In any other mode it darkens nothing, and the friends' window doesn't hear of it.
    static constexpr int kOfFriendsWindow = 0;

    VK_QvAddFriendLayer() { SetNeedDiableOtherTouch(true); }
    void initInfo(const CLFBFriendInfo& info, int mode);
    // Hears whom the player has asked.
    void SetCallBackInfo1(std::function<void(int userId)> sent) { m_CallBackInfo1 = std::move(sent); }

    void onEnter() override;

private:
    void AddPlayer(Node* panel) const;
    void AddMessage(Node* panel);
    void onBtnOK();
    void OnBtnClose() { removeFromParent(); }

    CLFBFriendInfo m_FriendInfo;
    int m_iMode = kOfFriendsWindow;
    std::function<void(int)> m_CallBackInfo1;
    ui::TextField* m_pTextField = nullptr;
};
