// What Rivo2's room tells: five reels with sticky wilds, respins of coins with gears that multiply them, and
// two pots with a game of picking for five jackpots.
#pragma once

#include "slots/framework/logic/SlotProtocol.h"

namespace SLOTCOMMON_NS {

namespace Rivo2 {
constexpr int kColumns = 5, kRows = 3, kCells = 15;
constexpr float kCellWidth = 179, kCellHeight = 148;
using Cells = std::array<int, kCells>;

constexpr int kCoin = 0, kFirstPlain = 2, kLastPlain = 9, kLastSymbol = 17;
constexpr int kWildSpins = 3;  // for which a wild sticks
constexpr int kPots = 2;
constexpr int kBigCoins = 6, kSmallCoins = 12;  // to pick
constexpr int kHighestGear = 8;

// Of requests and results. Gears are respins too.
enum GameType { kBaseGame = 0, kRespin = 1, kPick = 2 };
// What a request says in place of a coin that is picked.
constexpr int kNoPick = -1, kCollect = -2;

enum Jackpot { kMini = 1, kMinor, kMajor, kGrand, kDoubleGrand };
// The game of picking and the pop-up count them from 3 on.
constexpr int kPickedKinds = 2;

enum Message : uint16_t { kChangeBetReq = 0xA013, kChangeBetNotice = 0xA014 };
}  // namespace Rivo2

// One number for each pick of the two stages, up to a negative one.
struct Rivo2Picks {
    int32_t iBig[Rivo2::kBigCoins];
    int32_t iSmall[Rivo2::kSmallCoins];
};

#pragma pack(push, 1)
struct Rivo2BetWildInfo {
    int32_t iUnused;
    int32_t iWildLock[Rivo2::kCells];  // spins that each wild still stays
};

struct Rivo2BaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;  // its free games are the respins
    int32_t iIcons[Rivo2::kCells];
    int32_t iCoinValue[Rivo2::kCells];
    Rivo2Picks stPickItems, stPickPlaces;
    int32_t iGearCount;
    char unused2[8];
    int32_t iBonusPending;  // 1 at the small coins, more at the big ones
    int32_t iPotCount[Rivo2::kPots];
    int64_t llGrandPool;
    int32_t iJackpotMultiple[Rivo2::kGrand];  // of the price of a spin
    Rivo2BetWildInfo stBetWild[20];
};

struct Rivo2GameInfoNotice {
    GameMsgHead head;
    int32_t iIcons[Rivo2::kCells];
    int32_t iNewWild[Rivo2::kCells];  // above 0: it sticks from now on
    int32_t iCoinValue[Rivo2::kCells];
    int32_t iGameType;
    int32_t iFreeTotal;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    float fAddLevel;
    int64_t llWinMoney;
    char unused[16];
    int32_t iRespinTrigger;
    int32_t iGearMultiple, iGearColumn, iGearCount;
    int32_t iWarning;   // 1: the reels take their time
    int32_t iPotBonus;  // 1 or 2: that pot bursts
    int32_t iUnused2;
    int32_t iPotCount[Rivo2::kPots];
    int32_t iUnused3;
    int64_t llGrandPool;
    Rivo2Picks stPickItems, stPickPlaces;  // the places only in answers to picks
};

struct Rivo2ChangeBetReq {
    GameMsgHead head = {.usType = Rivo2::kChangeBetReq};
    int32_t iUnitBet = 0, iBetNum = 0;
};
#pragma pack(pop)
static_assert(sizeof(Rivo2BaseInfo) == 1920 && offsetof(Rivo2BaseInfo, iBonusPending) == 604);
static_assert(sizeof(Rivo2GameInfoNotice) == 432 && offsetof(Rivo2GameInfoNotice, iPotBonus) == 260);
static_assert(sizeof(Rivo2ChangeBetReq) == 20);

}  // namespace SLOTCOMMON_NS
