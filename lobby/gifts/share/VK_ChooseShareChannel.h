// Where does the player want to share the game?
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// Shows what a share pays, if it does. The host hears the choice through CallBackShare.
class VK_ChooseShareChannel : public PZGameLayer {
public:
    void SetCallBack(IGameBaseCallBack* host) { m_pHost = host; }
    void onEnter() override;
    // No button leads here at present.
    void onBtnLine();

private:
    void Choose(int code);

    WeakListener<IGameBaseCallBack> m_pHost;
};
