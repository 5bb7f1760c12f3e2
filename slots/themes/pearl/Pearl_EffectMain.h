// What Pearl shows above its reels.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/choice/ChoiceGame_EffectMain.h"

namespace SLOTCOMMON_NS {

using Pearl_AniScatter = Slot_BaseAniSpine;
using Pearl_AniWild = Slot_BaseAniSpine;
using Pearl_AniZZLKuang = Slot_BaseAniSpine;
using Pearl_AniMFLKuang = Slot_BaseAniSpine;
using Pearl_AniKuang = Slot_BaseAniSpine;
using Pearl_AniBigWin = Slot_BaseAniSpine;
using Pearl_AniFreeSelect = Slot_BaseAniSpine;
using Pearl_AniFreeResult = Slot_BaseAniSpine;
using Pearl_AniFreeAdd = Slot_BaseAniSpine;

class Pearl_EffectMain : public ChoiceGame_EffectMain {
public:
    explicit Pearl_EffectMain(Slot_BaseMainUILayer* screen);

    // The symbol has landed in that column.
    void playItemShowSpeEffect(int column, int symbol, int) override;
    // The pearl of that cell, or the wilds' multiplier, flies to the pearl's.
    void playRuleItemShowEffect(int column, int row, int symbol) override;
    // It shines on its cell.
    void playPearlSymbolEffect(int column, int row);

protected:
    Slot_BaseIcon* NewIcon() override;

private:
    enum PearlKind { kPearlLands = CellEffects::kFirstOwnKind, kPearlShines };
    void ShowPearlLanding(int cell);
    void playPearlEffect(int column, int row) { FlyToMultiple(GetPos(column, row)); }
    void playWildEffect();
    void FlyToMultiple(const Vec2& from);
};

}  // namespace SLOTCOMMON_NS
