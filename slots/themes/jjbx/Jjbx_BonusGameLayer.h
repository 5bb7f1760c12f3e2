// Jjbx's bonus game: twelve cards are turned until three show the same jackpot.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/effects/Slot_BaseBonusGameLayer.h"

namespace SLOTCOMMON_NS {

class Jjbx_BonusIcon : public Slot_BaseBonusIcon {
public:
    using Slot_BaseBonusIcon::Slot_BaseBonusIcon;
    void rotation(int level) override;
    // Every card hears it: all but the winners stand still.
    void winning(int level) override;
    void funcRotation1() override;
    // It has a twin.
    void ShowPair();

protected:
    void CreateFace() override;

private:
    WeakRef<ExSkeletonAnimation> m_pAni;  // of its back, and then of its front
};

// The room has chosen the jackpot; the screen pays it.
class Jjbx_BonusGameLayer : public Slot_BaseBonusGameLayer {
public:
    Jjbx_BonusGameLayer(Slot_BaseMainUILayer* screen, int level)
        : Slot_BaseBonusGameLayer(screen), m_iLevel(level) {}
    void createBonusResult() override;
    // A card has turned.
    virtual void CallBackRotationDouble(int level, bool isLast);
    void CallBackRotationEnd() override;

protected:
    void Open() override;
    void PlayPickSound() override;

private:
    void showBonus();

    const int m_iLevel;
};

}  // namespace SLOTCOMMON_NS
