// Fmyc's game of picking.
#pragma once

#include "slots/families/threepots/ThreePotsCoin.h"
#include "slots/families/threepots/ThreePotsPick.h"

namespace SLOTCOMMON_NS {

using Fmyc_BonusIcon = ThreePotsCoin;

// It fades in behind a transition, after which the coins come.
class Fmyc_BonusLayer : public ThreePotsPick {
public:
    explicit Fmyc_BonusLayer(Slot_BaseMainUILayer* screen);

protected:
    void CreateParts() override;
    void ShowAmount(int level, const std::string& amount) override;
    void upJpValue(int level) override;
    void FadeAway() override;

private:
    void showBonus();

    WeakRef<Node> m_pContainer;
};

}  // namespace SLOTCOMMON_NS
