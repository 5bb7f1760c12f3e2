// What Cfzy's room tells: five reels with lines, free games with a giant block, respins, and four jackpots.
#pragma once

#include <algorithm>
#include <array>

#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

// Cells are counted column by column, each from the top. Only a reel counts its own places from the bottom.
namespace Cfzy {

constexpr int kColumns = 5, kRows = 3, kCells = kColumns * kRows;
constexpr float kColumnWidth = 194, kCellHeight = 150;
constexpr int kScatter = 0, kBonus = 2, kFirstPlainSymbol = 3, kLastSymbol = 11;
constexpr int kRespin = 2;  // a kind of spin

// The giant symbol covers the three middle columns. The room tells its value in all nine cells; it counts
// once, in the middle one.
constexpr int kBlockCorner = 3, kBlockCell = 7, kBlockCells = 9;
constexpr bool IsInBlock(int cell) { return cell >= kBlockCorner && cell < kBlockCorner + kBlockCells; }

enum BoardState { kBaseBoard = 0, kFreeBoard = 1, kBonusBoard = 2, kNineCellsBoard = 3 };
constexpr bool HasBlock(BoardState board) { return board == kFreeBoard || board == kNineCellsBoard; }
constexpr bool IsRespinBoard(BoardState board) { return board >= kBonusBoard; }

// A bonus symbol's value is so many fiftieths of the bet, or one of these.
constexpr int kMiniValue = -1, kMinorValue = -2, kMajorValue = -3, kGrandValue = -4;
enum Jackpot { kMini, kMinor, kMajor, kGrand, kJackpots };

using Grid = std::array<int, kCells>;
struct Board {
    Grid symbols = {}, values = {};
};

// Coins of a value that is no jackpot.
int64_t PrizeOf(int value, bool isBig);
// How many jackpots, from the Mini on, a bet plays for.
int OpenJackpots(int64_t totalBet, std::span<const int32_t, kJackpots> leastBets);

}  // namespace Cfzy

#pragma pack(push, 1)
struct CfzyBaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iLeastBet[Cfzy::kJackpots];
    int32_t iIcons[Cfzy::kCells];
    int32_t iBonusValue[Cfzy::kCells];  // of a bonus game that he has left
    int32_t iRespinLeft;
    int32_t iUnused2;
    int64_t llGrandPool;
    int64_t llJackpot[Cfzy::kJackpots][kSlotBetNum];  // the Grand's comes on top of the pool
};

struct CfzyGameInfoNotice {
    GameMsgHead head;
    int32_t iIcons[Cfzy::kCells];
    int32_t iBonusValue[Cfzy::kCells];
    int32_t iUnused[Cfzy::kCells];
    int32_t iGameType;
    int32_t iFreeTotal;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    int32_t iRespinLeft;
    float fAddLevel;
    int32_t iUnused2;
    int64_t llWinMoney;  // after the last respin all that the bonus game has won
    int64_t llGrandWin;
};

struct CfzyJPInfo {
    GameMsgHead head;
    int32_t iUnused;
    int64_t llGrandPool;
};
#pragma pack(pop)
static_assert(sizeof(CfzyBaseInfo) == 1440 && offsetof(CfzyBaseInfo, iRespinLeft) == 464);
static_assert(sizeof(CfzyGameInfoNotice) == 240 && offsetof(CfzyGameInfoNotice, iRespinLeft) == 212);
static_assert(sizeof(CfzyJPInfo) == 24);

// The values that a bonus game has gathered.
class Cfzy_BonusLists {
public:
    // Empty cells change nothing. With `reset` the block's value counts once.
    void SetBonusPrizeLines(std::span<const int> values, bool reset);
    void InitBonusPrizeLines() { m_iBonusPrizeLines = m_iBonusTotalPrizeLines = {}; }
    // Those that are collected one by one, which leaves out the Majors. Asked again, there are none.
    Cfzy::Grid GetBonusPrizeLines() { return std::exchange(m_iBonusPrizeLines, {}); }
    // The cells that are filled.
    int GetBonusTotalPrizeLinesCounts(Cfzy::BoardState board) const;
    bool IsNowBonusGrand(Cfzy::BoardState board) const { return EmptyCells(board).empty(); }
    // The one cell that is empty, else -1.
    int GetLastBonusPos(Cfzy::BoardState board) const;
    // True once for each Major.
    bool IsNowBonusMajor();

private:
    std::vector<int> EmptyCells(Cfzy::BoardState board) const;

    Cfzy::Grid m_iBonusPrizeLines = {}, m_iBonusTotalPrizeLines = {};
};

// The respins, the grid and the pool in s_baseInfo are always the present ones.
class Cfzy_GameLogic : public Slot_ThemeLogic<Cfzy_GameLogic, CfzyBaseInfo, CfzyGameInfoNotice>,
                       public Cfzy_BonusLists {
public:
    Cfzy_GameLogic() : Slot_ThemeLogic("cfzy_game_config.conf") {}

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= Cfzy::kLastSymbol; }
    void HandleJPInfoNotice(Bytes message) override;

    static Cfzy::Board LastBoard();
    // The reels have brought nothing but bonus symbols.
    static bool IsAllBonus();
    // The board on which respins are played now: that with the block once a free spin has been used.
    static Cfzy::BoardState RespinBoard();
    static int RespinsLeft() { return s_baseInfo.iRespinLeft; }
    static void UseRespin() { s_baseInfo.iRespinLeft = std::max(RespinsLeft(), 1) - 1; }
    static void EndRespins() { s_baseInfo.iRespinLeft = 0; }
    // All that the bonus game pays. Asked again, it's 0.
    static int64_t TakeBonusWin() { return std::exchange(s_gameInfo.llWinMoney, 0); }
    static void EmptyGrandPool() { s_baseInfo.llGrandPool = 0; }
    // At the present bet, and without the pool.
    static int64_t JackpotOf(Cfzy::Jackpot jackpot);
    // Makes it the last result again, as one of a paid spin.
    void ParseGameInfoExport(const Cfzy::Board& board);

    // The value that each cell shows. Zeros keep the old one.
    void SetBonusMoney(std::span<const int> values);
    void InitalBonusMoney() { m_iBonusMoney = {}; }
    int GetBonusMoneyBet(int cell) const { return m_iBonusMoney[cell]; }

    // What the reels show after free games, and after a bonus game.
    Cfzy::Board m_freeDisConnectResult, m_bonusDisConnectResult;

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;

private:
    static void PublishGrand();

    Cfzy::Grid m_iBonusMoney = {};
};

inline Cfzy_GameLogic& CfzyLogic() { return *Cfzy_GameLogic::shareGameLogic(); }

}  // namespace SLOTCOMMON_NS
