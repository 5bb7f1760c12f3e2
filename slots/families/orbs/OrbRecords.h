// What the rooms of games with orbs tell. An orb is a multiplier symbol; those of the last grid of a spin add
// up, and in free games their sum goes on growing from spin to spin.
#pragma once

#include <algorithm>
#include <span>

#include "slots/families/multipliers/MultiplierBoard.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {

#pragma pack(push, 1)
struct OrbGameInfo {
    GameMsgHead head;
    int32_t iGameType;
    int32_t iFreeGameTotal;
    int32_t iFreeGameLeft;
    int64_t llFreeGameWin;
    float fLevelExpAdd;
    int32_t iResult[MultiplierBoard::kCells];
    int32_t iWinFlag[MultiplierBoard::kCells];
    int32_t iBonusValue[MultiplierBoard::kCells];  // of the orbs
    int32_t iEliminate;                            // 0 for the first grid of a spin
    int64_t llStepWin;                             // of this grid
    int32_t iExtraValue;
    int32_t iUnused1;
    int64_t llSpinWin;      // so far, and not multiplied
    int32_t iMultiple;      // of this spin's orbs
    int32_t iFreeMultiple;  // of all orbs of the free games
    int32_t iFreeGameAdd;   // not 0 if free games have been won
    int32_t iUnused2;
    int64_t llScatterWin;  // a part of the spin's win that is never multiplied

    int64_t ScatterWin() const { return std::max<int64_t>(llScatterWin, 0); }
    int64_t SymbolWin() const { return std::max<int64_t>(llSpinWin, ScatterWin()) - ScatterWin(); }
    int64_t SymbolWinTimes(int multiple) const {
        return SlotProduct<int64_t>(SymbolWin(), std::max(multiple, 1));
    }
    // Of the last grid of a spin.
    bool CollectsOrbs() const { return llSpinWin >= 1 && iMultiple >= 1; }
};

// The spin that the player has left, as a result tells it, and how many free games there are to win.
struct OrbLeftSpin {
    int32_t iLastResult[MultiplierBoard::kCells];
    int32_t iUnused1[MultiplierBoard::kCells];
    int32_t iLastBonusValue[MultiplierBoard::kCells];
    int32_t iEliminate;
    int32_t iUnused2;
    int64_t llStepWin;
    int32_t iExtraValue;
    int32_t iUnused3;
    int64_t llSpinWin;
    int32_t iMultiple;
    int32_t iFreeMultiple;
    int32_t iUnused4;
    int32_t iWinItemCount;  // with those of the last grid; it may be more than the list holds
    int32_t iFreeGameEnterNum, iFreeGameAddNum;
};

struct OrbWinItem {
    int32_t iSymbol, iCount;
};
constexpr int kOrbWinItems = 5;

struct OrbBaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    OrbLeftSpin stLeft;
    OrbWinItem stWinItem[kOrbWinItems];  // its first wins
};
#pragma pack(pop)
static_assert(sizeof(OrbGameInfo) == 448 && offsetof(OrbGameInfo, llSpinWin) == 416);
static_assert(sizeof(OrbBaseInfo) == 784 && offsetof(OrbBaseInfo, stLeft.llSpinWin) == 712);

// The latest ones of a theme's logic, whatever else its room tells.
struct OrbRecords {
    const OrbGameInfo& result;
    const OrbLeftSpin& left;
    std::span<const OrbWinItem> winItems;
};

}  // namespace SLOTCOMMON_NS
