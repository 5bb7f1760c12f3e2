// The feast of a counter prize.
#pragma once

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"
#include "games/qiuqiu/QiuQiuTable.h"

namespace ns_qiuqiu_qv_game {

// At its end it reports kAniPrizeOver to the host, which must outlive it, and removes itself.
class QiuQiu_AniJiShuJiang : public PZGameLayer {
public:
    QiuQiu_AniJiShuJiang(int prize, IGameCallBack* host) : m_iPrize(prize), m_pCallBack(host) {}
    void onEnter() override;

private:
    void AddAmount();
    void CallBackSubAni();

    const int m_iPrize;
    IGameCallBack* const m_pCallBack;
};

}  // namespace ns_qiuqiu_qv_game
