// A small window over the one for sending coins.
#pragma once

#include "framework/ModalMask.h"
#include "lobby/friends/SocialParts.h"

// It has the sheets that they all use, and keeps touches from what lies behind.
class SendDialog : public PZGameLayer {
public:
    void onEnter() override {
        PZGameLayer::onEnter();
        AddSheets(this, {"comm_msg_box_word.plist", "comm_msg_box_res.plist", "VK_lobby_kuang_commmon.plist",
                         "VK_lobby_send_money.plist"});
        AddModalMask(this, m_darkness);
        Build();
    }

protected:
    explicit SendDialog(uint8_t darkness = 180) : m_darkness(darkness) {}
    virtual void Build() = 0;

    void onBtnClose() {
        PlayClick();
        removeFromParent();
    }
    // Makes the title of a common frame smaller.
    static void ShrinkTitle(const Node* frame) {
        if (Node* title = frame->find("pSprTitle")) title->setScale(0.8f);
    }

private:
    const uint8_t m_darkness;
};
