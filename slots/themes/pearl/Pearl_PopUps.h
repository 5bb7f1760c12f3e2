// Pearl's choice among seven dragons, and the result of its free games.
#pragma once

#include "slots/families/choice/ChoiceGame_PopUps.h"
#include "slots/themes/pearl/Pearl_Style.h"

namespace SLOTCOMMON_NS {

// The card in the middle is the mystery: it turns over to show what the room has drawn.
class Pearl_EffectFreeGameEnter : public ChoiceGame_Choice {
public:
    explicit Pearl_EffectFreeGameEnter(Slot_BaseMainUILayer* screen)
        : ChoiceGame_Choice(screen, PearlStyle(), 300) {}

protected:
    void Decorate() override;
    void Choose(int offer) override;
    void ShowOutcome(int freeGames) override;

private:
    void AddDragon(int offer);
    void ChooseAsRecorded();
    void CallBackRandomDragous(int freeGames);
    void PlayOutcome();
    void CallBackAniSelectEnd();
    void CallBackSelectFreeEnd() { Close(); }

    std::vector<RefPtr<ExSkeletonAnimation>> m_vcDragon;
    WeakRef<ExSkeletonAnimation> m_pOutcome, m_pMysteryCard;
    WeakRef<Node> m_pMysteryButton, m_pMysteryCaption;
};

using Pearl_EffectAddFreeGame = ChoiceGame_AddFreeGame;

class Pearl_EffectFreeGameWin : public ChoiceGame_Win<Slot_BaseEffectFreeGameWin> {
public:
    Pearl_EffectFreeGameWin(Slot_BaseMainUILayer* screen, int spins, int64_t win, float seconds)
        : ChoiceGame_Win(screen, spins, win, seconds, PearlStyle()) {}
    Slot_PopUpStyle Style() const override;
};

}  // namespace SLOTCOMMON_NS
