// What covers Jjbx's screen: its opening, the result of a feature, a jackpot, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/families/pots/Slot_PotGameEffects.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Jjbx_EffectEnter : public Slot_PotGameSplash {
public:
    explicit Jjbx_EffectEnter(Slot_BaseMainUILayer* screen)
        : Slot_PotGameSplash(screen, "jjbx_frame_M.png") {}

protected:
    void FillPanel() override;
};

// Points times the bet, and in free games what the lines have won. Nothing runs up, and it goes by itself.
class Jjbx_EffectRespinGameWin : public Slot_BaseEffectFreeGameWin {
public:
    enum Kind { kStepUpPage = 0, kFreeGamesPage = 1 };  // also its animation
    Jjbx_EffectRespinGameWin(Slot_BaseMainUILayer* screen, int64_t points, int64_t bet, int64_t lineWins,
                             Kind kind);
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void Begin() override;
    SkeletonStages AppearStages() override;

private:
    // The number of a line of the sum, from 1 on, and the word for it.
    void AddRow(int row, int64_t value, Slot_PopUpStyle::Number look);
    void FlyToTotal();
    // Only the total stays.
    void changeAniYouWin();

    const int64_t m_llPoints, m_llBet, m_llLineWins;
    const Kind m_kind;
    std::vector<WeakRef<Node>> m_rows;
};

// Reports CallBackGetAllBonusMoney.
class Jjbx_EffectBonusWin : public Slot_BaseEffectBonusWin {
public:
    using Slot_BaseEffectBonusWin::Slot_BaseEffectBonusWin;
    Slot_PopUpStyle Style() const override;

protected:
    void OnCounted() override;
    void Report() override;
};

class Jjbx_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Jjbx_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
