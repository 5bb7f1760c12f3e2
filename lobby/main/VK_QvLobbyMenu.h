// The menu in the lobby's corner.
#pragma once

#include "framework/PZGameLayer.h"

class VK_QvLobbyLayer;

// What its entries do is in the lobby's CallBackMeunEvent. A touch beside them closes it.
class VK_QvLobbyMenu : public PZGameLayer {
public:
    enum Entry {
        kNoEntry = -1,
        kService = 1,
        kSettings = 2,
        kRules = 3,
        kRedeemCode = 4,
        kBulletins = 5,
        kDeleteAccount = 6,  // the settings have it
    };
    static VK_QvLobbyMenu* create() { return make<VK_QvLobbyMenu>(); }
    void initQvLobbyMenu(VK_QvLobbyLayer* lobby) { m_pLobby = lobby; }

    void onEnter() override;
    void OnBtnClose(Ref*) { Choose(kNoEntry); }
    void OnBtnKefu(Ref*) { Choose(kService); }
    void OnBtnSet(Ref*) { Choose(kSettings); }
    void OnBtnHelp(Ref*) { Choose(kRules); }
    void OnBtnChangKey(Ref*) { Choose(kRedeemCode); }
    void OnBtnBulletin(Ref*);

private:
    void Choose(int action);
    void AddEntries(Node* panel, bool redeemsCodes);

    WeakRef<VK_QvLobbyLayer> m_pLobby;
};
