// The dealer, who blinks now and then.
#pragma once

#include "framework/framework.h"

namespace ns_qiuqiu_qv_game {

class QiuQiu_HeGuanAni : public Node {
public:
    void onEnter() override;
    void onExit() override;
    // Her gesture, unless she is making it.
    void PlayBeginDealAni();

private:
    void PlayBlinkEyes();
    void CallBackTrackEnd(const TrackEntry& entry);

    RefPtr<SkeletonAnimation> m_pHeGuanSpine;
    bool m_bDealing = false;
};

}  // namespace ns_qiuqiu_qv_game
