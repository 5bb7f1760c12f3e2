// The private chat: talks with anybody.
#pragma once

#include "lobby/chat/ui/PartnerView.h"

// From a partner's menu the player sees his card, deletes the talk, or blocks him.
class Lobby_PrivateChatUI : public PartnerView {
public:
    Lobby_PrivateChatUI();

    // Whenever its tab is chosen: it catches up with what has come meanwhile.
    void ShowPrivateChatUI();
    void OnReceiveNewMessage(const CM_ChatMsgInfo& message);
    // With that partner, if there is one.
    void DeleteTalk(int userId);
    // Also remembers him for the next run.
    void AddUserMassToPrivate(const CM_ChatMsgInfo& sender) override;

    void onEnter() override;

private:
    void SortPartners();
    Lobby_ChatUserInfoItem* RowToShow() const;
    void CallBackShowChooseLayer(const CM_PrivateUserInfo& partner, const Vec2& point) override;
    void CallBackChooseType(const ChatPerson& partner, int choice);
};
