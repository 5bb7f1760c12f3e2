// Rivo2's bottom bar: the reels and their sticky wilds follow its bet.
#pragma once

#include <algorithm>

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "slots/themes/rivo2/Rivo2_MainUILayer.h"

namespace SLOTCOMMON_NS {

// A new bet goes to the base bar first, and then to the screen together with the bet before it, so
// that the screen can change its wilds from the one to the other.
class Rivo2_BottomUILayer : public Slot_BaseBottomUILayer {
public:
    explicit Rivo2_BottomUILayer(Rivo2_MainUILayer* screen)
        : Slot_BaseBottomUILayer(
              screen, {.spinSound = "rivo2_spin", .stopSound = {}, .sheet = "rivo_bottom_ui.plist"}) {}

    void setBetIndex(int index) override {
        Slot_BaseBottomUILayer::setBetIndex(index);
        // Taken from Local() after the base call instead of from index, and held within 0 to
        // kSlotBetNum - 1.
        const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
        if (m_pMainUILayer)
            static_cast<Rivo2_MainUILayer&>(*m_pMainUILayer.get())
                .changeWildFromBet(std::exchange(m_iShownBet, bet), bet);
    }

private:
    int m_iShownBet = 0;
};

}  // namespace SLOTCOMMON_NS
