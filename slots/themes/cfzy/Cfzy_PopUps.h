// What covers Cfzy's screen: both features begin and end, and jackpots are won.
#pragma once

#include "slots/effects/FeaturePopUps.h"

namespace SLOTCOMMON_NS {

class Cfzy_MainUILayer;

// Takes all touches for the one tick until it calls CallBackUserLoginOK.
class Cfzy_EffectEnter : public PZGameLayer {
public:
    explicit Cfzy_EffectEnter(Slot_BaseMainUILayer* screen);

    void onEnter() override;
    bool onTouchBegan(Touch*, Event*) override { return true; }

private:
    void scheduleEnter(float);

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
};

class Cfzy_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnLeave() override;
};

// It closes as soon as it has appeared, and the new games fly to their counter.
class Cfzy_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    SkeletonStages AppearStages() override;

private:
    void FlyToCounter();
};

// A curtain, behind which the screen changes to a respin board.
class Cfzy_EffectBonusGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    SkeletonStages AppearStages() override;
    void OnLeave() override;
    void Report() override;
};

// Counts for as long as its music plays, unless he touches it.
class Cfzy_CountingPopUp : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;

protected:
    // What they have in common.
    Slot_PopUpStyle CountingStyle() const;
    Slot_PopUpStyle ResultStyle(const char* skeleton, float y, const char* music) const;
    // A burst behind the full amount.
    virtual void ShowEffectAfterStopped() = 0;
    void ShowBurst(const char* skeleton, const char* animation, const Vec2& place);

    void Begin() override;
    void OnCounted() override;
    void OnLeave() override;
};

class Cfzy_EffectFreeGameWin : public Cfzy_CountingPopUp {
public:
    using Cfzy_CountingPopUp::Cfzy_CountingPopUp;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void ShowEffectAfterStopped() override;
    void OnLeave() override;
    void Report() override;
};

class Cfzy_EffectBonusGameWin : public Cfzy_CountingPopUp {
public:
    using Cfzy_CountingPopUp::Cfzy_CountingPopUp;
    Slot_PopUpStyle Style() const override;

protected:
    void ShowEffectAfterStopped() override;
    void Begin() override;
    void OnLeave() override;
    void Report() override;

private:
    static bool EndsReplay();
};

// It has no button.
class Cfzy_JackpotPopUp : public Cfzy_CountingPopUp {
public:
    Slot_PopUpStyle Style() const override;

protected:
    Cfzy_JackpotPopUp(Slot_BaseMainUILayer* screen, int64_t win, bool isGrand)
        : Cfzy_CountingPopUp(screen, 0, win, 58), m_bGrand(isGrand) {}

    void Begin() override;
    void ShowAmount(int64_t amount) override;
    void ShowEffectAfterStopped() override;
    void Report() override;

private:
    const bool m_bGrand;
};

class Cfzy_EffectGrandJP : public Cfzy_JackpotPopUp {
public:
    Cfzy_EffectGrandJP(Slot_BaseMainUILayer* screen, int64_t win) : Cfzy_JackpotPopUp(screen, win, true) {}
};

class Cfzy_EffectMajorJP : public Cfzy_JackpotPopUp {
public:
    Cfzy_EffectMajorJP(Slot_BaseMainUILayer* screen, int64_t win) : Cfzy_JackpotPopUp(screen, win, false) {}
};

}  // namespace SLOTCOMMON_NS
