// The pop-up that offers coins or a card for a share.
#pragma once

#include <string>

#include "lobby/gifts/share/SharePopup.h"

// The code of the share says which of the two it shows. No code opens it at present.
class ShareExchangeLayer : public SharePopup {
public:
    enum ShareCode { kForCard = 3, kForCoins = 4 };

    // The amount is in digits.
    void initShareExchange(int shareCode, int value, const std::string& amount, IGameBaseCallBack* host);
    void onEnter() override;

private:
    void ShowCoins(Node* content) const;
    void ShowCard(Node* content) const;

    std::string m_strAmount;
};
