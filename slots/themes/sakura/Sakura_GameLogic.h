// What Sakura's room tells: five single cells beside doors, and four columns of six rows with tall symbols.
#pragma once

#include "slots/families/tall/Slot_TallLogic.h"

namespace SLOTCOMMON_NS {

namespace Sakura {
constexpr int kColumns = 5, kRows = 6, kCells = kColumns * kRows;
constexpr int kDoors = 5;  // and cells of the first column
constexpr float kColumnWidth = 114.8f, kCellSize = 114, kDoorHeight = 119;
constexpr int kScatter = TallCode::kScatter, kLastSymbol = 9;

// A door is one of these, or above that its multiplier.
constexpr int kClosed = -2, kOpen = 0;
// When the cell beside it has won.
constexpr int NextDoorValue(int value) {
    return (value >= kOpen || value == kClosed) && value < INT32_MAX - 1 ? value + 2 : value;
}
}  // namespace Sakura

#pragma pack(push, 1)
struct Sakura_ShowInfo {
    int32_t iIconRestult[Sakura::kCells];  // each column from the top
    int32_t iIconHigh[Sakura::kCells];
    int32_t iRollerNum[Sakura::kColumns];
};

struct Sakura_BaseInfo {
    GameMsgHead head;
    int32_t reserved;
    BaseInfoBase stBase;
    Sakura_ShowInfo show;  // that the player has left
    int32_t iDoorMul[Sakura::kDoors];
    int32_t iMarqueeLevel2Mul, iMarqueeLevel3Mul;  // in prices of a spin
    int32_t iEliminate;
    int32_t iMaxWinMul;
    int64_t lRoundWin;
    int64_t lSpinTotalWin;
};

struct Sakura_GameInfoNotice {
    GameMsgHead head;
    int32_t iFreeGame;
    int32_t iFreeGameTimes;
    int32_t iFreeGameLeft;
    int64_t lFreeGameWin;
    float fAddExp;
    Sakura_ShowInfo show;
    int32_t iDoorMul[Sakura::kDoors];  // not read: the screen keeps its own
    int32_t iEliminate;                // 0 for the first grid of a spin
    int64_t lRoundWin;
    int64_t lSpinTotalWin;  // so far, before the doors' multipliers
    int32_t iPrizeWarning;
    int32_t reserved;
    int64_t lMaxWin;
    int64_t lAddMoney;  // what the end of a paid spin pays
};
#pragma pack(pop)
static_assert(sizeof(Sakura_BaseInfo) == 640 && offsetof(Sakura_BaseInfo, iEliminate) == 616);
static_assert(sizeof(Sakura_GameInfoNotice) == 360 && offsetof(Sakura_GameInfoNotice, lMaxWin) == 344);

using Sakura_NowGameInfo = TallBoard;

class Sakura_GameLogic : public Slot_TallLogic<Sakura_GameLogic, Sakura_BaseInfo, Sakura_GameInfoNotice> {
public:
    Sakura_GameLogic();

    // Its win is multiplied by m_iTotalMul.
    static SlotResult ResultOf(const Sakura_GameInfoNotice& info);
    static std::optional<TallBoard> BoardOf(const Sakura_ShowInfo& show);
    static Sakura_GameInfoNotice LastStepOf(const Sakura_BaseInfo& info);
    bool CheckSymbolID(int symbol) override { return symbol >= kEmptyCell && symbol <= Sakura::kLastSymbol; }

    // The sum of the multipliers that have flown in this spin.
    static inline int m_iTotalMul = 0;

protected:
    bool AcceptsBaseInfo(const Sakura_BaseInfo& info) override;
};

}  // namespace SLOTCOMMON_NS
