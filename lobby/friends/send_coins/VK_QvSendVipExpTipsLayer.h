// Tells a player that sending coins takes a higher VIP level, and leads him to the shop.
#pragma once

#include "lobby/friends/send_coins/SendDialog.h"

class VK_QvSendMoneyLayer;

class VK_QvSendVipExpTipsLayer : public SendDialog {
public:
    // It lies on that window.
    explicit VK_QvSendVipExpTipsLayer(VK_QvSendMoneyLayer* window) : m_pWindow(window) {}

private:
    void Build() override;
    void onBtnGoto();

    VK_QvSendMoneyLayer* const m_pWindow;
};
