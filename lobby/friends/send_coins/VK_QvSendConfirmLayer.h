// The last question before coins are sent.
#pragma once

#include "lobby/friends/send_coins/SendDialog.h"
#include "lobby/friends/send_coins/Sending.h"

class VK_QvSendMoneyLayer;

// A yes sends exactly what it shows, once, also if the window is gone a moment later. It stays open for
// another try only when it's certain that no coins have moved.
class VK_QvSendConfirmLayer : public SendDialog {
public:
    // It lies on that window.
    VK_QvSendConfirmLayer(VK_QvSendMoneyLayer* window, const LastUserInfo& receiver, int64_t amount)
        : m_pWindow(window), m_receiver(receiver), m_llAmount(amount) {}

private:
    void Build() override;
    void AddFacts(Node* frame) const;
    void onBtnCancel();
    void onBtnConfirm();
    void NextFrameSend();
    void ShowOutcome(const RequestResult& result);
    bool AskForSecondPwd(const RequestResult& refusal);

    VK_QvSendMoneyLayer* const m_pWindow;
    const LastUserInfo m_receiver;
    const int64_t m_llAmount;
    bool m_bSends = false;
};
