// What Tgrc's room tells: candies that pay by their number, and bonus candies that multiply a free spin.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierLogic.h"

namespace SLOTCOMMON_NS {

#pragma pack(push, 1)
struct Tgrc_BaseInfoNotice {
    GameMsgHead head;
    int32_t iUnused1;
    BaseInfoBase stBase;
    // The grid that the player has left, as a result tells it.
    int32_t iCells[MultiplierBoard::kCells];
    int32_t iUnused2[MultiplierBoard::kCells];
    int32_t iBonusValue[MultiplierBoard::kCells];
    int32_t iCascadeIndex;
    int32_t iUnused3;
    int64_t llStepWin;
    int32_t iResultExtra;
    int32_t iUnused4;
    int64_t llTotalWin;
    int32_t iBonusMulti;
    int32_t iUnused5[2];

    int32_t iFreeAwardGames, iFreeAddGames;
    int32_t iTeaseHit, iTeaseRange;  // the chance that four scatters are announced
    int32_t iUnused6;
};

struct Tgrc_GameInfoNotice {
    GameMsgHead head;
    int32_t iResultType;
    int32_t iFreeTotal;
    int32_t iFreeLeft;
    int64_t llFreeWin;
    float fLevelGain;
    int32_t iCells[MultiplierBoard::kCells];
    int32_t iWinMask[MultiplierBoard::kCells];
    int32_t iBonusValue[MultiplierBoard::kCells];  // of the bonus candies
    int32_t iCascadeIndex;                         // 0 for the first grid of a spin
    int64_t llStepWin;                             // of this grid
    int32_t iResultExtra;
    int32_t iUnused;
    int64_t llTotalWin;   // of the spin so far
    int64_t llFinalWin;   // the same, multiplied
    int32_t iBonusMulti;  // above 0 a free spin collects its bonus candies
    int32_t iFreeAdd;     // not 0 if free games have been added
    int64_t llExtraWin;   // is shown when the chain ends
};
#pragma pack(pop)
static_assert(sizeof(Tgrc_BaseInfoNotice) == 752 && offsetof(Tgrc_BaseInfoNotice, llTotalWin) == 712);
static_assert(sizeof(Tgrc_GameInfoNotice) == 448 && offsetof(Tgrc_GameInfoNotice, llTotalWin) == 416);

class Tgrc_GameLogic : public Slot_MultiplierLogic<Tgrc_GameLogic, Tgrc_BaseInfoNotice, Tgrc_GameInfoNotice> {
public:
    Tgrc_GameLogic() : Slot_MultiplierLogic("slot_gameConfig_gummy.conf") {}

    static SlotResult ResultOf(const Tgrc_GameInfoNotice& info);
    // By chance: whether the scatters are announced.
    static bool GetScatterQiDai();

    // How a bonus candy looks. One whose value is unknown has no tier and no animations.
    struct BonusLook {
        int tier = -1;
        std::string landing = {}, pay = {};
    };
    static BonusLook GetBonusSprIdByPosItem(int value);

    // Their last result has been paid: the next spin is a paid one.
    static void EndFreeGames() { s_gameInfo.iResultType = 0; }

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;
    // The room says which cells win.
    void EvaluateResult() override;
};

}  // namespace SLOTCOMMON_NS
