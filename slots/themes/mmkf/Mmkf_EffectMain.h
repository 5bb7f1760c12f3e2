// What Mmkf shows above its reels.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

using Mmkf_Ani5OfAKind = Slot_BaseAniSpine;
using Mmkf_AniYouWin = Slot_BaseAniSpine;
using Mmkf_AniNumExposure = Slot_BaseAniSpine;
using Mmkf_AniFreeGameTime = Slot_BaseAniSpine;
using Mmkf_AniFreeLight = Slot_BaseAniSpine;

// An animation of a symbol.
class Mmkf_AniIcon : public Slot_BaseAniSpine {
public:
    Mmkf_AniIcon(int symbol, int animation);
};

// Wilds and scatters that have landed outlast the wins, which are shown in their place meanwhile. In free
// games the wilds stay from spin to spin. An effect hides the reel's picture only if it has art to show.
class Mmkf_EffectMain : public Slot_BaseEffectMain {
public:
    explicit Mmkf_EffectMain(Slot_BaseMainUILayer* screen);

    // --- on entering: the wilds that the reels begin with, or those of the game that the player has left
    void EnterGameShowWildIcon();
    void ContinuePlayItemShowSpeEffect();

    // --- a wild or a scatter lands; and a scatter that can win nothing is at rest
    void playRuleItemShowSpeEffect(int column, int row, int symbol);
    void ShowScatterIcon(int column, int row);
    void playColLightEffect(int column) override;

    // --- wins
    void ShowWin(const SlotCells& cells) override;
    void playRuleItemShowEffect(int column, int row, int symbol) override;
    void play5OfAKindEffect(float& seconds) override;
    // The wins go; with `all` also what has landed.
    void removeItemEffect(bool all);
    void removeItemEffect() override { removeItemEffect(false); }
    // What wins have stood in for is seen again.
    void ShowWildAndScatterSpeEffect();
    void IsHideEffect(bool hide);  // hides all of them, or shows them again

    // Its skin tells the multiplier; it's named like that too: "2x".
    static ExSkeletonAnimation* CreateWild(int multiple, const Motion& motion);

private:
    bool Holds(int cell, int symbol) const;
    // False if it has no art.
    bool AddWild(CellEffects& layer, int cell, int multiple, const Motion& motion);
    bool AddSymbol(CellEffects& layer, int cell, int symbol, int animation, bool loop, int z = 0);
    void HidePicture(int cell, int symbol);

    RefPtr<CellEffects> m_pWilds, m_pScatters, m_pOverlay;
};

}  // namespace SLOTCOMMON_NS
