// Where the player types a new name.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"
#include "lobby/logic/IWebMsgInterface.h"

class VK_QvLobbyMyDetails;

// Checks the name, sends it and takes the card for it once the server agrees. It lies in the profile, and
// stays open after a refusal.
class VK_QvLobbyMyDetailsChangeNick : public PZGameLayer, public IWebMsgInterface {
public:
    explicit VK_QvLobbyMyDetailsChangeNick(VK_QvLobbyMyDetails* profile) : m_pProfile(profile) {}
    static VK_QvLobbyMyDetailsChangeNick* create(VK_QvLobbyMyDetails* profile) {
        return make<VK_QvLobbyMyDetailsChangeNick>(profile);
    }

    void onEnter() override;
    void onBtnClose();
    void onBtnSure();
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

private:
    void AddTitle(Node* root);
    void AddInput(Node* box);

    const WeakRef<VK_QvLobbyMyDetails> m_pProfile;
    RefPtr<ui::EditBox> m_pInput;
};
