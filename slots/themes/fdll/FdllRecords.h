// What the room of Fdll says.
#pragma once

#include "slots/framework/logic/SlotProtocol.h"

namespace SLOTCOMMON_NS {

namespace fdll {

constexpr int kColumns = 5, kRows = 3, kCells = kColumns * kRows;
constexpr int kMystery = 12, kOtherMystery = 13;  // symbols

// The lucky bags, and their gods.
enum Bag { kLu, kShou, kFu };
constexpr int kBags = 3;
constexpr Bag kAllBags[] = {kLu, kShou, kFu};
enum BagFlag { kBagRests = 0, kBagGrew = 1, kBagFull = 2 };

// Jackpots count from 0 here: MINI, MINOR, MAJOR, MAXI, ULTRA, GRAND. The first four have a pool.
constexpr int kLevels = 6, kPools = 4, kGrand = 5;

// What may lie on a cell beside its symbol.
constexpr int kFirstBagItem = 101, kFirstJackpotItem = 201;
constexpr bool IsBagItem(int item) { return item >= kFirstBagItem && item < kFirstBagItem + kBags; }
constexpr bool IsJackpotItem(int item) {
    return item >= kFirstJackpotItem && item < kFirstJackpotItem + kLevels;
}

}  // namespace fdll

#pragma pack(push, 1)

struct FdllBaseInfo {
    struct Thresholds {
        int32_t iNearlyFull, iFull;
    };
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iFullBags;  // a bit for each
    Thresholds stThresholds[fdll::kBags];
    int32_t iBagCounts[kSlotBetNum][fdll::kBags];
    int32_t iJPCollected[fdll::kLevels];  // icons, in a free game that is to be resumed
    int32_t iUnused2;
    int64_t llPools[fdll::kPools];
    int64_t llJPBase[fdll::kLevels][kSlotBetNum];
};
static_assert(sizeof(FdllBaseInfo) == 2216 && offsetof(FdllBaseInfo, iJPCollected) == 716);

struct FdllGameInfo {
    GameMsgHead head;
    int32_t iIcons[fdll::kCells];
    int32_t iPosItems[fdll::kCells];
    int32_t iBagUpdate;  // 1: counts and pools are new
    int32_t iReveal;     // the symbol behind all mystery symbols
    int32_t iBagCounts[fdll::kBags];
    int64_t llPools[fdll::kPools];
    int32_t iGameType;
    int32_t iFullBags;
    uint8_t szUnused[24];
    int32_t iFreeTotal;
    int32_t iUnused;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    float fAddLevel;
    int64_t llWinMoney;  // jackpots included
};
static_assert(sizeof(FdllGameInfo) == 248 && offsetof(FdllGameInfo, iGameType) == 184 &&
              offsetof(FdllGameInfo, llFreeWin) == 224);

#pragma pack(pop)

}  // namespace SLOTCOMMON_NS
