// What the rooms of Aztec and LuckyNeko tell: six reels of five rows, under one that lies on its side.
#pragma once

#include "slots/families/tall/TallCode.h"
#include "slots/framework/logic/SlotProtocol.h"
#include "slots/framework/reels/TallBoard.h"
#include "slots/framework/rules/SlotPrizes.h"

namespace SLOTCOMMON_NS {

namespace TopReel {
constexpr int kScatter = TallCode::kScatter, kLastSymbol = 12;
constexpr int kColumns = 6, kRows = 5, kTopCells = 4, kTallest = TallCode::kTallest;
// Reel 0 is the top one, and reel n is column n - 1.
constexpr int kReels = kColumns + 1, kEntries = kReels * kRows;
constexpr int kScattersToWin = 4, kScattersOfNearWin = kScattersToWin - 1;

constexpr TallBoardShape kShape = {.columns = kColumns,
                                   .rows = kRows,
                                   .lowestFirst = true,
                                   .tallest = kTallest,
                                   .heightOf = TallCode::HeightOf,
                                   .top = {.cells = kTopCells}};

// The kind of a request, and of its result.
enum State {
    kPaidSpin = 0,
    kFreeSpin = 1,
    kFreeGrid = 2,  // nothing follows it
    kPaidRefill = 3,
    kFreeRefill = 4,
    kBoughtGames = 5,  // they wait for a player who has left
};
constexpr bool IsFree(int state) { return state == kFreeSpin || state == kFreeRefill; }
constexpr bool IsRefill(int state) { return state == kPaidRefill || state == kFreeRefill; }

// The room knows the chain of a paid spin by the free games that scatters can have won with it.
constexpr int RefillAfter(int state, int freeLeft, int freeTotal) {
    const bool isPaid = (freeLeft >= 10 && freeLeft % 2 == 0) || (freeLeft == 0 && freeTotal == 0);
    return !IsFree(state) && isPaid ? kPaidRefill : kFreeRefill;
}
}  // namespace TopReel

#pragma pack(push, 1)
struct TopReelBaseInfo {
    GameMsgHead head;
    int32_t reserved1;
    BaseInfoBase stBase;
    // The spin that the player has left, as a result tells it; none in state 0.
    int32_t iResult[TopReel::kEntries];
    int32_t iPosFlags[TopReel::kEntries];
    int32_t reserved2;
    int32_t iRollerLen[TopReel::kReels];
    int32_t iSeverState;
    int32_t iMultiple;
    int64_t llTotalWin;
    int64_t llStepWin;
    int32_t reserved3[2];
    int32_t iBuyStatus;  // Aztec's
    int32_t reserved4;
};

struct TopReelGameInfo {
    GameMsgHead head;
    int32_t iResult[TopReel::kEntries];  // see TallCode and TopReel::kShape
    int32_t iRollerLen[TopReel::kReels];
    // LuckyNeko's, for each symbol of the grid before: 0 it stays, 1 and 2 it goes, else its new code.
    int32_t iPosFlags[TopReel::kEntries];
    int32_t iResultType;  // 1 in free games
    int32_t iFreeTotal;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    float fLevelGain;
    int64_t llStepWin;
    int64_t llTotalWin;  // of the spin so far
    char reserved[96];
    int32_t iMultiple;  // in Aztec the number of falls
    int32_t iSeverState;
};
#pragma pack(pop)
static_assert(sizeof(TopReelBaseInfo) == 680 && offsetof(TopReelBaseInfo, iRollerLen) == 612 &&
              offsetof(TopReelBaseInfo, llStepWin) == 656 && offsetof(TopReelBaseInfo, iBuyStatus) == 672);
static_assert(sizeof(TopReelGameInfo) == 464 && offsetof(TopReelGameInfo, iResultType) == 320 &&
              offsetof(TopReelGameInfo, llStepWin) == 344);

}  // namespace SLOTCOMMON_NS
