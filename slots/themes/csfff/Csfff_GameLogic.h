// What Csfff's room tells: five reels with nine lines, and feature wilds that turn whole reels wild.
#pragma once

#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

namespace Csfff {
constexpr int kScatter = 0, kFeatureWild = 2, kLastSymbol = 10;
constexpr int kColumns = 5, kRows = 3, kCells = kColumns * kRows;
constexpr float kCellSize = 170;
constexpr int kNoPlate = -1;
using Grid = std::array<int32_t, kCells>;
}  // namespace Csfff

#pragma pack(push, 1)
struct CsfffBaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
};

struct CsfffGameInfoNotice {
    GameMsgHead head;
    int32_t iIcons[Csfff::kCells];
    char unused1[100];
    int32_t iGameType;
    int32_t iFreeTotal;
    char unused2[4];
    int64_t llFreeWin;
    int32_t iFreeLeft;
    int32_t iAllPlateType;  // of a grid that wins as a whole, or kNoPlate
    char unused3[4];
    float fAddLevel;
    int64_t llWinMoney;
};
#pragma pack(pop)
static_assert(sizeof(CsfffBaseInfo) == 328);
static_assert(sizeof(CsfffGameInfoNotice) == 216 && offsetof(CsfffGameInfoNotice, iGameType) == 172);

class Csfff_GameLogic : public Slot_ThemeLogic<Csfff_GameLogic, CsfffBaseInfo, CsfffGameInfoNotice> {
public:
    Csfff_GameLogic() : Slot_ThemeLogic("slot_god_fortune_cf.conf") { m_iShowGrid = {}; }

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= Csfff::kLastSymbol; }
    // The grid as it pays. A feature wild in the top row turns its reel wild; if it's the only one there in
    // a paid spin, only the feature wilds themselves are wild.
    static Csfff::Grid ParseFeatureWild(Csfff::Grid grid, bool isFree);
    // Of the last result.
    static int FeatureWildsIn(int column);
    // 1 to 3; 0 if the grid hasn't won as a whole.
    static int AllPlateLevel();

    static inline Csfff::Grid m_iShowGrid = {};  // the last result, as the reels have changed it since

protected:
    void EvaluateResult() override;
};

}  // namespace SLOTCOMMON_NS
