// Talks with friends. The chat's window keeps it up to date, but has no tab that shows it.
#pragma once

#include "lobby/chat/ui/PartnerView.h"

// Those who are online come first. A selected friend's card lets the player delete or block him.
class Lobby_FriendChatUI : public PartnerView {
public:
    Lobby_FriendChatUI();

    void RefreshFriendOnline(int userId, int state);

    void onEnter() override;

private:
    CM_PrivateUserInfo RowInfo(const CM_ChatUserInfo& partner) const override;
    void CallBackShowChooseLayer(const CM_PrivateUserInfo& partner, const Vec2& point) override;
    void CallBackChooseType(const ChatPerson& partner, int choice);
};
