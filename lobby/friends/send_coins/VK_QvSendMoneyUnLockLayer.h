// Tells a player at a table that he may send coins from now on.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// It covers the screen for a moment. The host has held a level's award back for it, and goes on with that.
class VK_QvSendMoneyUnLockLayer : public PZGameLayer {
public:
    explicit VK_QvSendMoneyUnLockLayer(IGameBaseCallBack* host) : m_pCallBack(host) {}
    void onEnter() override;

private:
    void CallBackShowAnEnd();

    WeakListener<IGameBaseCallBack> m_pCallBack;
};
