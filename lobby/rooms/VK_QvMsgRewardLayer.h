// Tells the player that a reward waits in his mailbox.
#pragma once

#include "framework/PZGameLayer.h"

class VK_QvLobbyLayer;

// Its only button has the lobby open the mailbox. The kind, 0 or 1, chooses the title.
class VK_QvMsgRewardLayer : public PZGameLayer {
public:
    VK_QvMsgRewardLayer(VK_QvLobbyLayer* lobby, int kind);
    void onEnter() override;

private:
    void onBtnClose();

    const WeakRef<VK_QvLobbyLayer> m_pLobby;
    const int m_iKind;
};
