// What Bingo's room tells. The reels and the card both have five by five cells, numbered column by column
// from the top.
#pragma once

#include <array>

#include "slots/framework/logic/SlotProtocol.h"

namespace SLOTCOMMON_NS {

namespace Bingo {
constexpr int kSide = 5, kCells = kSide * kSide, kCentre = 12;
constexpr int kLines = 12;
constexpr int kJackpots = 5;  // Mini, Minor, Major, Mega and Grand are the levels 1 to 5
constexpr int kSegments = 10, kBearSteps = 18;
constexpr int kBonusCard = 99999;  // stands for the unit bet in the bonus free game

enum Symbol { kScatter = 0, kWheel = 2, kFirstLetter = 8, kDiamond = 13 };
// In the bonus free game a diamond also goes to the cells at its sides, or to all around it.
enum BonusMode { kNoBonus = 0, kToSides = 1, kAllAround = 2 };
enum CardEvent { kRandomAdd = 1, kNewBonusCard = 2 };
enum Message : uint16_t { kChangeBetReq = 0xA013, kChangeBet = 0xA014, kBallReq = 0xA015, kBall = 0xA016 };
constexpr int kCallBall = 2;  // the only kind of request in a bingo game

// The last digit of a cell's value is a jackpot's level or 0; the rest is its prize, in percent of the bet.
constexpr int LevelOf(int value) { return value % 10; }
}  // namespace Bingo

using BingoNote = std::array<int32_t, Bingo::kCells>;         // a card; 0 is an empty cell
using BingoLines = std::array<int32_t, Bingo::kLines>;        // in the order of calling, up to a -1
using BingoJackpots = std::array<int64_t, Bingo::kJackpots>;  // coins

// The cells of each line in the order of calling: the columns, the rows and the diagonals.
inline constexpr std::array<int, Bingo::kSide> g_iBingoLinePos[Bingo::kLines] = {
    {0, 1, 2, 3, 4},      {5, 6, 7, 8, 9},    {10, 11, 12, 13, 14}, {15, 16, 17, 18, 19},
    {20, 21, 22, 23, 24}, {0, 5, 10, 15, 20}, {1, 6, 11, 16, 21},   {2, 7, 12, 17, 22},
    {3, 8, 13, 18, 23},   {4, 9, 14, 19, 24}, {0, 6, 12, 18, 24},   {20, 16, 12, 8, 4}};

#pragma pack(push, 1)
struct Bingo_BaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    std::array<int32_t, 5> iFreeGames, iAddedGames;  // for one to five scatters
    int32_t iBearMinBet;  // the lowest bet index at which the bear walks; -1: there is no track
    int32_t iBearStep;
    BingoNote note;  // of the player's bet
    int32_t iBallsLeft;
    BingoLines iLines;
    int64_t llBingoWin;  // of the balls so far
    int32_t iBonusMode;
    BingoNote bonusNote;
    int32_t iWheelValue[Bingo::kSegments];  // as those of cells
    int32_t iJpExtra[Bingo::kJackpots];     // how far it grows, in ten-thousandths
    int32_t iJpGrowth[Bingo::kJackpots];    // coins a frame
    int32_t iJpMultiple[Bingo::kJackpots];  // of the bet
    int32_t iBonusUnitBet;                  // what the bonus free game counts with
};

struct Bingo_GameInfo {
    GameMsgHead head;
    int32_t iGameType;
    int32_t iFreeTotal, iFreeLeft;
    int64_t llFreeWin;
    float fAddLevel;
    int32_t iIcons[Bingo::kCells];
    BingoNote iDiamonds;  // what each cell adds to the card
    char unused1[4];
    int64_t llWinMoney;
    int32_t iWildMultiple;
    int32_t iBearStep;
    int32_t iBallsLeft;
    BingoLines iLines;
    uint8_t cCardEvent;
    char unused2[3];
    BingoNote iEventValues;
    int32_t iBonusUnitBet;
    int32_t iBonusMode;
    char unused3[4];
};

struct Bingo_ChangeBetNotice {
    GameMsgHead head;
    int32_t iUnitBet;
    char unused[4];
    BingoNote note;
};

struct Bingo_BallReq {
    GameMsgHead head;
    int32_t iKind;
    int32_t iCell;
    int32_t iUnused;
    BingoJackpots llJackpots;  // as the player sees them
};

struct Bingo_BallNotice {
    GameMsgHead head;
    int32_t iGameType;
    int32_t iCell;
    char unused[4];
    int64_t llBingoWin;  // of all balls so far
    int32_t iJpIndex;    // the wheel's segment
    int32_t iBallsLeft;
    BingoNote newNote;  // with the last ball
};
#pragma pack(pop)
static_assert(sizeof(Bingo_BaseInfo) == 744 && offsetof(Bingo_BaseInfo, iBearMinBet) == 368 &&
              offsetof(Bingo_BaseInfo, llBingoWin) == 528 && offsetof(Bingo_BaseInfo, iWheelValue) == 640);
static_assert(sizeof(Bingo_GameInfo) == 424 && offsetof(Bingo_GameInfo, llWinMoney) == 240 &&
              offsetof(Bingo_GameInfo, iEventValues) == 312);
static_assert(sizeof(Bingo_ChangeBetNotice) == 120 && sizeof(Bingo_BallReq) == 64);
static_assert(sizeof(Bingo_BallNotice) == 140 && offsetof(Bingo_BallNotice, llBingoWin) == 24);

}  // namespace SLOTCOMMON_NS
