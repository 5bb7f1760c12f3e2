// A friend's card.
#pragma once

#include <functional>
#include <string>

#include "framework/PZGameLayer.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/records/Friends.h"
#include "lobby/main/CardPager.h"

// Shows who he is and the games that he plays, and asks before he is blocked or deleted. Doing so is left to
// whoever has opened it: the friends' window, or the chat.
class VK_QvFriendUserDetails : public PZGameLayer, public IWebMsgInterface {
public:
    enum Mode { kOfFriendsWindow, kOfChat };
    enum Choice { kDelete = 1, kBlock, kChat, kShowBlacklist };

    // Before it comes on stage.
    void initFriendUserDetails(const CLGameFriendInfo& info, Mode mode);
    // The chat hears a Choice.
    void SetCallBackInfo(std::function<void(int choice)> chosen) { m_CallBack = std::move(chosen); }

    void onEnter() override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

private:
    // Empty for games without one.
    static std::string getGamePicName(int gameId);
    static std::string GetGameNameStr(int gameId);

    void AddAvatar();
    void AddFacts();
    void AddButtons();
    // Once, when his statistics are there.
    void addUserGameinfo();
    void AddArrows();
    void EnableArrows(int page);

    void onBtnAddBlack();
    void onBtnDeleteFriend();
    void onBtnChat();
    void OfferBlacklist();
    Job Choosing(Choice choice);
    void Choose(Choice choice);

    CLGameFriendInfo m_FriendInfo;
    Mode m_iMode = kOfFriendsWindow;
    std::function<void(int)> m_CallBack;
    Node* m_pKuangNode = nullptr;  // holds all that is on the frame
    CardPager* m_pPager = nullptr;
    int m_iPageNum = 1;
    ui::Button *m_pBtnUp = nullptr, *m_pBtnDown = nullptr;
};
