// What Rivo shows above its reels.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/pots/Slot_PotGameEffects.h"

namespace SLOTCOMMON_NS {

namespace Rivo {
constexpr const char* kPotSkeleton = "slot_JPrewardEff_lanterns47";  // also of the bonus game
}

using Rivo_AniWild = Slot_BaseAniSpine;
using Rivo_AniScatter = Slot_BaseAniSpine;
using Rivo_AniKuang = Slot_BaseAniSpine;
using Rivo_Ani5OfAKind = Slot_BaseAniSpine;
using Rivo_AniFreeSpins = Slot_BaseAniSpine;
using Rivo_AniYouWin = Slot_BaseAniSpine;
using Rivo_AniJackpot = Slot_BaseAniSpine;
using Rivo_AniBonus = Slot_BaseAniSpine;
using Rivo_AniFuWa = Slot_BaseAniSpine;
using Rivo_AniDragon = Slot_BaseAniSpine;
using Rivo_AniLobby = Slot_BaseAniSpine;
using Rivo_AniIcon = Slot_BaseAniSpine;

// Four bats that fly from a wild to the pot.
class Rivo_EffectWild : public PZGameLayer {
public:
    Rivo_EffectWild(const Vec2& start, const Vec2& end, std::function<void()> onArrival)
        : m_ptStart(start), m_ptEnd(end), m_onArrival(std::move(onArrival)) {}
    void onEnter() override;

private:
    const Vec2 m_ptStart, m_ptEnd;
    const std::function<void()> m_onArrival;
};

class Rivo_EffectMain : public Slot_PotGameEffects {
public:
    explicit Rivo_EffectMain(Slot_BaseMainUILayer* screen);
    // The column's wilds, which send their bats, or its scatters, which play that animation.
    void playItemShowSpeEffect(int column, int symbol, int animation) override;

protected:
    Slot_BaseIcon* NewIcon() override;

private:
    // The first flight to arrive takes the others with it.
    void EndFlights();
};

class Rivo_EffectEnter : public Slot_PotGameSplash {
public:
    explicit Rivo_EffectEnter(Slot_BaseMainUILayer* screen)
        : Slot_PotGameSplash(screen, "lanterns47_tc_bg_M.png") {}

protected:
    void FillPanel() override;
};

}  // namespace SLOTCOMMON_NS
