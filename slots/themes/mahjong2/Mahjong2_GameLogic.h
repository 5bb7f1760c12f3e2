// What Mahjong2's room tells: five reels of six tiles, with cascades.
#pragma once

#include "slots/themes/mahjong/Mahjong_TileLogic.h"

namespace SLOTCOMMON_NS {

namespace Mahjong2 {
// Lays down the size of Mahjong2's grid and the records of its room, and binds them to the shared
// tile logic. The cells are five columns times six rows, so the two numbers have to change
// together.
constexpr int kRows = 6, kCells = 30, kLastSymbol = 10;
}

// Their fields mean what Mahjong's do.
#pragma pack(push, 1)
struct Mahjong2_BaseInfoNotice {
    GameMsgHead head;
    int32_t iUnused1;
    BaseInfoBase stBase;
    int32_t iCells[Mahjong2::kCells];
    int32_t iFrameLevel2Mul;
    int32_t iFrameLevel3Mul;
    int32_t iCascadeIndex;
    int32_t iUnused2;
    int64_t llStepWin;
    int64_t llTotalWin;
};

// Packed without padding, so the order and width of the fields are the layout of the message
// itself.
struct Mahjong2_GameInfoNotice {
    GameMsgHead head;
    int32_t iResultType;
    int32_t iFreeTotal;
    int32_t iFreeLeft;
    int64_t llFreeWin;
    float fLevelGain;
    int32_t iCells[Mahjong2::kCells];
    int32_t iCascadeIndex;
    int64_t llStepWin;
    int64_t llTotalWin;
};
#pragma pack(pop)
static_assert(sizeof(Mahjong2_BaseInfoNotice) == 480 &&
              offsetof(Mahjong2_BaseInfoNotice, iCascadeIndex) == 456);
// The head takes 12 bytes: 12 + 3 * 4 + 8 + 4 + 30 * 4 + 4 = 160, and two wins of 8 bytes make
// 176.
static_assert(sizeof(Mahjong2_GameInfoNotice) == 176 && offsetof(Mahjong2_GameInfoNotice, llStepWin) == 160);

class Mahjong2_GameLogic : public Mahjong_TileLogic<Mahjong2_GameLogic, Mahjong2_BaseInfoNotice,
                                                    Mahjong2_GameInfoNotice, Mahjong2::kLastSymbol> {
public:
    Mahjong2_GameLogic() : Mahjong_TileLogic("slot_gameConfig_mahjong2.conf") {}
};

}  // namespace SLOTCOMMON_NS
