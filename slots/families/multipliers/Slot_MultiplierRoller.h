// A reel of a MultiplierBoard.
#pragma once

#include "slots/framework/reels/Slot_BaseDropRoller.h"

namespace SLOTCOMMON_NS {

// Its screen is a Slot_MultiplierMainUILayer, which hears of each symbol that lands in a spin, and of each
// that comes to rest in a cascade. Only there what stands in for a symbol moves along. A fast stop shows the
// result at once: what hasn't landed yet does so then.
class Slot_MultiplierRoller : public Slot_BaseDropRoller {
public:
    using Slot_BaseDropRoller::Slot_BaseDropRoller;

    // One of MultiplierBoard::NearWinDelays.
    void setStopOffset(int offset) { m_iStopOffset = offset; }
    // Its next fall begins after so many seconds; below 0 in the turn of its column.
    void setFallTurn(int seconds) { m_iFallTurn = seconds; }

    void stopRoll(bool = false) override;
    void doDownIconAni(bool onlyTheRest = false) override;

protected:
    // For the board with which the game opens.
    int getItemRandId() override;
    int DropDelay() const override;
    int FallDelay() const override;
    void OnResultMoved(int place, float dy) override;
    void OnSymbolLanded(int place, bool first) override;
    void OnSymbolAtRest(int place) override;

    void ReportLanding(int place);
    // For OnSymbolLanded: the lowest symbol is heard when it lands in a cascade.
    void PlayDropSound(int place) const;
    // For ShowResult: scatters reach over their neighbours.
    void RaiseScatter(Slot_BaseIcon* icon, int place) const;

    bool m_bLandsAtRest = false;  // a landing is told only after its bounce
    int m_iStopOffset = -1;

private:
    int m_iFallTurn = -1;
};

}  // namespace SLOTCOMMON_NS
