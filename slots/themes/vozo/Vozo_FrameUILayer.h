// What surrounds Vozo's reels: four jackpots above them, and in free games the wild and its multiplier.
#pragma once

#include "slots/effects/JackpotPlates.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

class Vozo_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    void setBonusValue(int betIndex) override;
    void setBonusGrand(int64_t pool) override;
    // The jackpots that the pick can reach with so many bonus symbols glow.
    void playEnterBonusEffect() override;
    // A lotus opens and shows it.
    void setWildMultiples(int multiple, bool show) override;
    void setWildTotem(int option, bool show) override;

private:
    void AddJackpot(int jackpot);
    void AddWild();

    WeakRef<JackpotPlates> m_pPlates;
    std::vector<RefPtr<ExSkeletonAnimation>> m_vcGlow;  // from the mini on
    WeakRef<Sprite> m_pDragon, m_pTotem;
    WeakRef<ExSkeletonAnimation> m_pLotus;
    WeakRef<Label> m_pMultipleLabel;
};

}  // namespace SLOTCOMMON_NS
