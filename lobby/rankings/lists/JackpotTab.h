// What the two tabs of jackpots have in common.
#pragma once

#include "lobby/rankings/lists/RankTab.h"

// Its rows have replays, which the window starts.
class JackpotTab : public RankTab {
public:
    using RankTab::RankTab;

    void CallBackRePlay(const SlotJakpotRankingInfo* row);
    void CallBackCGameRePlay(const SlotJakpotRankingInfo* row);

protected:
    void AddJackpotRow(const SlotJakpotRankingInfo& info, int index);
    // Before the window hears of it.
    virtual void NoteReplay(const SlotJakpotRankingInfo& row, bool isScriptGame) = 0;
};
