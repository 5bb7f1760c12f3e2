// What Cfzy shows above its boards.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

class Cfzy_RollerLayer;

using Cfzy_AniBigWin = Slot_BaseAniSpine;
using Cfzy_AniWild = Slot_BaseAniSpine;
using Cfzy_AniKuang = Slot_BaseAniSpine;
using Cfzy_AniBonusKuang = Slot_BaseAniSpine;
using Cfzy_AniChangeTips = Slot_BaseAniSpine;
using Cfzy_AniRewardStar = Slot_BaseAniSpine;
using Cfzy_AniBonusBoom = Slot_BaseAniSpine;
using Cfzy_AniLobby = Slot_BaseAniSpine;
using Cfzy_AniBonusCounts = Slot_BaseAniSpine;
using Cfzy_AniJackpot = Slot_BaseAniSpine;

// It has two layers. The lower one is emptied with each win and line; the upper one, with scatters and
// frames, when the reels start again. While the block is there, what is shown on its middle cell is big.
class Cfzy_EffectMain : public Slot_BaseEffectMain {
public:
    Cfzy_EffectMain(Slot_BaseMainUILayer* screen, Cfzy_RollerLayer* rollers);

    // --- wins
    // The symbol and its frame.
    void ShowWinningCell(int cell, int symbol);
    void RemoveWinFrames() { m_pUpper->RemoveKind(CellEffects::kWinFrame); }
    void playBigWinEffect(float seconds) override;
    void RemoveBigWin() { Remove(m_pBigWin); }

    // --- scatters, by the numbers of their animations
    enum ScatterMotion { kScatterPays = 1, kScatterRests = 2, kScatterLands = 3 };
    void ShowScatter(int cell, ScatterMotion motion);
    // A wild can land like them.
    void ShowLandedWild(int cell);
    void playColLightEffect(int column) override;
    void removeColLightEffect() override { Remove(m_pColumnLight); }

    // --- bonus symbols
    enum BonusStage { kBonusWins, kBonusLands, kBonusIsCollected };
    void playItemBonusEffect(int cell, int value, BonusStage stage);
    void playItemBonusFrameLightEffect(int cell);
    // The symbol's effect hides the coin that its picture carries.
    void ShowActivityCoin(int cell);
    void RemoveActivityCoins() { m_pUpper->RemoveKind(kActivityCoin); }

    // --- the bonus game
    // On the last empty cell.
    void playColLightBonusEffect(int cell);
    void RemoveColLightBonusEffect() { m_pUpper->RemoveKind(kLastCellLight); }
    void playSpeedLineEffect(int cell);
    void RemoveSpeedLine() { m_pUpper->RemoveKind(kSpeedLine); }
    // On the counter of respins, which is full again.
    void ShowChangeTips();
    void playBeforeGrandEffect();

    // From now on the jackpots shine every few seconds.
    void SetJPFrameEffect();
    // The upper layer.
    void removeSprItemEffect() { m_pUpper->Clear(); }

protected:
    Slot_BaseIcon* NewIcon() override;
    Slot_BaseIcon* ReelIcon(int cell) override;

private:
    enum Kind {
        kBonusShine = CellEffects::kFirstOwnKind,
        kBonusFrame,
        kActivityCoin,
        kLastCellLight,
        kSpeedLine
    };

    static void Remove(WeakRef<Node>& effect);
    bool IsBig(int cell) const;
    void playItemShowEffect(int cell, int symbol, bool isBig);
    void FadeInOnCell(int cell, Kind kind, int animation);
    void CreateChangeTips();
    void playBeforeGrandLightningEffect(float);
    void ScheduleSetJPFrameEffect(float);

    const WeakRef<Cfzy_RollerLayer> m_pRollers;
    RefPtr<CellEffects> m_pUpper;
    WeakRef<Node> m_pBigWin, m_pColumnLight, m_pChangeTips, m_pGrandFrame, m_pJackpotShine;
};

}  // namespace SLOTCOMMON_NS
