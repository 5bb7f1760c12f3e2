// What Fmyc shows above its reels: wins, scatters with their numbers, and the wilds.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/threepots/ThreePotsEffects.h"
#include "slots/themes/fmyc/FmycProtocol.h"

namespace SLOTCOMMON_NS {

using Fmyc_AniTuoWei = Slot_BaseAniSpine;
using Fmyc_AniBonus = Slot_BaseAniSpine;

// What flies: a scatter's coins to their pot, a new wild to its cell, and extra spins to the counter.
using Fmyc_EffectScatter = ScatterCoins;
using Fmyc_EffectWild = TrailFlight;
using Fmyc_EffectAddSpin = TrailFlight;

// It stands in the middle of the window. Scatters and wilds are unseen until the screen's entrance calls for
// them. Wilds are seen in front of rolling reels, so without their skeleton they are pictures.
class Fmyc_EffectMain : public ThreePotsEffects {
public:
    explicit Fmyc_EffectMain(Slot_BaseMainUILayer* screen);
    static CellEffectsStyle Style();

    void playItemShowEffect(int column, int symbol) override;

    // --- scatters
    void addScatterEff(int colour, int cell) override { AddScatter(colour, cell, {}); }
    void removeScatterEff();
    void appearScatterEffAni() { m_pScatters->runAction(FadeIn::create(0.4f)); }

    // --- wilds, on the cells that are 1
    void addWildEff(std::span<const int32_t> wilds);
    void gameBeginFlyWild(std::span<const int32_t> marks);
    void gameBeginUpWild();
    void hideSmallWildEff() { m_pFlights->removeAllChildren(); }
    void removeWildEffect();
    void appearWildEffAni() { m_pWildClip->runAction(FadeIn::create(0.4f)); }

protected:
    void LandScatter(int colour, int cell) override;

private:
    void AddScatter(int colour, int cell, const Clip& landing);
    void ShowExtraSpins(int cell, int spins);
    void ShowValue(int cell, int value);
    // The one that is there, or a new one.
    ExSkeletonAnimation* WildOn(int cell);
    void showSmallWildEff(int cell);

    RefPtr<CellEffects> m_pScatters;
    RefPtr<Node> m_pWildClip, m_pValues, m_pFlights;
    std::array<WeakRef<ExSkeletonAnimation>, ThreePots::kCells> m_wilds;
};

namespace Fmyc {
// How small things fly: a little to the side and up first, and then in an arc.
TrailFlight::Curve ArcBetween(const Vec2& from, const Vec2& to);
}  // namespace Fmyc

}  // namespace SLOTCOMMON_NS
