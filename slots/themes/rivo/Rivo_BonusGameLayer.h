// Rivo's bonus game: twelve tiles are turned until three show the same jackpot.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/effects/Slot_BaseBonusGameLayer.h"

namespace SLOTCOMMON_NS {

class Rivo_BonusIcon : public Slot_BaseBonusIcon {
public:
    using Slot_BaseBonusIcon::Slot_BaseBonusIcon;
    void rotation(int level) override;
    void winning(int level) override;

protected:
    void CreateFace() override;

private:
    WeakRef<ExSkeletonAnimation> m_pAniFuWa;
};

// The room has chosen the jackpot; the screen pays it.
class Rivo_BonusGameLayer : public Slot_BaseBonusGameLayer {
public:
    Rivo_BonusGameLayer(Slot_BaseMainUILayer* screen, int level)
        : Slot_BaseBonusGameLayer(screen), m_iLevel(level) {}
    void createBonusResult() override;
    void CallBackRotationEnd() override;

protected:
    void Open() override;

private:
    void showBonus();

    const int m_iLevel;
};

}  // namespace SLOTCOMMON_NS
