// What Mahjong's room tells: five reels of five tiles, with cascades.
#pragma once

#include "slots/themes/mahjong/Mahjong_TileLogic.h"

namespace SLOTCOMMON_NS {

namespace Mahjong {
constexpr int kRows = 5, kCells = 25, kLastSymbol = 9;
}

#pragma pack(push, 1)
struct MahjongBaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iCells[Mahjong::kCells];  // the grid that the player has left
    int32_t iWinFrameMul[2];  // above so many prices of a spin a win has the second and the third frame
    // Of that grid, as a result tells them.
    int32_t iCascadeIndex;
    int64_t llStepWin;
    int64_t llTotalWin;
};

struct MahjongGameInfo {
    GameMsgHead head;
    int32_t iResultType;
    int32_t iFreeTotal;
    int32_t iFreeLeft;
    int64_t llFreeWin;
    float fLevelGain;
    int32_t iCells[Mahjong::kCells];  // see CellCode
    int32_t iCascadeIndex;            // 0 for the first grid of a spin
    int32_t iUnused;
    int64_t llStepWin;   // of this grid
    int64_t llTotalWin;  // of the spin so far
};
#pragma pack(pop)
static_assert(sizeof(MahjongBaseInfo) == 456 && offsetof(MahjongBaseInfo, iCascadeIndex) == 436);
static_assert(sizeof(MahjongGameInfo) == 160 && offsetof(MahjongGameInfo, llStepWin) == 144);

class Mahjong_GameLogic
    : public Mahjong_TileLogic<Mahjong_GameLogic, MahjongBaseInfo, MahjongGameInfo, Mahjong::kLastSymbol> {
public:
    Mahjong_GameLogic() : Mahjong_TileLogic("slot_gameConfig_mahjong1.conf") {}
};

}  // namespace SLOTCOMMON_NS
