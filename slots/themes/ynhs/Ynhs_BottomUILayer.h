// The bottom bar of Ynhs: it tells what each line has won, and collects the coins of the board.
#pragma once

#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"
#include "slots/framework/rules/SlotPrizes.h"

namespace SLOTCOMMON_NS {

class Ynhs_BottomUILayer : public Slot_BaseVerticalBottomUILayer {
public:
    explicit Ynhs_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseVerticalBottomUILayer(screen, {.spinSound = "ynhs_bonus_spin", .tipSize = 28}) {}

    void setSpinTips(int kind, const Slot_BasePrizeLine* line) override;

    struct LineWin {
        std::string text;
        int symbol = -1, count = 0;  // they stand before the text, if there is one
    };
    // A line or the ways of a symbol, as the rule file's LINE_MODE has it.
    static LineWin DescribeWin(const Slot_BasePrizeItem& item, int lineMode, int64_t stake);
    // One of the lines that the rules have found, in place of the word "win".
    void ShowOneLineWin(int index);
    void HideOneLineWin();

    // The word on that cell's coin flies into the bar, which adds the coins. `done` comes so many seconds
    // later; at once if the coin has no word.
    void MoveBonusLabel(int cell, int worth, int64_t coins, float delay, std::function<void()> done);

private:
    enum LineText {
        kWins,
        kWinsTimes,
        kWinsInAll,
        kLineTimes,
        kLine,
        kWinsTimesMultiplied,
        kWinsMultiplied,
        kLineMultiplied
    };
    // All is so many times one, and then multiplied by the wilds.
    struct LineAmounts {
        int64_t one = 0, all = 0, times = 1;
        int multiple = 1, line = 0;
    };

    static std::string OneLineWinText(LineText type, const LineAmounts& win);
    static LineWin DescribeLine(int index);
    void PlayBonusWinEffect(int worth, int64_t coins);

    WeakRef<Node> m_pOneLineNode;
};

}  // namespace SLOTCOMMON_NS
