// What Fdll shows on its cells, and what flies from them to the gods and the jackpots.
#pragma once

#include <array>

#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/themes/fdll/FdllRecords.h"

namespace SLOTCOMMON_NS {

class Fdll_MainUILayer;

class Fdll_EffectMain : public Slot_BaseEffectMain {
public:
    explicit Fdll_EffectMain(Slot_BaseMainUILayer* screen);

    // The screen has a show of its own for that.
    void playEnterEffect() override {}
    // A symbol wins, a mystery opens, or a bag or a jackpot icon appears and flies.
    void playRuleItemShowEffect(int column, int row, int item) override;
    void playRuleItemLightEffect(int column, int row, int symbol) override;
    void ShowWin(const SlotCells& cells) override;
    void play5OfAKindEffect(float& seconds) override;
    // The frames stay.
    void DoOnlyRemoveItemEffect() { Cells().RemoveKind(CellEffects::kSymbol); }
    // What a pool has gained flies from the Fu god to its plate.
    void playCollectJPEffect(int pool, int64_t value);

private:
    Slot_BaseIcon* NewIcon() override;
    void ShowSymbolWin(int cell, int symbol);
    void ShowBag(const Vec2& place, int item);
    void CallBackIconBonusCXEnd(SkeletonAnimation* bag, int item);
    void ShowJackpotIcon(const Vec2& place, int level);
    void CallBackIconJPCXEnd(SkeletonAnimation* icon, int level);
    Fdll_MainUILayer& Screen() const;

    std::array<int, fdll::kLevels> m_iconsInFlight = {};
};

}  // namespace SLOTCOMMON_NS
