// The menus that the chat opens on a player. They only report the choice, and go.
#pragma once

#include "lobby/chat/ui/ChatPopup.h"

// Three buttons, which hang down from its place.
class PlayerMenu : public ChatPopup {
public:
    enum Choice { kAddFriend, kMiddleChoice, kBlacklist };
    // Opens it in a view, at a point that a cell or row has told.
    void OpenIn(Node* view, Vec2 point, std::function<void(int choice)> chosen);

    void onEnter() override;

protected:
    enum Caption { kAddFriendCaption = 16, kPrivateChatCaption, kBlockCaption, kDeleteCaption };
    explicit PlayerMenu(int middleCaption) : m_iMiddleCaption(middleCaption) {}

private:
    const int m_iMiddleCaption;
};

// On the sender of a message: in the middle is the private chat.
class Lobby_ChooseUI : public PlayerMenu {
public:
    Lobby_ChooseUI() : PlayerMenu(kPrivateChatCaption) {}
};

// On a partner of the private chat: in the middle the talk is deleted.
class Lobby_PrivateChooseUI : public PlayerMenu {
public:
    Lobby_PrivateChooseUI() : PlayerMenu(kDeleteCaption) {}
};

// One button that takes a player off the blacklist, and reports 0. No code opens it at present.
class Lobby_RemoveBlackUserUI : public ChatPopup {
public:
    void onEnter() override;
};
