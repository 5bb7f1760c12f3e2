// What Vegas's room tells, and the board that it is about.
#pragma once

#include "slots/framework/logic/SlotProtocol.h"

namespace SLOTCOMMON_NS {

namespace Vegas {

constexpr int kColumns = 5, kRows = 3, kCells = kColumns * kRows, kLines = 50;
constexpr float kCellWidth = 167, kCellHeight = 140;

enum Symbol {
    kScatter = 0,
    kWild = 1,
    kLady = 2,
    kLastPlain = 11,
    kFirstSpecial = 12,  // it has no picture
    kMajorSymbol = 13,
    kMiniSymbol = 15,
    kMoney = 16,
    kMultiplier = 17,
};
// A cell's value above 0 is so many percent of the stake. -1 to -3 are MINI, MINOR and MAJOR.
constexpr int kMultiplierValue = -50;
constexpr bool IsJackpotValue(int64_t value) { return value <= -1 && value >= -3; }

enum GameType { kPaid = 0, kFree = 1, kSettlement = 2, kRespin = 3 };
enum Jackpot { kMini, kMinor, kMajor, kGrand, kJackpots };
constexpr int kFreeGames = 6, kRespins = 3, kScattersToWin = 3;

// In free games the middle reels show one symbol, on the cells from 3 to 11.
constexpr int kBigColumn = 2, kFirstBigCell = 3, kBigCell = 7, kLastBigCell = 11;
constexpr bool IsUnderBigCell(int cell) { return cell >= kFirstBigCell && cell <= kLastBigCell; }

// From the middle of the reels.
constexpr Vec2 PlaceOf(int cell) {
    return {(cell / kRows - kBigColumn) * kCellWidth, (1 - cell % kRows) * kCellHeight};
}

using Grid = std::array<int, kCells>;
using Values = std::array<int64_t, kCells>;  // coins, or the codes below 0
using JackpotAmounts = std::array<int64_t, kJackpots>;

constexpr uint16_t kJpNotice = 0xA014;

}  // namespace Vegas

#pragma pack(push, 1)
struct Vegas_BaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iIcons[Vegas::kCells];  // of an unfinished feature; from 21 on, the value of a money cell
    int32_t iCellValue[Vegas::kCells];
    char unused[16];
    int32_t iUnlockBet[Vegas::kJackpots];
    int32_t iJpMinBet[Vegas::kJackpots];
    // The displays begin up to so far above their jackpots, and grow up to so far: in ten-thousandths.
    int32_t iJpStartRate;
    int32_t iJpMaxRate[Vegas::kJackpots];
    int32_t iJpStep[Vegas::kJackpots];  // tenths of a coin, each frame
    // Results keep these up to date.
    int8_t cRespinLeft;
    uint8_t cGameType;
    int8_t cBonusPicks;
    int8_t cBonusMul;  // above 0 a pick bonus is still to be paid
    int32_t iProgress;
    int32_t iProgressMax;
    int64_t llBonusWin;  // before its multiplier
    int64_t llMiniJp[kSlotBetNum], llMinorJp[kSlotBetNum], llMajorJp[kSlotBetNum], llGrandJp[kSlotBetNum];
};

struct Vegas_GameInfo {
    GameMsgHead head;
    int32_t iIcons[Vegas::kCells];
    char unused1[100];
    int32_t iCellValue[Vegas::kCells];
    int32_t iGameType;
    int32_t iFreeTotal;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    int32_t iRespinLeft;
    float fAddLevel;
    char unused2[4];
    int64_t llWinMoney;
    int32_t iBonusPicks;
    int32_t iBonusMul;
    int32_t iProgress;
    char unused3[4];
    int64_t llBonusWin;
    char unused4[8];
    int64_t llFreeHeld;  // the part of the win that the free games, which it has won, will pay
};

// How far the displays have grown above their jackpots. It gets no answer.
struct Vegas_JpNotice {
    GameMsgHead head;
    int32_t iBetIndex;
    int64_t llJpOffset[Vegas::kJackpots];
};
#pragma pack(pop)
static_assert(sizeof(Vegas_BaseInfo) == 1512 && offsetof(Vegas_BaseInfo, cRespinLeft) == 532);
static_assert(sizeof(Vegas_GameInfo) == 312 && offsetof(Vegas_GameInfo, llWinMoney) == 264);
static_assert(sizeof(Vegas_JpNotice) == 48);

}  // namespace SLOTCOMMON_NS
