// A reel of Ace and Ace2.
#pragma once

#include "slots/framework/reels/Slot_BaseDropRoller.h"
#include "slots/themes/ace/Ace_Style.h"

namespace SLOTCOMMON_NS {

// It tells the main screen of each card that lands. In a cascade the cards that stay don't move: new ones
// drop past them into the gaps.
class Ace_Roller : public Slot_BaseDropRoller {
public:
    Ace_Roller(Slot_BaseMainUILayer* screen, const Ace_Style& style);

    // With which the game begins: column by column, the lowest first.
    static constexpr int kFirstCards[Ace::kCells] = {0,  30, 40, 50, 80, 80, 80, 80, 0,  30,
                                                     40, 50, 80, 80, 80, 80, 0,  30, 40, 50};
    void firstShowRoll();
    // All cards show, on their cells.
    void setRollerIcon();
    bool CheckIconScatter(int place) const { return Shows(place, Ace::kScatter); }
    // Hides a small joker.
    void setItemRemoveBouns(int place);

    void stopRoll(bool now = false) override;
    // The cards that land after that cell of the grid come one by one, until the next spin.
    void setIconDownDelayTime(int triggerCell) { m_iTriggerCell = triggerCell; }
    void doDownIconAni(bool onlyTheRest = false) override;
    // Another kind of fall: the cards that stay close the gaps, and no new ones come. No code calls it at
    // present.
    void doDownNearWinIconAni();
    // From the start of a spin until its last card has landed.
    bool IsDealing() const { return m_iRollState >= kRolling && m_iRollState <= kLanding; }

protected:
    Slot_BaseIcon* NewIcon() override;
    void DoStartSonRoller() override;
    int DropDelay() const override;
    int SymbolDelay(const Slot_FallStyle& style, int place) const override;
    void updateRoller() override;
    void OnSymbolLanded(int place, bool first) override;
    void OnResultMoved(int, float) override {}  // effects stay on their cells

private:
    static constexpr int kNoTrigger = -1;
    bool IsBehindTrigger() const;
    bool Shows(int place, int symbol) const;

    const Ace_Style& m_ace;
    int m_iTriggerCell = kNoTrigger;
    bool m_bFallDownSent = false;
};

}  // namespace SLOTCOMMON_NS
