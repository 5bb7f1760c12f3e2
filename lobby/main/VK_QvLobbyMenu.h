// The menu in the lobby's corner.
#pragma once

#include "framework/PZGameLayer.h"

class VK_QvLobbyLayer;

// Its entries are the lobby's, see CallBackMeunEvent there. A touch beside them closes it.
class VK_QvLobbyMenu : public PZGameLayer {
public:
    static VK_QvLobbyMenu* create() { return make<VK_QvLobbyMenu>(); }
    void initQvLobbyMenu(VK_QvLobbyLayer* lobby) { m_pLobby = lobby; }

    void onEnter() override;
    void OnBtnClose(Ref*) { Choose(-1); }
    void OnBtnKefu(Ref*) { Choose(1); }
    void OnBtnSet(Ref*) { Choose(2); }
    void OnBtnHelp(Ref*) { Choose(3); }
    void OnBtnChangKey(Ref*) { Choose(4); }
    void OnBtnBulletin(Ref*);

private:
    void Choose(int action);
    void AddEntries(Node* panel, bool redeemsCodes);

    WeakRef<VK_QvLobbyLayer> m_pLobby;
};
