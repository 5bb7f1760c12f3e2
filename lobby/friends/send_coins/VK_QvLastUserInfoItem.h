// Somebody whom the player may send coins.
#pragma once

#include <functional>

#include "common/pieces/Lists.h"
#include "lobby/logic/records/Mail.h"

// It asks the chat whether he is online. With a remark it reaches above its size, and its list leaves room.
class VK_QvLastUserInfoItem : public DelayedRow {
public:
    using Callback = std::function<void(int userId)>;

    VK_QvLastUserInfoItem(const LastUserInfo& receiver, const Size& size, float delay);
    // Who hears of the button, and of a tap on the row.
    void SetCallBackInfo(Callback send) { m_onSend = std::move(send); }
    void SetCallBackDetail(Callback details) { m_onDetails = std::move(details); }

    void onEnter() override;
    void onExit() override;

private:
    void Build() override;
    void AddRemark();
    void AddPlayer(Node* row) const;
    void AddButtons(Node* row);
    void CallBackEvent(const Event& event);
    void onBtnSend();
    void onBtnWhatsApp();

    const LastUserInfo m_receiver;
    Callback m_onSend, m_onDetails;
    Label* m_pOnlineLabel = nullptr;
};
