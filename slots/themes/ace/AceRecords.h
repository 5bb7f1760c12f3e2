// What the rooms of Ace and Ace2 tell: five reels of four cards, with cascades.
#pragma once

#include "slots/framework/logic/SlotProtocol.h"

namespace SLOTCOMMON_NS {

namespace Ace {
constexpr int kColumns = 5, kRows = 4, kCells = kColumns * kRows;
constexpr float kCellWidth = 142, kCellHeight = 180;
// Cells are CellCodes, and a golden card is one with a frame.
constexpr int kScatter = 0, kBigJoker = 1, kSmallJoker = 2, kFirstCard = 3, kLastCard = 10;
}  // namespace Ace

#pragma pack(push, 1)
struct AceBaseInfoNotice {
    GameMsgHead head;
    int32_t reserved1;
    BaseInfoBase stBase;
    int32_t lastGrid[Ace::kCells];  // of the spin that the player has left
    // Above so many prices of a spin a win gets the second and the third frame.
    int32_t frameLevel2Factor, frameLevel3Factor;
    int32_t reserved2[4];
    // That spin, as a result tells it.
    int32_t stepIndex;
    int32_t reserved3;
    int64_t stepWin, frameWin, winOffset, spinWin;
    int32_t maxWinMultiple;  // in prices of a spin
    int32_t reserved4;
    int64_t lastBetCost;  // the part of the balance that the game which he has left will pay
    int32_t goldenTurn[Ace::kCells];
};

// One grid of a spin.
struct AceResult {
    int32_t resultType;
    int32_t freeTotal, freeLeft;
    int64_t freeWin;
    int64_t freeWinAdjust;  // the part of it that the bag of props has won
    float expGain;
    int32_t grid[Ace::kCells];      // as it's evaluated
    int32_t stopGrid[Ace::kCells];  // as it lands, before jokers split and stars turn cards golden
    int32_t stepIndex;              // 0 for the first grid of a spin
    int64_t stepWin;                // without its multiplier
    int64_t frameWin;               // with it
    int64_t winOffset;              // of the spin so far, without this step's multiplier
    int64_t spinWin;                // with it
    int64_t maxWin;
    int32_t prizeWarning;
    // What a golden card that wins turns into: 1 a small joker, more a big one. That is copied to all cells
    // with the same number.
    int32_t goldenTurn[Ace::kCells];
};

struct AceGameInfoNotice {
    GameMsgHead head;
    AceResult result;
    int32_t reserved;
};
#pragma pack(pop)
static_assert(sizeof(AceBaseInfoNotice) == 568 && offsetof(AceBaseInfoNotice, stepIndex) == 432 &&
              offsetof(AceBaseInfoNotice, lastBetCost) == 480);
static_assert(sizeof(AceGameInfoNotice) == 336 && offsetof(AceGameInfoNotice, result.stepWin) == 208);

}  // namespace SLOTCOMMON_NS
