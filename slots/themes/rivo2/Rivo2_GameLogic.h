// Rivo2's logic.
#pragma once

#include "slots/framework/logic/Slot_ThemeLogic.h"
#include "slots/themes/rivo2/Rivo2Protocol.h"

namespace SLOTCOMMON_NS {

// s_baseInfo is kept up to date: coins, gears, pots, the pool and the items to pick. The counters below are
// the features as the player has seen them so far; the screen moves them on.
class Rivo2_GameLogic : public Slot_ThemeLogic<Rivo2_GameLogic, Rivo2BaseInfo, Rivo2GameInfoNotice> {
public:
    Rivo2_GameLogic();

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= Rivo2::kLastSymbol; }
    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    void ParseResultFlag(int gameType) override;
    int SendGameStartReq(int kind, int unitBet, int betNum) override {
        return SendGameStartReq(kind, unitBet, betNum, Rivo2::kNoPick);
    }
    int SendGameStartReq(int kind, int unitBet, int betNum, int pick);
    // With the present bet: a big coin, a small one behind those, or Rivo2::kCollect.
    void SendPick(int pick);
    void SendChangeBetReq(int unitBet, int betNum);

    // Of a Rivo2::Jackpot, for the present bet; 0 for other numbers.
    static int64_t getJPValue(int kind) { return JackpotWith(kind, s_baseInfo.llGrandPool); }
    static int64_t JackpotWith(int kind, int64_t grandPool);
    // In percent.
    static int getJpLabelScale(int64_t value);
    static int getJpDBLabelScale(int64_t value);
    static void EmptyGrandPool() { s_baseInfo.llGrandPool = 0; }
    // The pot that the last result bursts, until its game is over; -1 if none does.
    int BurstingPot() const { return m_iPotBonus >= 1 && m_iPotBonus <= Rivo2::kPots ? m_iPotBonus - 1 : -1; }
    void EndPicking() { m_iPotBonus = 0; }
    // The player goes on with one that he has left.
    static void TakeUpPicking() { s_baseInfo.iBonusPending = 0; }

    // Each bet has its own sticky wilds, and its own face of the reels.
    void ChangeBet(int from, int to);
    static Rivo2::Cells RandomGrid();
    Rivo2::Cells m_iWildLock = {}, m_iShowGrid = {};
    bool m_bWildLocked = false;  // the last result has brought a new one

    enum RespinState { kNoRespins, kRespins, kGears, kFullBoard };
    RespinState m_iRespinState = kNoRespins;
    // With the coins of the last result. The spins that the player has left may be over, but not their gears.
    void BeginRespins(bool resumes);
    void EndRespins();
    bool m_bRespinsWon = false;      // and not played yet
    Rivo2::Cells m_iCoinValue = {};  // of those that are held, as the gears have raised them
    int CoinCount() const;
    int m_iGearCount = 0;  // still to be played
    std::array<int, Rivo2::kRows> m_iGearColValue = {};
    int64_t m_iRespinWinTotal = 0;

    std::array<int, Rivo2::kPots> m_iPotCount = {};
    int m_iPotIndex = -1;                         // the one that bursts, or else that has grown
    int64_t m_lBonusWin = 0;                      // of jackpots that have been shown and not paid
    Rivo2Picks m_stRecordedPicks = {{-1}, {-1}};  // of a replay

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;

private:
    void TakeUnfinishedGame();
    void ChoosePot();
    bool IsNextRecordAPick() const;

    int m_iPotBonus = 0;
    std::array<Rivo2::Cells, kSlotBetNum> m_iBetWildLock = {}, m_iBetGrid = {};
};

}  // namespace SLOTCOMMON_NS
