// The main screen of line games whose wilds fly into a pot, which opens a game of picking for a jackpot.
#pragma once

#include "slots/families/lines/Slot_LineGameUILayer.h"

namespace SLOTCOMMON_NS {

// It opens behind a splash, and its frame is a Slot_PotGameFrame. The theme shows the jackpot and pays it.
class Slot_PotGameUILayer : public Slot_LineGameUILayer {
public:
    void CallBackUserLoginOK() override;
    void doEnterBonusGame(float) override;
    void OnBtnContinueBonusGame(Ref*) override;
    void DidChangeBackMode(bool toBackground) override;

protected:
    Slot_PotGameUILayer(LineHabits habits, std::string bonusMusic);

    // Fills the bars, and covers the screen until the splash calls CallBackUserLoginOK.
    void OpenWith(Node* splash, const std::string& sound);
    // The looks of the reels, and the counter of free spins on the bar; the music is left as it is.
    void ShowFreeSpins(bool on);
    // Free games that go on behind a resumed bonus game get their looks.
    virtual void ShowResumedFreeGame() = 0;
    bool BonusGoesFirst() const override { return true; }

    // --- a jackpot; levels go from 1 to 4
    // Shows the pop-up, and keeps the amount from then on, whatever the room says next.
    void AwardJackpot(Node* popUp, int level, int64_t coins, const std::string& music);
    // The room pays it when it hears that the bonus game is over.
    void ClaimJackpot();
    void ShareJackpot();
    // To the balance, once.
    void PayJackpot() { AddWin(std::exchange(m_llJackpot, 0)); }

    WeakRef<Node> m_pEnterEffect;
    int m_iJackpotLevel = 0;

private:
    const std::string m_strBonusMusic;
    int64_t m_llJackpot = 0;
};

}  // namespace SLOTCOMMON_NS
