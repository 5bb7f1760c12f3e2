// The facts of the player's talisman.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// In the lobby it also leads to the rules and to another draw; in a game it can only be closed.
class VK_LuckyTaisSysDetailInfoLayer : public PZGameLayer {
public:
    // The host, which may be null, hears CallBackYunDaoCommon with 1 when the player wants another one.
    VK_LuckyTaisSysDetailInfoLayer(IGameBaseCallBack* host, bool isInGame)
        : m_pHost(host), m_iInGame(isInGame) {}

    void onEnter() override;

private:
    void onBtnClose();
    void onBtnIntroduce();
    void onBtnChange();

    const WeakListener<IGameBaseCallBack> m_pHost;
    const bool m_iInGame;
};
