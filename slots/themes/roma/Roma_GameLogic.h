// What Roma's room tells: five reels of three with cascades, a gem for each fall, and the turns of an arena.
#pragma once

#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

namespace Roma {
constexpr int kColumns = 5, kRows = 3, kCells = kColumns * kRows;
constexpr float kColumnStep = 161.71f;  // on the screen
constexpr int kBonusSymbol = 0, kLastSymbol = 8;
constexpr int kGemSlots = 7, kGemsForFreeGames = 4;
constexpr int kLives = 3;      // with which the arena begins
constexpr int kArenaTurn = 2;  // the kind of its requests
constexpr uint16_t kBonusGameInfo = 0xA013;
}  // namespace Roma

#pragma pack(push, 1)
struct Roma_BaseInfo {
    GameMsgHead head;
    int32_t reserved1;
    BaseInfoBase stBase;
    // The game that the player has left, as results tell it.
    int32_t iLastItems[Roma::kCells];
    int32_t reserved2[Roma::kCells];
    int32_t iLanbaoshiNum;
    int32_t reserved3;
    int64_t lStepWin, lSpinWin;
    int64_t lBonusTotalWin;  // of the arena of the last result
    int64_t lTotalWin;
    int32_t iBonusLeft;
    int32_t reserved4;
};

struct Roma_GameInfo {
    GameMsgHead head;
    int32_t iGameType;
    int32_t iFreeTotal, iFreeLeft;
    int64_t lFreeWin;
    float fExp;
    int32_t iItems[Roma::kCells];
    int32_t iEliminate[Roma::kCells];  // 1 for those that go before the next grid
    int32_t iBonusLeft;                // lives in the arena
    int32_t iLanbaoshiNum;             // gems: the falls of this spin so far
    int32_t reserved;
    int64_t lStepWin;
    int64_t lSpinWin;   // so far
    int64_t lTotalWin;  // what the end of the spin pays, or that of the free games
};

// One turn in the arena.
struct Roma_BonusGameInfo {
    enum Outcome { kAttack = 0, kSkill = 1, kLionAttacks = 2 };
    GameMsgHead head;
    int32_t reserved1;
    int32_t iBonusLeft;
    int32_t iBonusType;   // an Outcome
    uint8_t bDuobi;       // the lion dodges
    uint8_t bLinoAttack;  // and strikes back
    uint8_t reserved2[6];
    int64_t lTurnWin, lBonusTotalWin, lTotalWin;
};
#pragma pack(pop)
static_assert(sizeof(Roma_BaseInfo) == 496 && offsetof(Roma_BaseInfo, iLanbaoshiNum) == 448);
static_assert(sizeof(Roma_GameInfo) == 192 && offsetof(Roma_GameInfo, iBonusLeft) == 156);
static_assert(sizeof(Roma_BonusGameInfo) == 56 && offsetof(Roma_BonusGameInfo, lTurnWin) == 32);

// s_gameInfo always has the present lives and total: the greeting and the arena's turns write them there.
class Roma_GameLogic : public Slot_ThemeLogic<Roma_GameLogic, Roma_BaseInfo, Roma_GameInfo> {
public:
    Roma_GameLogic();

    alignas(8) static inline Roma_BonusGameInfo m_BonusGameInfo = {};

    static SlotResult ResultOf(const Roma_GameInfo& info);
    bool CheckSymbolID(int) override { return false; }  // it plays no recording
    void CallBackHandleMainSocketNetMsg(Bytes message) override;

    // What the end of free games pays, and what the arena has won: each only once.
    static int64_t TakeTotalWin() { return std::exchange(s_gameInfo.lTotalWin, 0); }
    static int64_t TakeArenaWin() { return std::exchange(s_baseInfo.lBonusTotalWin, 0); }

protected:
    bool IsStepOfRound(int type) const override {
        return type == Roma::kBonusGameInfo || Slot_ThemeLogic::IsStepOfRound(type);
    }
    void TakeBaseInfo() override;
    void TakeGameInfo() override { s_baseInfo.lBonusTotalWin = 0; }

private:
    void HandleBonusGameInfoNotice(Bytes message);
};

}  // namespace SLOTCOMMON_NS
