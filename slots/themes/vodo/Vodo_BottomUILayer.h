// Vodo's bottom bar: the wheel follows its bet, and its tips are the theme's.
#pragma once

#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Vodo_BottomUILayer : public Slot_BaseVerticalBottomUILayer {
public:
    explicit Vodo_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseVerticalBottomUILayer(
              screen, {.spinSound = "game_spin", .stopSound = {}, .hasMaxBetTitle = false}) {}

    void setBetIndex(int index) override;
    void setSpinTips(int kind, const Slot_BasePrizeLine* line) override;
    bool judgeBetLimit() override;

protected:
    const BarLook& LookOf(bool skin) const override;
};

}  // namespace SLOTCOMMON_NS
