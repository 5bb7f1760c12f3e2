// The lock on the player's coins: when sending them takes his second password.
#pragma once

#include "lobby/friends/send_coins/SendDialog.h"
#include "lobby/friends/send_coins/Sending.h"

// Whoever opens it has had the password checked. The server keeps the choice.
class VK_QvSendSafeLockLayer : public SendDialog {
private:
    void Build() override;
    void RefreshStatus(int state);
    void onBtnConfirm();

    Node* m_pScene = nullptr;
    int m_iState = sending::kAskOnce;
    int m_iLockedState = sending::kAskOnce;  // the last one with the lock on
};
