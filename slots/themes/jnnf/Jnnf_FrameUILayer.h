// What surrounds Jnnf's reels: three pots, four jackpots, and the symbols that the bet has upgraded.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/threepots/ThreePotsFrame.h"

namespace SLOTCOMMON_NS {

namespace Jnnf {
constexpr const char *kPotSkeleton = "eff_spine_jnnf_jbp", *kRespinSkeleton = "eff_spine_jnnf_respinUI";
// Reels and pots stand so much higher in a window that isn't tall.
inline float BoardLift() { return ThreePots::IsTall() ? 0 : 80; }
}  // namespace Jnnf

using Jnnf_AniUpSymbol = Slot_BaseAniSpine;

// It flashes when its symbol changes.
class Jnnf_ItemIcon : public Slot_BaseIcon {
public:
    void onEnter() override;
    void setIcon(int id) override;

private:
    WeakRef<Jnnf_AniUpSymbol> m_pAni;
};

// A pot's level is a moment of its one animation, at which it stands still.
class Jnnf_FrameUILayer : public ThreePotsFrame {
public:
    explicit Jnnf_FrameUILayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    void setItemValue(int betIndex) override;
    // At the room's level.
    void beginPenLevel(int pot);
    // All three count from the room's levels, and look as they did.
    void resetPotInfo() { std::ranges::copy(Pots().potLevel, m_iPotLevel.begin()); }

    // --- full pots. The red one ends with the screen's CallBackEnterBonusGame; all are gone while an ox game
    // runs.
    void playEnterBonusEffect() override;
    void EnterBonusEffect(float);
    void exitBonusChange(float) { m_pPotRoot->setVisible(false); }
    void playEnterJinNiuEffect();
    void showFreeGameView(bool inOxGame) override;
    void setJBPappear();
    void resetPenSize() override;

protected:
    void runAniPotUpLevel(int pot, int from, int to) override;

private:
    void AddPanel();
    void AddJackpots();
    // The jackpots make room for the tallest board.
    void setJPSsmall(bool small);
    void PosePot(int pot, int level);
    // It rises to the brim, and closes a second later.
    void Burst(int pot);
    void playExploreAniByType(int pot);
    void setJBPDisappear(int pot);

    WeakRef<Node> m_pPotRoot;
    WeakRef<ExSkeletonAnimation> m_pRespinFrame, m_pAllUp;
    std::array<WeakRef<Node>, kJackpotLevels> m_pPlate;
    std::array<int, ThreePots::kPots> m_iPose = {};  // the level at which each has last stood
};

}  // namespace SLOTCOMMON_NS
