// Where the running slot game stands, as this device knows it.
#pragma once

#include <array>
#include <utility>
#include <vector>

#include "framework/framework.h"
#include "slots/framework/logic/SlotProtocol.h"

namespace SLOTCOMMON_NS {

struct Slot_BaseLocalInfo {
    // Instead of a number. In Bingo -2 stands for quick spins.
    enum AutoSpins { kEndless = -1, kUntilFreeGames = -2 };
    // Ends them before they have run out, and says why in the log.
    void EndAutoSpins(const char* reason) {
        if (std::exchange(m_iAutoSpinNum, 0) != 0) log("automatic spins end: %s", reason);
    }

    bool m_bAuthenOK = false;
    bool m_bBaseInfoOK = false;  // with the first one the end of loading
    int m_iBetIndex = 0;
    int m_iResultBetIndex = 0;    // of the last result; the player may have chosen another bet since
    int m_iUnLockBetIndex = -1;   // the highest bet that the player may choose; -1: not known yet
    int m_iWildMultiple = 0;      // of the last result
    int m_iAutoSpinNum = 0;       // that are left, or one of AutoSpins
    bool m_bFreeGameAdd = false;  // the last result has given free spins
    int m_iFreeGameAddNum = 0;    // so many, if a free game was under way
    int m_iThemeValue[2] = {};    // whatever the theme wants
    int64_t m_llBonusMoney = 0;   // of the last result
    // What the server said at the start, and what results have changed since: game type and free game.
    BaseInfoBase m_baseInfo = {};
    // By which the prizes of the last result's lines count.
    int64_t ResultUnitBet() const { return m_baseInfo.iUnitBets[m_iResultBetIndex]; }

    // Which bet is advised from so many million coins on, lowest first.
    struct BetAdvice {
        int iMillions = 0, iBetIndex = 0;
    };
    std::array<BetAdvice, 4> m_betAdvice = {};
    std::array<BetAdvice, 16> m_moreBetAdvice = {};
    int m_iUseServerMinBet = 0;   // above 0: beyond the highest bet comes the advised one, not the lowest
    int m_iBetAdviceDivisor = 0;  // above 0: a bet should cost the player's coins divided by it
    int m_iPendingBuyBet = 0;     // the total bet of a bought free game that is still to be played
};

// The activity coins on the reels, and the task beside them.
struct Slot_BaseActInfo {
    bool m_bActCoin = false;  // the server gives activity coins
    int m_iLastKind = 0;      // of the last notice
    int m_iPendingCoin = 0;   // coins that are still to lie on the grid
    ActGameBaseTaskInfoMsg m_task = {};
};

// Spins and bets until they are reported; below 0 spins they have been.
struct Slot_BaseAFEventInfo {
    int m_iSpinNum = 0;
    int64_t m_llMoney = 0;
};

}  // namespace SLOTCOMMON_NS
