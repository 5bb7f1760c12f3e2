// The award that waits at a level.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// Shows the award, and lets a player who has the level take it. The host fetches and pays it.
class VK_QvLobbyLevelAwardLayer : public PZGameLayer {
public:
    static VK_QvLobbyLevelAwardLayer* create() { return make<VK_QvLobbyLevelAwardLayer>(); }
    // Before it comes on stage. The host hears CallBackLevelAward with the kind and the amount.
    void initAnidAwardMoney(int kind, int amount, int level, IGameBaseCallBack* host);

    void onEnter() override;
    void OnBtnConfirm(Ref* sender);
    void OnBtnClose(Ref* sender);

private:
    void AddTitle(Node* content) const;
    void AddAward(Node* content) const;
    void AddWarning(Node* content);
    void AddButtons(Node* content);

    int m_iKind = 0, m_iAmount = 0, m_iLevel = 0;
    WeakListener<IGameBaseCallBack> m_pHost;
    WeakRef<Label> m_pWarning;
};
