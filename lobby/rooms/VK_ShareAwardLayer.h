// Asks the player to tell others of the tickets that he has just won.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// Shows the games played and the tickets won as they are when it comes on stage. Its host shares and pays.
class VK_ShareAwardLayer : public PZGameLayer {
public:
    explicit VK_ShareAwardLayer(IGameBaseCallBack* host) { m_pCallBack = host; }
    void onEnter() override;

private:
    void OnBtnShare();
    void OnBtnClose();

    WeakListener<IGameBaseCallBack> m_pCallBack;
};
