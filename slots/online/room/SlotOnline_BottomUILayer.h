// The bottom bar of rooms without one of their own.
#pragma once

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

// Its bets are those of the table, and belong to the local player's seat.
class SlotOnline_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit SlotOnline_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseBottomUILayer(screen, {.choices = 5}) {}

    void onEnter() override;
    void OnClickBtn(Ref* sender) override;
    void setSpinStyle() override;
    void setSpinStopStatus(int status) override;
    void setSpinTips(int, const Slot_BasePrizeLine*) override {}  // the win has their place
    void setBetIndex(int index) override;
    // Lowers the bet to one that he can pay; false if there is none.
    bool judgeMoneyEnough() override;

protected:
    const BarLook& LookOf(bool skin) const override;
    void ShowNewSpin() override;
    int AutoSpinsToShow() const override;

private:
    void LowerBet(int index);
    void RaiseBet(int index);
};

}  // namespace SLOTONLINE_NS
