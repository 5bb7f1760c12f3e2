// What covers Rivo2's screen: respins begin and end, a jackpot is won, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

namespace Rivo2 {
constexpr const char *kTransitionSkeleton = "slot_transition_Eff_dfdcg",
                     *kTransitionSound = "rivo2_trans_mainrespin";
constexpr const char *kSettlementSkeleton = "slot_settlement_Eff_dfdcg",
                     *kSettlementFont = "slot_dfdcg_tc_num.fnt";
constexpr const char* kSettlementBox = "slot_dfdcg_tc_dk_x.png";
}  // namespace Rivo2

// The respin board comes while it leaves. Reports FreeGameEnterTipExit.
class Rivo2_EffectRespinEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void OnChange() override;
    void Report() override;
};

// The coins times the bet make the win.
class Rivo2_EffectRespinWin : public Slot_BaseEffectFreeGameWin {
public:
    Rivo2_EffectRespinWin(Slot_BaseMainUILayer* screen, int64_t coins, int64_t bet, int64_t win,
                          float seconds)
        : Slot_BaseEffectFreeGameWin(screen, 0, win, seconds), m_llCoins(coins), m_llBet(bet) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnLeave() override;

private:
    const int64_t m_llCoins, m_llBet;
};

// Its kind is one of the game of picking. Reports CallBackAniBonusEnd.
class Rivo2_EffectBonusWin : public Slot_BaseEffectBonusWin {
public:
    using Slot_BaseEffectBonusWin::Slot_BaseEffectBonusWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Report() override;
};

class Rivo2_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Rivo2_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
