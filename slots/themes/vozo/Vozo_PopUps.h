// Vozo's choice among five dragons, and the results of its free games and its pick.
#pragma once

#include <map>

#include "slots/families/choice/ChoiceGame_PopUps.h"
#include "slots/themes/vozo/Vozo_Style.h"

namespace SLOTCOMMON_NS {

class Vozo_EffectFreeGameEnter : public ChoiceGame_Choice {
public:
    explicit Vozo_EffectFreeGameEnter(Slot_BaseMainUILayer* screen)
        : ChoiceGame_Choice(screen, VozoStyle(), 280) {}

protected:
    void Decorate() override;
    void Choose(int offer) override;
    void ShowOutcome(int freeGames) override;

private:
    void AddCard(int offer);
    // The dragon of the option rises, and then its fire fills the screen.
    void CallBackAniSelectEnd();
    void scheduleSelectEnd();
    void CallBackSelectFreeEnd() { Close(); }
    // Plays it once, and goes on so many seconds before its end.
    void PlayThen(ExSkeletonAnimation* skeleton, const Clip& clip, float early,
                  void (Vozo_EffectFreeGameEnter::*next)());

    const Vozo_Option* m_pOption = nullptr;                // null too if the room has named an unknown one
    std::map<int, RefPtr<ExSkeletonAnimation>> m_dragons;  // by their free games
    WeakRef<ExSkeletonAnimation> m_pSelector;
};

using Vozo_EffectAddFreeGame = ChoiceGame_AddFreeGame;

class Vozo_EffectFreeGameWin : public ChoiceGame_Win<Slot_BaseEffectFreeGameWin> {
public:
    Vozo_EffectFreeGameWin(Slot_BaseMainUILayer* screen, int spins, int64_t win, float seconds)
        : ChoiceGame_Win(screen, spins, win, seconds, VozoStyle()) {}
    Slot_PopUpStyle Style() const override;

protected:
    void AddTitle(Node* content) override;
};

class Vozo_EffectBonusWin : public ChoiceGame_Win<Slot_BaseEffectBonusWin> {
public:
    Vozo_EffectBonusWin(Slot_BaseMainUILayer* screen, int jackpot, int64_t win, float seconds)
        : ChoiceGame_Win(screen, jackpot, win, seconds, VozoStyle()) {}
    Slot_PopUpStyle Style() const override;

protected:
    void AddTitle(Node* content) override;
};

}  // namespace SLOTCOMMON_NS
