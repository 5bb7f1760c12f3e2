// The main screen of line games that have a bonus game beside their free spins.
#pragma once

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

// Shows all winning lines together, then the big win, and when nothing else follows, the lines in turn. Its
// effects are a Slot_BaseEffectMain.
class Slot_LineGameUILayer : public Slot_BaseMainUILayer {
public:
    void doShowAllLineEffect(float) override;
    void doShowBigWinEffect(float) override;
    void CallBackEndBigWin() override;
    void doCheckNextDothing(float) override;
    void doShowOneLineEffect(float) override;

protected:
    // A request of this kind tells the room what the player has done in a bonus game.
    static constexpr int kBonusRequest = 2;

    struct LineHabits {
        std::string smallWinSound = "game_smallwin", midWinSound = "game_midwin";
        bool soundsWithoutLines = true;  // a win that no line shows has its sound and its time too
        float secondsEach = 3;           // of a line in its turn
        bool singleLineWaits = false;    // for its turn; otherwise it's shown at once
        bool cheersFiveOfAKind = true;
    };
    explicit Slot_LineGameUILayer(LineHabits habits);

    // --- hooks of a theme
    virtual void ShowSpinWin() { PayWin(1); }
    virtual void ShowWinningCells(const SlotCells& cells);
    // The lines and the big win have been shown.
    virtual void AfterWins() { doAllAniEffectEnd(0); }
    bool HasUnfinishedBonusGame() override { return HasWonBonusGame(); }
    // What the bars say once the player is there, and a word on the rules the first time.
    void GreetPlayer();
    void PointAtRules();
    void PlayWinSound() const;
    void AddFreeSpinWin();  // to the bar's total

private:
    const LineHabits m_lineHabits;
};

}  // namespace SLOTCOMMON_NS
