// What Kyxb's room tells: six reels of unequal height with cascades, each of which doubles the multiplier.
#pragma once

#include <array>

#include "slots/families/cascade/Slot_CascadeLogic.h"

namespace SLOTCOMMON_NS {

namespace Kyxb {
// A result has five cells for each column, of which a reel shows so many.
constexpr int kColumns = 6, kRows = 5, kCells = kColumns * kRows;
constexpr std::array<int, kColumns> kReelRows = {3, 4, 5, 5, 4, 3};
constexpr float kColumnDistance = 111, kCellHeight = 110;
constexpr int kScatter = 0;
constexpr int kFirstFreeMultiple = 8, kHighestMultiple = 1024;
}  // namespace Kyxb

#pragma pack(push, 1)
struct KyxbBaseInfo {
    GameMsgHead head;
    int32_t iUnused1;
    BaseInfoBase stBase;
    int32_t iLastResult[Kyxb::kCells];  // the grid that the player has left
    int32_t iWinFrameMul[2];    // above so many prices of a spin a win has the second and the third frame
    int32_t iScatterExpect[4];  // the chance of a prize warning, as two fractions: paid and free spins
    // Of that grid, as a result tells them.
    int32_t iEliminateNum;
    int32_t iUnused2;
    int64_t llEliminateWin;
    int64_t llTotalWin;
    int32_t iMaxWinMul;  // in prices of a spin
    int32_t iUnused3;
};

struct KyxbGameInfo {
    GameMsgHead head;
    int32_t iGameType;
    int32_t iFreeTotal;
    int32_t iFreeLeft;
    int64_t llFreeWin;
    float fAddExp;
    int32_t iResult[Kyxb::kCells];  // see CellCode
    int32_t iEliminateNum;          // 0 for the first grid of a spin
    int64_t llEliminateWin;         // of this grid
    int64_t llTotalWin;             // of the spin so far
    int64_t llMaxWin;
    int64_t llShowWin;  // for the frame below the reels, before the multiplier comes
};
#pragma pack(pop)
static_assert(sizeof(KyxbBaseInfo) == 504 && offsetof(KyxbBaseInfo, iEliminateNum) == 472);
static_assert(sizeof(KyxbGameInfo) == 192 && offsetof(KyxbGameInfo, llEliminateWin) == 160);

class Kyxb_GameLogic : public Slot_CellCodeLogic<Kyxb_GameLogic, KyxbBaseInfo, KyxbGameInfo> {
public:
    Kyxb_GameLogic() : Slot_CellCodeLogic("slot_gameConfig_west.conf") {}

    static SlotResult ResultOf(const KyxbGameInfo& info);
    // For a grid that comes after so many falls.
    static int GetDoublingMultiple(bool isFreeGame, int falls);
    // By chance: whether three scatters are announced.
    static bool GetScatterExpect();

    // Rows of a reel count from its top. Short ones begin with the second cell of their column.
    static int getIconReslutId(int column, int row);
    static int GetIndexByRealRow(int column, int row);
    static int getIconIndex(int cell);

protected:
    void TakeBaseInfo() override;
};

}  // namespace SLOTCOMMON_NS
