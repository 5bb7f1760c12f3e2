// What Egypt's room tells: five reels with pay lines, and free games that collect symbols. Each collected
// symbol then pays once more, on every reel that shows it.
#pragma once

#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

namespace Egypt {
constexpr int kScatter = 1, kFirstSymbol = 2, kFirstLowSymbol = 6;
constexpr int kColumns = 5, kRows = 3, kCells = kColumns * kRows;
constexpr int kSymbols = 9;                       // that can be collected, from kFirstSymbol on
using Collected = std::array<int32_t, kSymbols>;  // 1 for those that are
}  // namespace Egypt

#pragma pack(push, 1)
struct EgyptBaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iMaxWinMultiple;
    int32_t iFreeGamesPerAward;
    Egypt::Collected iCollected;
    char unused[4];
};

struct EgyptGameInfo {
    GameMsgHead head;
    int32_t iGameType;
    int32_t iFreeTotal;
    int32_t iFreeLeft;
    int64_t llFreeWin;
    float fAddLevel;
    int32_t iNewIndex;  // in iCollected, of what this spin has collected; -1 if nothing
    int32_t iPreheat;   // 1: the reels stop after a warning
    char unused[4];
    int64_t llWinMoney;
    int64_t llMaxWin;  // above 0 if the highest win has been reached
    int32_t iIcons[Egypt::kCells];
    Egypt::Collected iCollected;
};
#pragma pack(pop)
static_assert(sizeof(EgyptBaseInfo) == 376 && offsetof(EgyptBaseInfo, iCollected) == 336);
static_assert(sizeof(EgyptGameInfo) == 160 && offsetof(EgyptGameInfo, iIcons) == 64);

// What a collected symbol wins in a free spin.
struct FreeSymbolLineBaseInfo {
    int symbol = 0;
    std::array<bool, Egypt::kColumns> isOnReel = {};
    bool isOnAllReels = false;
    int64_t coins = 0;
    bool operator==(const FreeSymbolLineBaseInfo&) const = default;
};

class Egypt_GameLogic : public Slot_ThemeLogic<Egypt_GameLogic, EgyptBaseInfo, EgyptGameInfo> {
public:
    Egypt_GameLogic() : Slot_ThemeLogic("egypt_game_config.conf") { m_pFreeLineInfo.clear(); }

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= 16; }
    // The server's win includes these, but it doesn't tell them.
    static std::vector<FreeSymbolLineBaseInfo> ParseEgyptFreeGameInfo(const EgyptGameInfo& result,
                                                                      const Slot_BaseGameRule& rule,
                                                                      int64_t unitBet);
    // What a line of the last result has won, at the bet of that result.
    static int64_t CoinsOf(const Slot_BasePrizeItem& line) {
        return SlotProduct<int64_t>(line.iPrize, Local().ResultUnitBet());
    }

    // Those of the last result that are still to be shown.
    static inline std::vector<FreeSymbolLineBaseInfo> m_pFreeLineInfo;

protected:
    void TakeGameInfo() override;
    void EvaluateResult() override;
};

}  // namespace SLOTCOMMON_NS
