// How many coins to send.
#pragma once

#include "lobby/friends/send_coins/SendDialog.h"

class VK_QvSendMoneyLayer;

// The amount goes up and down in steps, within the player's limits. The confirmation takes its place.
class VK_QvSendChooseLayer : public SendDialog {
public:
    // It lies on that window.
    VK_QvSendChooseLayer(VK_QvSendMoneyLayer* window, const LastUserInfo& receiver, int64_t amount)
        : m_pWindow(window), m_receiver(receiver), m_llAmount(amount) {}

private:
    void Build() override;
    void AddAmount();
    ui::Button* AddStepButton(const char* name, int64_t step, float x, void (VK_QvSendChooseLayer::*click)());
    void AddLimits();
    void SetLabelSendExMoney();
    void SetAmount(int64_t amount);

    void onBtnSubMoney();
    void onBtnAddMoney();
    void onBtnTips();
    void onBtnConfirm();
    void TellDayLimit(MessageBoxType type);
    void ShowShop();

    VK_QvSendMoneyLayer* const m_pWindow;
    const LastUserInfo m_receiver;
    int64_t m_llAmount;
    Node* m_pFrame = nullptr;
    Label* m_pAmountLabel = nullptr;
    ui::Button *m_pBtnAdd = nullptr, *m_pBtnSub = nullptr;
};
