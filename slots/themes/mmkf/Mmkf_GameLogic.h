// What Mmkf's room tells: five reels whose wilds each have a multiplier, and the turntable of free games.
#pragma once

#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

namespace Mmkf {
constexpr int kScatter = 0, kFirstCat = 2, kLastCat = 5, kLastSymbol = 12;
constexpr int kScattersToWin = 3;
constexpr int kColumns = 5, kRows = 3;
constexpr float kColumnDistance = 172, kCellHeight = 158;
constexpr int kTurntableValues = 9;  // they add up to the free games
}  // namespace Mmkf

#pragma pack(push, 1)
// Of the grids the first 15 cells count.
struct MmkfBaseInfo {
    GameMsgHead head;
    int32_t iUnused1;
    BaseInfoBase stBase;
    int32_t iIcons[20];  // as the player has left them; below 0 is none
    int32_t iWildMultiples[20];
    int32_t iTurntable[Mmkf::kTurntableValues];
    int32_t iUnused2;
};

struct MmkfGameInfo {
    GameMsgHead head;
    int32_t iIcons[20];
    int32_t iWildMultiples[20];
    char unused[80];
    int32_t iGameType;
    int32_t iTurntable[Mmkf::kTurntableValues];
    int32_t iFreeTotal;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    float fAddLevel;
    int64_t llWinMoney;
};
#pragma pack(pop)
static_assert(sizeof(MmkfBaseInfo) == 528 && offsetof(MmkfBaseInfo, iTurntable) == 488);
static_assert(sizeof(MmkfGameInfo) == 320 && offsetof(MmkfGameInfo, iGameType) == 252);

// The turntable in s_gameInfo is the last that the room has told, in either record.
class Mmkf_GameLogic : public Slot_ThemeLogic<Mmkf_GameLogic, MmkfBaseInfo, MmkfGameInfo> {
public:
    Mmkf_GameLogic() : Slot_ThemeLogic("slot_gameConfig_kafe.conf") {}

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= Mmkf::kLastSymbol; }
    // Free spins bring no activity coins.
    void ParseResultFlag(int gameType) override;
    // For developers: so many free games are won, with the same value all around the turntable.
    static void WinTestFreeGames(int spins, int value);

protected:
    void TakeBaseInfo() override;
    void EvaluateResult() override;
    // The multipliers on a line add up; those of 1 don't count.
    int JoinWildMultiples(int soFar, int multiple) const override;
};

}  // namespace SLOTCOMMON_NS
