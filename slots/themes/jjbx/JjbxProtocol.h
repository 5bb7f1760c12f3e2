// What Jjbx's room tells: five reels, a choice between free games and the step-up game, and four jackpots.
#pragma once

#include "slots/families/pots/Slot_PotGameLogic.h"

namespace SLOTCOMMON_NS {

namespace Jjbx {
constexpr int kRows = 3, kCells = 15;
constexpr float kCellWidth = 173, kCellHeight = 154;

// Scatters and collectors carry numbers. The small collector gathers those of the scatters, the great one
// also those of other collectors. In free games the small one is wild, and wins points.
constexpr int kScatter = 0, kGreatCollector = 2, kSmallCollector = 3, kLastSymbol = 15;
constexpr int kScattersToWin = 6;

enum FreeGameType { kBaseGame = 0, kFreeGames = 1, kStepUp = 2, kChoice = 99 };
// A GRAND without the bonus game.
constexpr int kFullBoard = 5;
// A cell of the step-up board is 0 while it's empty, then this or a collector, and negative once it has been
// played.
constexpr int kValueCell = 1;

enum Message : uint16_t { kSelectReq = 0xA013, kSelectNotice = 0xA014, kJackpotNotice = 0xA016 };
}  // namespace Jjbx

#pragma pack(push, 1)
struct JjbxBaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iUnused2;
    int32_t iItemUnlockBet[kSymbolTiers];
    int32_t iJackpotUnlockBet[kJackpotLevels];
    int32_t iFreeGameType;
    int32_t iStepValue[Jjbx::kCells];
    int32_t iCellValue[Jjbx::kCells];
    char unused3[8];
    int32_t iCollectCount;  // so often the free games have won their points
    int32_t iIntegral;      // these points
    int32_t iBonusType;     // the jackpot that has been won and not paid
    int32_t iUnused4;
    int64_t llBonusMoney;
    int32_t iBonusCollect, iBonusCollectMax;  // wilds in the pot, and from when on it's full
    int64_t llJackpot[kJackpotLevels];        // the pools, on top of the bet's share
    int64_t llJackpotBase[kJackpotLevels][kSlotBetNum];
};

struct JjbxGameInfo {
    GameMsgHead head;
    int32_t iGrid[20];  // the first 15 count; in the step-up game what has landed on the board
    int32_t iCellValue[20];
    int32_t iCellFlag[20];  // 1 wins one more spin
    int32_t iFreeGame;
    int32_t iFreeGameType;
    int32_t iFreeGameTotal;
    int64_t llFreeGameWin;
    int32_t iUnused;
    int32_t iIntegral;
    int32_t iFreeGameLeft;
    float fLevelExp;
    int64_t llWinMoney;
    int32_t iBonusCollect;
    int32_t iBonusType;
    int64_t llBonusMoney;
};

struct JjbxSelectFreeGameReq {
    GameMsgHead head = {.usType = Jjbx::kSelectReq};
    int32_t iFreeGameType = 0;
};

struct JjbxSelectFreeGameNotice {
    GameMsgHead head;
    int32_t iFreeGame;
    int32_t iFreeGameType;
    int32_t iFreeGameTotal, iFreeGameLeft;
    int32_t iIntegral;
};

struct JjbxJackpotNotice {
    GameMsgHead head;
    int32_t iUnused;
    int64_t llJackpot[kJackpotLevels];
};
#pragma pack(pop)
static_assert(sizeof(JjbxBaseInfo) == 1520 && offsetof(JjbxBaseInfo, iBonusType) == 504);
static_assert(sizeof(JjbxGameInfo) == 312 && offsetof(JjbxGameInfo, llWinMoney) == 288);
static_assert(sizeof(JjbxSelectFreeGameReq) == 16 && sizeof(JjbxSelectFreeGameNotice) == 32);
static_assert(sizeof(JjbxJackpotNotice) == 48);

}  // namespace SLOTCOMMON_NS
