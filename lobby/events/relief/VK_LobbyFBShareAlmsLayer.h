// For a player who has no relief left: a share earns him one more.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// The share and its coins are the host's affair.
class VK_LobbyFBShareAlmsLayer : public PZGameLayer {
public:
    explicit VK_LobbyFBShareAlmsLayer(IGameBaseCallBack* host) : m_pCallBack(host) {}

    void onEnter() override;

private:
    void OnBtnShare();

    const WeakListener<IGameBaseCallBack> m_pCallBack;
};
