// The invitation to send coins to one of the operator's partners.
#pragma once

#include <optional>

#include "framework/PZGameLayer.h"
#include "lobby/friends/send_coins/InviteSettings.h"
#include "lobby/logic/records/User.h"

// An empty layer of the lobby, on which a banner and a pop-up come and go. The pop-up opens from the banner
// or from an invitation in the chat; no code shows the banner at present.
class VK_QvInviteSendLayer : public PZGameLayer {
public:
    VK_QvInviteSendLayer() { s_shared = this; }
    // Null unless the lobby has one.
    static VK_QvInviteSendLayer* shared() { return s_shared.get(); }

    // The banner is up; the chat drops its broadcasts meanwhile.
    static inline bool IsShowBull = false;

    // Whether the banner is due.
    static bool CanShow();
    // For an inviter drawn by chance, who also writes to the player in the chat.
    void ShowInviteBull();
    // The pop-up of that inviter, if the server and the settings know him.
    void ShowInviteOf(int userId);

    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;

private:
    void AddChatMessage() const;
    void AddBanner();
    void ShowCountdown();
    void RemoveBanner();

    void ShowInviteInfo();
    void AddInviter(Node* popUp) const;
    void AddButtons(Node* popUp);
    void onBtnCancel();
    void onBtnShare();

    static inline WeakRef<VK_QvInviteSendLayer> s_shared;

    SearchUserInfoRes m_player;  // what the server knows of the inviter
    std::optional<InviteSettings::Inviter> m_inviter;
    int m_iCountdown = 0;
    WeakRef<Node> m_pBanner, m_pPopUp, m_pMask;
    WeakRef<ui::Button> m_pBtnView;
};
