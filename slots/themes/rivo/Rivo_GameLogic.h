// What Rivo's room tells: five reels, free games, and four jackpots behind a game of picking.
#pragma once

#include "slots/families/pots/Slot_PotGameLogic.h"

namespace SLOTCOMMON_NS {

namespace Rivo {
constexpr int kScatter = 0, kLastSymbol = 16;
constexpr int kScattersToWin = 3;
constexpr float kCellWidth = 174, kCellHeight = 140;
constexpr int kGoldSymbols = 5;  // the high ones that are in the game at a time
}  // namespace Rivo

#pragma pack(push, 1)
struct RivoBaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iUnused2;
    int32_t iPotStage[2];  // from so many wilds on the pot has its second and its third look
    int32_t iUnused3;
    int32_t iItemUnlockBet[kSymbolTiers];
    int32_t iJackpotUnlockBet[kJackpotLevels];
    int32_t iBonusType;  // the jackpot that has been won and not paid
    int32_t iBonusCollect;
    int64_t llGrandPool;
    int64_t llJackpotBase[kJackpotLevels][kSlotBetNum];
};

struct RivoGameInfo {
    GameMsgHead head;
    int32_t iIcons[20];  // the first 15 count
    int32_t iWinMarks[20];
    int32_t iGameType;
    int32_t iFreeTotal;
    int32_t iUnused;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    float fAddLevel;
    int64_t llWinMoney;
    int32_t iBonusType;
    int32_t iBonusCollect;
    int64_t llGrandPool;
};
#pragma pack(pop)
static_assert(sizeof(RivoBaseInfo) == 1352 && offsetof(RivoBaseInfo, iBonusType) == 376);
static_assert(sizeof(RivoGameInfo) == 224 && offsetof(RivoGameInfo, llWinMoney) == 200);

// The won jackpot, the pot's count and the pool in s_baseInfo are always the present ones.
class Rivo_GameLogic : public Slot_PotGameLogic<Rivo_GameLogic, RivoBaseInfo, RivoGameInfo> {
public:
    Rivo_GameLogic() : Slot_PotGameLogic("slot_lanterns47_cf.conf") {}

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= Rivo::kLastSymbol; }
    int64_t getBonusMoney() override { return getBonusMoneyByBetIndex(m_baseLocalInfo.m_iBetIndex); }
    int64_t getBonusMoneyByBetIndex(int index) override;
    // The jackpot of that level has been paid.
    static void EmptyPot(int level);
    // From the lowest place in their column to the highest.
    static std::array<int, Rivo::kGoldSymbols> GoldSymbols();

    // The first spin of a new player is only for show: the room doesn't hear of it.
    void SendNewPlayerOneStartReq(int kind, int unitBet, int betNum);
    bool IsGuidedSpin() const { return m_bGuidedSpin; }

protected:
    void TakeBaseInfo() override;
    void KeepLastInfo() override;
    void TakeGameInfo() override;
    void TakeClaimAnswer(const RivoGameInfo& info) override { SetPool(info.llGrandPool); }

private:
    static void SetPool(int64_t pool);
    void PlayGuidedSpin(float);

    bool m_bGuidedSpin = false;
};

}  // namespace SLOTCOMMON_NS
