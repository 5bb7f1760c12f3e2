// LuckyNeko's reels.
#pragma once

#include <array>

#include "slots/families/topreel/Slot_TopReelRoller.h"

namespace SLOTCOMMON_NS {

// New symbols, the stones, fall ever faster, and the faster the more of them there are.
class LuckyNeko_Roller : public Slot_TopReelRoller {
public:
    LuckyNeko_Roller(Slot_BaseMainUILayer* screen, int reel);
    // One by chance, for the beginning.
    static TallBoard FirstBoard();

    void startRoll() override;
    void stopRoll(bool = false) override;
    // For a near win: it crawls onto its result, and doesn't bounce.
    void SetRollerSlow(bool slow);
    void doDownIconAni(bool onlyTheRest = false) override;

protected:
    Slot_BaseIcon* NewIcon() override;
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    float StartDelay() const override;
    void updateRoller() override;
    void ChangeSpeed() override;
    void SortRoller() override;

    int FallDelay() const override { return 14 - 2 * m_iIndex; }
    int SymbolDelay(const Slot_FallStyle&, int place) const override;
    float FallSpeed(int place, float) override;
    void OnSymbolLanded(int place, bool first) override;

private:
    static Slot_RollerStyle StyleOf(int reel);

    bool m_bSlow = false;
    int m_iSlowSteps = 0;
    float m_fSlowBy = 0;
    int m_iKept = 0;  // of the symbols before the fall
    std::array<int, TopReel::kRows> m_iFallSteps = {};
};

}  // namespace SLOTCOMMON_NS
