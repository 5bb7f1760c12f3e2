// The counter of free games beside Qilin's reels.
#pragma once

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Qilin_FreeGameTimesAni : public PZGameLayer {
public:
    void onEnter() override;

    enum Change { kSet = 0, kAppear = 1, kAdd = 2 };
    void SetFreeGameTimes(int count, Change change);

private:
    WeakRef<ExSkeletonAnimation> m_pAni;
    WeakRef<Label> m_pCount;
    int64_t m_iTimes = 0;
};

}  // namespace SLOTCOMMON_NS
