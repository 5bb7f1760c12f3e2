// What Fmyc's room tells: five reels with three pots, and wilds that climb.
#pragma once

#include "slots/families/threepots/ThreePots.h"

namespace SLOTCOMMON_NS {

namespace Fmyc {
using Cells = std::array<int32_t, ThreePots::kCells>;
constexpr float kCellWidth = 154, kCellHeight = 140;
constexpr int kLastPicture = 13;
constexpr int kMostExtraSpins = 2;  // a scatter's higher numbers are values

enum Message : uint16_t { kChangeBetReq = 0xA013, kChangeBetNotice = 0xA014 };
}  // namespace Fmyc

// What the room and the game remember of each total bet.
struct FmycNote {
    Fmyc::Cells wildState;  // 1 is a wild that sticks
    Fmyc::Cells lastGrid;
};

#pragma pack(push, 1)
struct FmycBaseInfo {
    GameMsgHead head;
    int32_t unused;
    BaseInfoBase stBase;
    int32_t unused2;
    int32_t itemLevelBetIndex[kSymbolTiers];
    char unused3[12];
    int64_t lastWin;
    int32_t bonusType, unused4;
    int64_t bonusMoney;
    ThreePotsInfo pots;
    int32_t unused5;
};

struct FmycGameInfo {
    GameMsgHead head;
    int32_t grid[ThreePots::kCells];
    int32_t wildMarks[ThreePots::kCells];  // 1 is a new wild; in free games there are no others
    int32_t gameType;
    ThreePotsOutcome outcome;
    int32_t cellValues[ThreePots::kCells];  // of scatters
};

struct FmycChangeBetReq {
    GameMsgHead head = {.usType = Fmyc::kChangeBetReq};
    int32_t unitBet = 0, betNum = 0;
};

struct FmycChangeBetNotice {
    GameMsgHead head;
    int32_t unitBet, betNum;
    FmycNote note;
};
#pragma pack(pop)
static_assert(sizeof(FmycBaseInfo) == 432 && offsetof(FmycBaseInfo, pots) == 384);
static_assert(sizeof(FmycGameInfo) == 280 && offsetof(FmycGameInfo, outcome) == 136);
static_assert(sizeof(FmycChangeBetReq) == 20 && sizeof(FmycChangeBetNotice) == 140);

}  // namespace SLOTCOMMON_NS
