// Vozo's pick: the player touches one of the bonus symbols, and the room says which jackpot it holds.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/effects/Slot_BaseBonusGameLayer.h"

namespace SLOTCOMMON_NS {

class Vozo_BonusIcon : public Slot_BaseBonusIcon {
public:
    using Slot_BaseBonusIcon::Slot_BaseBonusIcon;
    void rotation(int jackpot) override;
    void winning(int) override {}

protected:
    void CreateFace() override;

private:
    WeakRef<ExSkeletonAnimation> m_pEnvelope;
};

class Vozo_BonusGameLayer : public Slot_BaseBonusGameLayer {
public:
    using Slot_BaseBonusGameLayer::Slot_BaseBonusGameLayer;
    // The room has answered.
    void StartRotation() override;
    void CallBackRotationEnd() override { EndIn(2); }

protected:
    void Open() override;
    void OnCardTouched(int card) override;

private:
    void AddCardOn(int column, int row);
};

}  // namespace SLOTCOMMON_NS
