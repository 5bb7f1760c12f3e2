// A box that was claimed falls, opens, and its reward bursts out.
#pragma once

#include "framework/PZGameLayer.h"

// Keeps touches from the screen until its owner removes it.
class VK_SkyFallBoxRewardLayer : public PZGameLayer {
public:
    VK_SkyFallBoxRewardLayer(int type, int kind, int64_t amount)
        : m_iType(type), m_iKind(kind), m_llAmount(amount) {}

    void onEnter() override;

private:
    void ShowBurst();

    const int m_iType, m_iKind;
    const int64_t m_llAmount;
};
