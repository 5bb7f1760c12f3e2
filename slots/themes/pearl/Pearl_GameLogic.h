// What Pearl's room tells: five reels whose pearls multiply, and seven offers of free games.
#pragma once

#include "slots/families/choice/ChoiceGame_Logic.h"

namespace SLOTCOMMON_NS {

namespace Pearl {
constexpr int kPearl = 13;
constexpr int kCells = 15;
constexpr int kOffers = 7, kMysteryOffer = 3;  // of that one the room draws the games and their multipliers
constexpr int kMultipleRows = 6;
}  // namespace Pearl

#pragma pack(push, 1)
struct PearlBaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iFreeWon;
    char unused1[24];
    int32_t iMultiples[Pearl::kMultipleRows][3];  // that a wild may have in free games
    int32_t iMultipleRow;
    int32_t iOffer;
    char unused2[4];
};

struct PearlGameInfo {
    GameMsgHead head;
    int32_t iIcons[Pearl::kCells];
    int32_t iFeatureFlags[Pearl::kCells];  // 1: that pearl or wild multiplies this spin
    int32_t iGameType;
    int32_t iWildMultiple;
    int32_t iFreeWon;
    int32_t iFreeTotal;
    char unused1[4];
    int64_t llFreeWin;
    int32_t iFreeLeft;
    float fAddLevel;
    int64_t llWinMoney;
    int32_t iPearlMultiple;
    char unused2[4];
};

struct PearlSelectFreeGameNotice {
    GameMsgHead head;
    int32_t iFreeWon, iFreeTotal, iFreeLeft;
    int32_t iOffer;
    int32_t iMultipleRow;
};
#pragma pack(pop)
static_assert(sizeof(PearlBaseInfo) == 440 && offsetof(PearlBaseInfo, iMultipleRow) == 428);
static_assert(sizeof(PearlGameInfo) == 184 && offsetof(PearlGameInfo, llWinMoney) == 168);
static_assert(sizeof(PearlSelectFreeGameNotice) == 32);

// The row of multipliers in s_baseInfo is one that exists; the offer may be any number.
class Pearl_GameLogic
    : public ChoiceGame_Logic<Pearl_GameLogic, PearlBaseInfo, PearlGameInfo, PearlSelectFreeGameNotice> {
public:
    Pearl_GameLogic() : ChoiceGame_Logic("slot_gameConfig_pearl.conf") {}

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= Pearl::kPearl; }
    // A pearl wins as a wild.
    void ChangeReslutForParseGameInfo(std::span<int> grid, int) override;
    // The cells that hold this symbol, and in which it multiplies the last spin.
    static std::vector<int> MultiplyingCells(int symbol);

protected:
    void TakeBaseInfo() override;
    void TakeChoice(const PearlSelectFreeGameNotice& notice) override;

private:
    static void SetMultipleRow(int row);
};

}  // namespace SLOTCOMMON_NS
