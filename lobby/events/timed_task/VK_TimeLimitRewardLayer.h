// The coins for a task that was done in time.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "common/award/PrizeToCome.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// After three seconds it tells its host, which adds them, and goes.
class VK_TimeLimitRewardLayer : public PZGameLayer {
public:
    VK_TimeLimitRewardLayer(int64_t award, IGameBaseCallBack* host) : m_llAward(award), m_pCallBack(host) {}

    void onEnter() override;

private:
    const int64_t m_llAward;
    const PrizeToCome m_prize;
    const WeakListener<IGameBaseCallBack> m_pCallBack;
};
