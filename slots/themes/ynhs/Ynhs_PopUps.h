// What covers the screen of Ynhs: free games begin, grow and end, a bonus game ends, a jackpot is won.
#pragma once

#include "slots/effects/FeaturePopUps.h"

namespace SLOTCOMMON_NS {

class Ynhs_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void OnLeave() override;
    void OnChange() override;
};

// After a while the new games fly to their counter.
class Ynhs_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;

private:
    void FlyToCounter();
};

// The three that count a win up. A burst of its own animation ends each count.
class Ynhs_CountingPopUp : public Slot_BaseEffectFreeGameWin {
protected:
    struct Ending {
        const char* burst;
        bool stopsMusic, stopsSounds;
        float lastSwing = 1;  // of its button
    };
    Ynhs_CountingPopUp(Slot_BaseMainUILayer* screen, int spins, int64_t win, float seconds,
                       const Ending& ending)
        : Slot_BaseEffectFreeGameWin(screen, spins, win, seconds), m_ending(ending) {}

    // Of a skeleton whose animations begin with that word.
    Slot_PopUpStyle CountingStyle(const char* skeleton, const std::string& word = {}) const;
    // With a button, and a way back to the reels.
    Slot_PopUpStyle ResultStyle(const char* skeleton, const Slot_PopUpStyle::Layer& transition) const;
    void ShowEffectAfterStopped();
    void FadeDimmerOut();

    void OnCounted() override;

private:
    const Ending m_ending;
};

class Ynhs_EffectFreeGameWin : public Ynhs_CountingPopUp {
public:
    Ynhs_EffectFreeGameWin(Slot_BaseMainUILayer* screen, int spins, int64_t win)
        : Ynhs_CountingPopUp(screen, spins, win, 7, {"free", true, true, 1.1f}) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnLeave() override;
    void OnChange() override;
};

class Ynhs_EffectBonusWin : public Ynhs_CountingPopUp {
public:
    Ynhs_EffectBonusWin(Slot_BaseMainUILayer* screen, int64_t win)
        : Ynhs_CountingPopUp(screen, 0, win, 7, {"bonus", true, false, 1.02f}) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override { m_pButton->setTouchEnabled(m_llWinMoney > 0); }
    void OnChange() override;
    void Report() override;
};

// It has no button.
class Ynhs_EffectJackpot : public Ynhs_CountingPopUp {
public:
    Ynhs_EffectJackpot(Slot_BaseMainUILayer* screen, int64_t win, bool isMajor)
        : Ynhs_CountingPopUp(screen, 0, win, isMajor ? 8 : 7, {NameOf(isMajor), false, true}),
          m_bMajor(isMajor) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Begin() override;
    void OnLeave() override;
    void Report() override;

private:
    static const char* NameOf(bool isMajor) { return isMajor ? "major" : "grand"; }

    const bool m_bMajor;
};

}  // namespace SLOTCOMMON_NS
