// What Bandito's room tells: five reels of four with cascades, and a multiplier that rises with each of them.
#pragma once

#include "slots/families/cascade/Slot_CascadeLogic.h"

namespace SLOTCOMMON_NS {

namespace Bandito {
constexpr int kColumns = 5, kRows = 4, kCells = kColumns * kRows;
constexpr float kCellWidth = 140, kCellHeight = 126;
constexpr int kScatter = 0;
}  // namespace Bandito

#pragma pack(push, 1)
struct BanditoBaseInfoNotice {
    GameMsgHead head;
    int32_t reserved1;
    BaseInfoBase stBase;
    // The spin that the player has left, as a result tells it.
    int32_t lastGrid[Bandito::kCells];
    int32_t stepIndex;
    int32_t reserved2;
    int64_t stepWin;
    int64_t spinWin;
    int32_t maxWinMultiple;  // in prices of a spin
    int32_t roleWinRatio;    // the same: from such a step on the character cheers
    int32_t lastMultiple;    // of the wheel, in the game that he has left
    int32_t reserved3;
    int64_t lastBetCost;  // the part of the balance that his free games will pay
};

struct BanditoGameInfoNotice {
    GameMsgHead head;
    int32_t resultType;
    int32_t freeTotal;
    int32_t freeLeft;
    int64_t freeWin;
    float expGain;
    int32_t grid[Bandito::kCells];  // see CellCode
    int32_t stepIndex;              // 0 for the first grid of a spin
    int32_t prizeWarning;
    int32_t reserved;
    int64_t stepWin;
    int64_t spinWin;  // so far
    int64_t maxWin;
    int64_t freeWinCredit;  // what the end of free games pays
};
#pragma pack(pop)
static_assert(sizeof(BanditoBaseInfoNotice) == 456 && offsetof(BanditoBaseInfoNotice, maxWinMultiple) == 432);
static_assert(sizeof(BanditoGameInfoNotice) == 160 && offsetof(BanditoGameInfoNotice, stepWin) == 128);

class Bandito_GameLogic
    : public Slot_CellCodeLogic<Bandito_GameLogic, BanditoBaseInfoNotice, BanditoGameInfoNotice> {
public:
    Bandito_GameLogic() : Slot_CellCodeLogic("slot_gameConfig_bandito.conf") {}

    static SlotResult ResultOf(const BanditoGameInfoNotice& info);
    // What the last grid wins by the rules, without the multiplier.
    int64_t stepBaseWin() const;
    // Asked again, it's 0.
    static int64_t TakeFreeWinCredit() { return std::exchange(s_gameInfo.freeWinCredit, 0); }

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;
};

}  // namespace SLOTCOMMON_NS
