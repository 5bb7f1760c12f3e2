// What Csfff shows above its reels.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

namespace Csfff {
inline std::string Skeleton(const std::string& name) { return "eff_spine_slot_csfff_" + name; }
}  // namespace Csfff

using Csfff_AniScatter = Slot_BaseAniSpine;
using Csfff_AniWild = Slot_BaseAniSpine;
using Csfff_AniFeatureWild = Slot_BaseAniSpine;
using Csfff_AniPyb = Slot_BaseAniSpine;
using Csfff_AniItem3 = Slot_BaseAniSpine;
using Csfff_AniItem4 = Slot_BaseAniSpine;
using Csfff_AniItem5 = Slot_BaseAniSpine;
using Csfff_AniItem6 = Slot_BaseAniSpine;
using Csfff_AniItem7 = Slot_BaseAniSpine;
using Csfff_AniItem8 = Slot_BaseAniSpine;
using Csfff_AniItem9 = Slot_BaseAniSpine;
using Csfff_AniItem10 = Slot_BaseAniSpine;
using Csfff_AniKuang = Slot_BaseAniSpine;
using Csfff_AniFortune = Slot_BaseAniSpine;
using Csfff_AniLobby = Slot_BaseAniSpine;
using Csfff_AniBat = Slot_BaseAniSpine;
using Csfff_AniBigWin = Slot_BaseAniSpine;

class Csfff_EffectMain : public Slot_BaseEffectMain {
public:
    explicit Csfff_EffectMain(Slot_BaseMainUILayer* screen);

    // Scatters or wilds land in a column.
    void playItemShowSpeEffect(int column, int symbol, int) override;
    // What the reels show there wins, in the light frame.
    void ShowWin(const SlotCells& cells) override;
    void playRuleItemShowEffect(int column, int row, int symbol) override;
    // A pay line with its win, and the lamps at its ends. Other prizes have negative numbers.
    void playRuleLineEffect(int line, int64_t win) override;
    void playRuleCircleEffect(int line) override;
    // The column turns into feature wilds.
    void playColLightEffect(int column) override;

protected:
    Slot_BaseIcon* NewIcon() override;

private:
    // Plays the symbol's skeleton, cut to its cell, in place of the reel's picture.
    void PlayInCell(int cell, int symbol, int animation);
};

}  // namespace SLOTCOMMON_NS
