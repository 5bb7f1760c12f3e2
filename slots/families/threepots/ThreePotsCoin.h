// One of the sixteen coins to pick.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/effects/Slot_BaseBonusIcon.h"

namespace SLOTCOMMON_NS {

// Its value is a JackpotLevel, or the coin that upgrades them.
class ThreePotsCoin : public Slot_BaseBonusIcon {
public:
    ThreePotsCoin(Slot_BaseBonusGameLayer* game, std::string skeleton)
        : Slot_BaseBonusIcon(game), m_strSkeleton(std::move(skeleton)) {}

    void rotation(int kind) override;
    void winning(int kind) override;
    void funcRotation1() override;
    // If it has turned and shows that kind: the more have shown it before, the more it moves.
    void ShowLoopEffect(int kind, int before);
    // It stands still, unless it has that kind.
    void pauseEff(int kind);

protected:
    static constexpr Vec2 kMiddle{85, 80};
    void CreateFace() override;
    // While it's the only one of its kind.
    virtual std::string FirstLoop() const { return AnimationOf("jinbi_idle_jp"); }
    std::string AnimationOf(const char* what) const;

    WeakRef<ExSkeletonAnimation> m_pAni;

private:
    const std::string m_strSkeleton;
    bool m_bTurned = false;
};

}  // namespace SLOTCOMMON_NS
