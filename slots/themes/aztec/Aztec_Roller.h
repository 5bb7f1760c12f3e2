// Aztec's reels.
#pragma once

#include "slots/families/topreel/Slot_TopReelRoller.h"

namespace SLOTCOMMON_NS {

// A column stops only after the one before it. A fast stop shows the result at once.
class Aztec_Roller : public Slot_TopReelRoller {
public:
    Aztec_Roller(Slot_BaseMainUILayer* screen, int reel);

    void SetSymbols(std::span<const TallSymbol> symbols) override;
    void startRoll() override;
    void stopRoll(bool = false) override { ContinueGame(); }
    // For a near win: over these steps it slows down.
    void setRollTime(int steps) override;
    // So many reels begin their next fall before this one.
    void SetFallOrder(int order) { m_iFallOrder = order; }

protected:
    Slot_BaseIcon* NewIcon() override;
    int getItemRandId() override;
    bool MayStop() const override;
    void ChangeSpeed() override;
    int FallDelay() const override { return m_style.fall.columnDelay * m_iFallOrder; }
    void OnSymbolAtRest(int place) override;

private:
    static Slot_RollerStyle StyleOf(int reel);

    float m_fRollingStrJ = 0;  // what each step takes of the speed; 0 in a usual spin
    int m_iFallOrder = 0;
};

}  // namespace SLOTCOMMON_NS
