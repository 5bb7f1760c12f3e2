// Jnnf's game of picking.
#pragma once

#include "slots/families/threepots/ThreePotsCoin.h"
#include "slots/families/threepots/ThreePotsPick.h"

namespace SLOTCOMMON_NS {

// It floats until it's picked.
class Jnnf_BonusIcon : public ThreePotsCoin {
public:
    using ThreePotsCoin::ThreePotsCoin;
    void runAniFloat(int index);

protected:
    std::string FirstLoop() const override;
};

// The coins hang on one large skeleton, and can be picked at once.
class Jnnf_BonusLayer : public ThreePotsPick {
public:
    explicit Jnnf_BonusLayer(Slot_BaseMainUILayer* screen);

protected:
    void CreateParts() override;
    void upJpValue(int level) override;
    void FadeAway() override;

private:
    void showBonus();
    void AddJackpots();

    WeakRef<Node> m_pBackground;
    WeakRef<ExSkeletonAnimation> m_pBoard;
};

}  // namespace SLOTCOMMON_NS
