// What covers Vegas's screen as its features begin and end.
#pragma once

#include "slots/effects/FeaturePopUps.h"

namespace SLOTCOMMON_NS {

// --- free games

class Vegas_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Vegas_EffectAddFreeGame : public Slot_BaseEffectAddFreeGame {
public:
    using Slot_BaseEffectAddFreeGame::Slot_BaseEffectAddFreeGame;
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
};

class Vegas_EffectFreeGameWin : public Slot_BaseEffectFreeGameWin {
public:
    Vegas_EffectFreeGameWin(Slot_BaseMainUILayer* screen, int spins, int64_t win)
        : Slot_BaseEffectFreeGameWin(screen, spins, win, 4.8f) {}
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void OnCounted() override;

private:
    void AddSpins();
};

// --- the other features. These close half a second after a tap on their button.

class Vegas_FeatureWin : public Slot_BaseEffectBonusWin {
public:
    Vegas_FeatureWin(Slot_BaseMainUILayer* screen, int64_t win)
        : Slot_BaseEffectBonusWin(screen, 0, win, 8) {}
    Slot_PopUpStyle Style() const override;
    void OnClickGet(Ref*) override;

private:
    bool m_bClicked = false;
};

// The pick bonus: its amount, times the multiplier that has been picked twice.
class Vegas_EffectBonusWin : public Vegas_FeatureWin {
public:
    Vegas_EffectBonusWin(Slot_BaseMainUILayer* screen, int multiplier, int64_t amount);
    void OnClickGet(Ref* sender) override;

protected:
    void Decorate() override;
    void Begin() override { CloseIn(4.8f); }

private:
    const int m_iMultiplier;
    const int64_t m_llAmount;
};

// Reports CallBackEnterReSpinGame.
class Vegas_EffectRespinEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override;

protected:
    void Report() override;
};

// Reports CallBackGreadJpEnd.
class Vegas_EffectGrandJp : public Vegas_FeatureWin {
public:
    using Vegas_FeatureWin::Vegas_FeatureWin;

protected:
    void Decorate() override;
    void Begin() override { CloseIn(6); }
    void Report() override;
};

// Counts from the GRAND, if that is part of the total. Each multiplier cell counts two; with any, the total
// is shown as a sum. Reports CallBackRespinWinEnd.
class Vegas_EffectRespinWin : public Vegas_FeatureWin {
public:
    Vegas_EffectRespinWin(Slot_BaseMainUILayer* screen, int64_t total, int64_t grand, int multiplierCells);
    Slot_PopUpStyle Style() const override;

protected:
    void Decorate() override;
    void ShowAmount(int64_t withoutGrand) override;
    void OnCounted() override;
    void Report() override;

private:
    void AddTotal();
    void AddSum();
    void AddGrand();

    const int64_t m_llGrand;
    const int m_iMultiplier;  // 0 is none
    WeakRef<Label> m_pBaseLabel;
};

}  // namespace SLOTCOMMON_NS
