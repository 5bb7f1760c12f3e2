// What Tgrc shows on its cells.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

using Tgrc_AniSymbol_0 = Slot_BaseAniSpine;
using Tgrc_AniSymbol_3 = Slot_BaseAniSpine;
using Tgrc_AniSymbol_4 = Slot_BaseAniSpine;
using Tgrc_AniSymbol_5 = Slot_BaseAniSpine;
using Tgrc_AniSymbol_6 = Slot_BaseAniSpine;
using Tgrc_AniSymbol_7 = Slot_BaseAniSpine;
using Tgrc_AniSymbol_8 = Slot_BaseAniSpine;
using Tgrc_AniSymbol_9 = Slot_BaseAniSpine;
using Tgrc_AniSymbol_10 = Slot_BaseAniSpine;
using Tgrc_AniSymbol_11 = Slot_BaseAniSpine;
using Tgrc_AniSymbol_XC = Slot_BaseAniSpine;
using Tgrc_AniKuang = Slot_BaseAniSpine;

// Each candy is a skeleton from its landing until the next fall.
class Tgrc_EffectMain : public Slot_BaseEffectMain {
public:
    explicit Tgrc_EffectMain(Slot_BaseMainUILayer* screen) : Slot_BaseEffectMain(screen, Style()) {}
    static CellEffectsStyle Style();

    // A candy lands; the value is that of a bonus candy.
    void playItemShowSpeEffect(int cell, int symbol, int value) override;
    // It wins, in a frame; and it bursts.
    void ShowSymbolItemAni(int symbol, int cell);
    void playItemShowEliminateEffect(int cell);
    // The scatter has won free games.
    void ShowScatterPay(int cell);
    // A bonus candy gives its value away.
    void playItemShowBounsEffect(int cell, int value);
    // The win of a grid.
    void playDeFen(int64_t amount);

private:
    // Null for a candy that has no skeleton.
    ExSkeletonAnimation* ShowCandy(int cell, int symbol, const Motion& motion);
    Node* ShowBonusCandy(int cell, int value, const Clip& clip);
};

}  // namespace SLOTCOMMON_NS
