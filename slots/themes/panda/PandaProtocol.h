// What Panda's room tells, and the machines that it is about.
#pragma once

#include "slots/framework/logic/SlotProtocol.h"

namespace SLOTCOMMON_NS {

namespace Panda {

constexpr int kColumns = 5, kRows = 3, kCells = kColumns * kRows, kMachines = 4;
constexpr int kCellsOfRecord = 20;
constexpr float kCellWidth = 180, kCellHeight = 160, kMachineScale = 0.48f;

enum Mode { kBaseGame = 0, kFreeGame = 1, kBonusGame = 2 };
enum Symbol {
    kOutOfPlay = -2,  // a coin of an earlier respin
    kNoSymbol = -1,
    kScatter = 0,  // in the bonus game an empty cell
    kWild = 1,
    kCoin = 2,
    kLastSymbol = 13,
    // Only pictures.
    kLandedCoin = 98,
    kDoor = 99,
    kBacking = 10000,
};
constexpr int kBehindDoor = 1;  // the special value of a cell in free games
constexpr int kMultiples = 10, kRespins = 3, kScattersToWin = 3, kCoinsToWin = 6;
enum Jackpot { kNoJackpot, kMini, kMinor, kMajor, kGrand };
constexpr int kWheelLevels = 3, kOuterSectors = 4, kInnerSectors = 3;

constexpr uint16_t kWheelReq = 0xA013, kWheelInfo = 0xA014;

// From the middle of the reels, which is so far above the window's lower edge.
constexpr float kReelsHeight = 338;
constexpr Vec2 PlaceOf(int column, int row) { return {(column - 2) * kCellWidth, (1 - row) * kCellHeight}; }
constexpr Vec2 PlaceOnMachine(int machine, int column, int row) {
    return {460.0f * (machine % 2) - 230 + 87 * (column - 2),
            124 - 252 * (machine / 2) + kMachineScale * (1 - row) * kCellHeight};
}

// What a reel of the machines calls itself.
struct ReelCode {
    static constexpr int kStep = 10;
    static constexpr int Of(int machine, int column) { return machine * kStep + column; }
    explicit constexpr ReelCode(int code) : machine(code / kStep), column(code % kStep) {}
    int machine, column;
};

}  // namespace Panda

#pragma pack(push, 1)
// Results keep the wheel's level, the count of scatters and the respins up to date.
struct PandaBaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    char unused1[8];
    int32_t iFreeGameStatusGrade;  // so many scatters win another wheel in free games
    int32_t iFreeGameAccumNum;
    int32_t iWheelLevel;  // above 0 the wheel is still to be turned
    int32_t iOuterValues[Panda::kWheelLevels][Panda::kOuterSectors];
    int32_t iInnerValues[Panda::kWheelLevels][Panda::kInnerSectors];
    int32_t iSavedCoins[Panda::kMachines][Panda::kCells];  // indexes of their multiples; 0 is none
    int32_t iCoinMultiples[Panda::kMultiples];
    int32_t iRespinLeft;
    char unused2[4];
    int64_t llGrandPool;
    int64_t llJackpots[Panda::kGrand][kSlotBetNum];  // from the mini one on
};

struct PandaGrid {
    int32_t iIcons[Panda::kCellsOfRecord];
    int32_t iUnused[Panda::kCellsOfRecord];
    int32_t iSpecial[Panda::kCellsOfRecord];  // of a coin the index of its multiple
};

// It ends after so many grids as it says.
struct PandaGameInfoNotice {
    static constexpr size_t kLeastBytes = 80;
    GameMsgHead head;
    int32_t iGameType;
    int32_t iWheelLevel;
    int32_t iFreeTotal;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    int32_t iRespinLeft;
    float fAddLevel;
    char unused1[4];
    int64_t llWinMoney;
    int32_t iJackpot;
    char unused2[4];
    int64_t llJackpotMoney;
    int32_t iFreeGameAccumNum;
    int32_t iGridCount;
    PandaGrid grids[Panda::kMachines];
};

struct FreeGameTurnNotice {
    GameMsgHead head;
    int32_t iOuter, iInner;  // sectors
    int32_t iFreeTotal, iFreeLeft;
};

struct PandaJPInfo {
    GameMsgHead head;
    int32_t iUnused;
    int64_t llGrandPool;
};
#pragma pack(pop)
static_assert(sizeof(PandaBaseInfo) == 1688 && offsetof(PandaBaseInfo, iCoinMultiples) == 672);
static_assert(offsetof(PandaGameInfoNotice, grids) == PandaGameInfoNotice::kLeastBytes);
static_assert(sizeof(PandaGrid) == 240 && sizeof(FreeGameTurnNotice) == 28 && sizeof(PandaJPInfo) == 24);

}  // namespace SLOTCOMMON_NS
