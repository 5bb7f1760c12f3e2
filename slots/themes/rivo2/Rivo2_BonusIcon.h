// The coins of Rivo2's game of picking.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/effects/Slot_BaseBonusIcon.h"

namespace SLOTCOMMON_NS {

// Its game hears when it has turned.
class Rivo2_BonusIcon : public Slot_BaseBonusIcon {
public:
    void funcRotation1() override;

protected:
    Rivo2_BonusIcon(Slot_BaseBonusGameLayer* game, std::string idle)
        : Slot_BaseBonusIcon(game), m_strIdle(std::move(idle)) {}
    void CreateFace() override;
    void Turn(int item, const Motion& motion);
    void Play(const Motion& motion) { PlayMotion(m_pAni.get(), motion); }

private:
    const std::string m_strIdle;
    WeakRef<ExSkeletonAnimation> m_pAni;
};

// A small one shows a jackpot.
class Rivo2_BonusIconS : public Rivo2_BonusIcon {
public:
    explicit Rivo2_BonusIconS(Slot_BaseBonusGameLayer* game) : Rivo2_BonusIcon(game, "idle_coin") {}
    using Rivo2_BonusIcon::rotation;
    // So many have shown that item before.
    void rotation(int item, int before);
    void winning(int item) override;
    // Another one has been turned that has the same.
    void ShowTwin(int before) { Play({.loop = LoopAfter(before)}); }
    // The game is over, and it has lost unless it has one of these.
    void pauseEff(std::span<const int> won);

private:
    std::string Animation(const char* what) const;
    Clip LoopAfter(int before) const;
};

// A big one shows whether the DOUBLE GRAND joins the game.
class Rivo2_BonusIconM : public Rivo2_BonusIcon {
public:
    static constexpr int kDoubleGrandJoins = 1;
    explicit Rivo2_BonusIconM(Slot_BaseBonusGameLayer* game) : Rivo2_BonusIcon(game, "B_idle") {}
    void rotation(int mark) override;
    void pauseEff(int mark);

private:
    std::string Mark() const { return m_iValue <= kDoubleGrandJoins ? "PU" : "DP"; }
};

}  // namespace SLOTCOMMON_NS
