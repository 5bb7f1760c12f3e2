// A friend in the game, with buttons for a gift, for coins and for the chat. His avatar opens his card.
#pragma once

#include "lobby/friends/FriendCell.h"

class VK_QvFriendInfoItem : public FriendCellOf<CLGameFriendInfo> {
public:
    VK_QvFriendInfoItem()
        : FriendCellOf({.iconX = 120, .nameWidth = 120, .propMargin = 24, .coinSize = 22}) {}

private:
    void BuildRightHalf() override;
    void ShowState() override;

    void onBtnSendGift() { GiveGift(m_FriendInfo); }
    void onBtnSendMoney();
    void onBtnChat();
    void onBtnShowDetails();
    void GoTo(int otherLayer);

    ui::Button *m_pBtnGift = nullptr, *m_pBtnChat = nullptr;
};
