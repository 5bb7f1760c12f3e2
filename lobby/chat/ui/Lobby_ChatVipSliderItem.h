// A big win in the list of the VIPs.
#pragma once

#include "lobby/chat/ChatTexts.h"
#include "lobby/chat/ui/MessageCell.h"

// A banner with the game, which a tap enters, the amount, and likes that grow by themselves. The player may
// add one; only this device knows of them. With a text that it can't read the cell stays empty.
class Lobby_ChatVipSliderItem : public MessageCell {
public:
    static Lobby_ChatVipSliderItem* create(const Size& size, const CM_ChatMsgInfo& message) {
        return make<Lobby_ChatVipSliderItem>(size, message);
    }
    Lobby_ChatVipSliderItem(const Size& size, const CM_ChatMsgInfo& message);

private:
    void AddGameIcon(Node* banner) const;
    void AddLikes(Node* banner);
    void AddWording(Node* banner) const;
    void OnBtnZan();
    // Here and in the chat's list, so that the next window shows them too.
    void CountLikes(int more);
    void RefreshZanNum();

    VipBroadcast m_win;
    Label* m_pLikes = nullptr;
    Node *m_pBtnZan = nullptr, *m_pReward = nullptr;
};
