// The sign of one level of Thor's turntable.
#pragma once

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Thor_PaiZi : public PZGameLayer {
public:
    static constexpr const char* kSkeleton = "eff_spine_thor_zp";  // of all that moves on the turntable

    // From 0, the lowest one.
    explicit Thor_PaiZi(int index) : m_iIndex(index) {}
    void onEnter() override;

    enum State { kCurrent = 0, kNext = 1, kPassed = 2, kLocked = 3 };
    void SetType(State state, bool animate);

private:
    const int m_iIndex;
    WeakRef<ExSkeletonAnimation> m_pLowerAni, m_pUpperAni;
    WeakRef<Sprite> m_pWordSpr, m_pDoneSpr;
};

}  // namespace SLOTCOMMON_NS
