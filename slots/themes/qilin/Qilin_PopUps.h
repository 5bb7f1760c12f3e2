// What covers Qilin's screen: the pop-ups of free games, their coins, and the rules.
#pragma once

#include "slots/effects/FeaturePopUps.h"
#include "slots/effects/Flights.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// The values of the scatters fly onto the number of games, or onto their multiplier.
class Qilin_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    Qilin_EffectFreeGameEnter(Slot_BaseMainUILayer* screen, int spins, std::vector<int> values)
        : Slot_BaseEffectFreeGameEnter(screen, spins), m_vcValue(std::move(values)), m_iCount(spins) {}
    Slot_PopUpStyle Style() const override;
    // Where one of so many scatters stands, from the middle of the window.
    static Vec2 PlaceOfScatter(int index, int count);

protected:
    void Decorate() override;
    void OnLeave() override { FadeDimmer(0, 0.3f); }

private:
    float SecondsToButton() const;
    void FlyScatter(int index);
    void AddGames(int games);
    void RaiseMultiple();
    // The label shows the text and bounces.
    void Announce(Label* label, const std::string& text, float scale, const char* flash, const Vec2& place);

    const std::vector<int> m_vcValue;
    int64_t m_iCount;
    int m_iMultiple = 1;
    WeakRef<Label> m_pCountLabel, m_pMultipleLabel;
};

// Nothing opens it: scatters add their games on the counter.
class Qilin_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;
};

class Qilin_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

// They set off after a fixed time.
class Slot_QiLinEffectFlyGoldNew : public Slot_BaseEffectFlyGoldNew {
public:
    using Slot_BaseEffectFlyGoldNew::Slot_BaseEffectFlyGoldNew;
    void onEnter() override;
};

class Qilin_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Qilin_RuleUILayer(Slot_BaseMainUILayer* screen);
};

}  // namespace SLOTCOMMON_NS
