// What the room of Ynhs tells: five reels of four rows, free games, and a bonus game on a board of eight
// rows, whose coins carry prizes and four jackpots.
#pragma once

#include <array>

#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

namespace Ynhs {

// The room always tells the whole board, column by column. The reels are its lower half.
constexpr int kColumns = 5, kReelRows = 4, kBoardRows = 8;
constexpr int kReelCells = kColumns * kReelRows, kBoardCells = kColumns * kBoardRows;
constexpr int ChangeIndexToBonusRoller(int reelCell) {
    return reelCell / kReelRows * kBoardRows + reelCell % kReelRows + kBoardRows - kReelRows;
}
using ReelGrid = std::array<int, kReelCells>;
using BoardGrid = std::array<int, kBoardCells>;

constexpr int kScatter = 0, kCoin = 2, kFirstPlainSymbol = 3, kLastSymbol = 11;
constexpr int kRespin = 2;  // a kind of spin
constexpr int kAllRespins = 3;

// Each code that is no symbol is a coin. Its worth is so many fiftieths of the bet, or a jackpot.
constexpr bool IsCoin(int code) { return code < 0 || code > kLastSymbol; }
constexpr int WorthOf(int code) { return code / 100; }
enum JackpotWorth { kMini = -1, kMinor = -2, kMajor = -3, kGrand = -4 };
constexpr int kJackpots = 4;
constexpr bool HasPopUp(int code) { return code < kMinor * 100; }

// Rows open from below, one with each four coins. The four upper ones have a lock.
constexpr int kLocks = 4, kCoinsARow = 4, kMostLockedRows = kLocks + 1;
constexpr int CoinsToOpen(int row) { return (kMostLockedRows - row) * kCoinsARow; }

// The looks of the screen.
enum UIState { kBaseState = 0, kFreeState = 1, kBonusState = 2, kChangingState = 4 };
constexpr bool HasReels(UIState state) { return state == kBaseState || state == kFreeState; }

}  // namespace Ynhs

#pragma pack(push, 1)
struct Ynhs_BaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iRespinLeft;
    int32_t iLockRows;
    int32_t iResult[Ynhs::kBoardCells];
    int32_t iLastBaseResult[Ynhs::kReelCells];  // of the last paid spin
    int64_t llBonusWin;
    int64_t llGrandPool;
    int64_t llJackpot[Ynhs::kJackpots]
                     [kSlotBetNum];  // from the mini on; the grand's comes on top of the pool
};

struct Ynhs_GameInfo {
    GameMsgHead head;
    int32_t iResult[Ynhs::kBoardCells];
    int32_t iFreeTotal;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    int32_t iRespinLeft;
    int32_t iGameType;
    int32_t iCoinCount;
    float fLevelAdd;
    int32_t iUnused;
    int64_t llTotalWin;    // of a respin: what the bonus game has won so far
    int64_t llJackpotWin;  // the grand
    int64_t llGrandPool;
};
#pragma pack(pop)
static_assert(sizeof(Ynhs_BaseInfo) == 1552 && offsetof(Ynhs_BaseInfo, llBonusWin) == 576);
static_assert(sizeof(Ynhs_GameInfo) == 232 && offsetof(Ynhs_GameInfo, llTotalWin) == 208);

// The respins, the bonus win, the pool and the last paid spin in s_baseInfo are always the present ones.
class Ynhs_GameLogic : public Slot_ThemeLogic<Ynhs_GameLogic, Ynhs_BaseInfo, Ynhs_GameInfo> {
public:
    Ynhs_GameLogic() : Slot_ThemeLogic("slot_gameConfig_lava.conf") {}

    static SlotResult ResultOf(const Ynhs_GameInfo& info);
    bool CheckSymbolID(int) override { return true; }
    bool CanCarryActCoin(int symbol) const override { return symbol >= Ynhs::kFirstPlainSymbol; }
    int64_t getBonusMoney() override { return m_baseLocalInfo.m_llBonusMoney; }

    // --- the board. Cells without a coin have the code 0.
    const Ynhs::BoardGrid& BoardSymbols() const { return m_iResultId; }
    const Ynhs::BoardGrid& BoardCoins() const { return m_iCoinValue; }
    Ynhs::ReelGrid GetParseResult() const { return LowerHalf(m_iResultId); }
    Ynhs::ReelGrid ReelCoins() const { return LowerHalf(m_iCoinValue); }
    // The cells that have one, below so many locked rows.
    std::vector<int> CoinCells(int lockRows) const;
    // Evaluates the last paid spin again.
    void ParseResumeGame();

    // --- the bonus game
    static int CalBonusLockCount(int coins);
    // By the coins that have been counted.
    int LockedRows() const { return CalBonusLockCount(m_iCoinCount); }
    // The coins of a worth. Of the grand it is what the last result has won.
    int64_t GetSingleBonusWin(int worth);
    static int64_t GetJPValueByType(int worth);
    static void UseRespin() { s_baseInfo.iRespinLeft = std::max(s_baseInfo.iRespinLeft, 1) - 1; }
    // The GRAND is won: its pool begins anew.
    static void EmptyGrandPool() { s_baseInfo.llGrandPool = 0; }
    // Asked again, it's 0.
    static int64_t TakeBonusWin() { return std::exchange(s_baseInfo.llBonusWin, 0); }

    int m_iCoinCount = 0;
    int m_iLockRows = 0;  // as they are shown

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;
    void EvaluateResult() override;

private:
    static Ynhs::ReelGrid LowerHalf(std::span<const int> board);
    void DecomposeResult(std::span<const int> codes);

    Ynhs::BoardGrid m_iResultId = {}, m_iCoinValue = {};
};

inline Ynhs_GameLogic& YnhsLogic() { return *Ynhs_GameLogic::shareGameLogic(); }

}  // namespace SLOTCOMMON_NS
