// What Vozo's room tells: five reels, five options of free games, and a pick for one of four jackpots.
#pragma once

#include "slots/families/choice/ChoiceGame_Logic.h"

namespace SLOTCOMMON_NS {

namespace Vozo {
constexpr int kBonus = 2, kLastSymbol = 12;
constexpr int kBonusesToPick = 3;
constexpr float kCellWidth = 166;
enum Jackpot { kMini = 1, kMinor, kMajor, kGrand };

constexpr int kPickRequest = 2;  // a kind of spin
constexpr uint16_t kBonusInfoNotice = 0xA013;
}  // namespace Vozo

#pragma pack(push, 1)
struct VozoBaseInfo {
    GameMsgHead head;
    int32_t iUnused1;
    BaseInfoBase stBase;
    int32_t iFreeWon;  // the option: so many free games come with each trigger
    int32_t iUnused2;
    int64_t llGrandPool;
    int64_t llJackpots[Vozo::kGrand]
                      [kSlotBetNum];  // from the mini on, by bet; the grand's are on top of its pool
};

struct VozoGameInfo {
    GameMsgHead head;
    int32_t iIcons[30];  // the first 15 count
    char unused1[40];
    int32_t iGameType;
    int32_t iWildMultiple;
    int32_t iFreeWon;
    int32_t iFreeTotal;
    char unused2[4];
    int64_t llFreeWin;
    int32_t iFreeLeft;
    float fAddLevel;
    int64_t llWinMoney;
    int32_t iJackpot;  // above 0: a pick is due. After the pick it's the jackpot, until that is paid.
    char unused3[4];
};

struct VozoBonusInfoNotice {
    GameMsgHead head;
    int32_t iJackpot;
    int64_t llMoney;
};

struct VozoSelectFreeGameNotice {
    GameMsgHead head;
    int32_t iFreeWon, iFreeTotal, iFreeLeft;
};

struct VozoJPInfo {
    GameMsgHead head;
    int32_t iUnused;
    int64_t llGrandPool;
};
#pragma pack(pop)
static_assert(sizeof(VozoBaseInfo) == 1304 && offsetof(VozoBaseInfo, llJackpots) == 344);
static_assert(sizeof(VozoGameInfo) == 224 && offsetof(VozoGameInfo, iJackpot) == 216);
static_assert(sizeof(VozoBonusInfoNotice) == 24 && sizeof(VozoSelectFreeGameNotice) == 24);
static_assert(sizeof(VozoJPInfo) == 24);

class Vozo_GameLogic
    : public ChoiceGame_Logic<Vozo_GameLogic, VozoBaseInfo, VozoGameInfo, VozoSelectFreeGameNotice> {
public:
    Vozo_GameLogic();

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= Vozo::kLastSymbol; }
    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    void HandleJPInfoNotice(Bytes message) override;

    // The player has picked. A replay answers at once.
    void SendPickReq();
    // The jackpot that has been picked, until it's paid.
    int64_t getBonusMoney() override { return m_baseLocalInfo.m_llBonusMoney; }
    // Answers its coins; after the grand a new pool begins.
    static int64_t TakeJackpot();
    // Without the pool.
    static int64_t JackpotOf(int jackpot, int betIndex);

protected:
    bool IsStepOfRound(int type) const override {
        return type == Vozo::kBonusInfoNotice || ChoiceGame_Logic::IsStepOfRound(type);
    }
    void TakeBaseInfo() override { SetPool(s_baseInfo.llGrandPool); }

private:
    // False if it's too short.
    bool HandleBonusInfoNotice(Bytes message);
    // The slot lobby hears what the highest bet would win.
    static void SetPool(int64_t pool);
};

}  // namespace SLOTCOMMON_NS
