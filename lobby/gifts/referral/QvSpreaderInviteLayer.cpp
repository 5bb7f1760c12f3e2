#include "lobby/gifts/referral/QvSpreaderInviteLayer.h"

#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"

void QvSpreaderInviteLayer::onEnter() {
    constexpr int kShareCodeText = 379;
    PZGameLayer::onEnter();
    Node* panel = AddPanel("csd/LobbySpreaderShareNode.csb", 150);
    SetText(panel, "Text_title", LobbyText(kShareCodeText));
    const auto offer = [&](const char* button, void (GameSprederLayer::*share)()) {
        OnClick(panel, button, WithClick([this, share] {
                    (m_pOwner->*share)();
                    RemoveSoon(this);
                }));
    };
    offer("Button_fb", &GameSprederLayer::OnBtnFacebook);
    offer("Button_mess", &GameSprederLayer::OnBtnMessenger);
    offer("Button_sys", &GameSprederLayer::OnBtnSystem);
    GrowFrom(m_pRoot, 0.55f);
}
