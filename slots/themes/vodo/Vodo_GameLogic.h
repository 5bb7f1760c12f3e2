// What Vodo's room tells: five reels with pay lines, a wheel of prizes above them, and one jackpot, the
// GRAND.
#pragma once

#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

namespace Vodo {
constexpr int kScatter = 0, kLastSymbol = 17;
constexpr int kScattersToWin = 3;
// Of the top row only the middle cell is seen. A wild there turns the wheel.
constexpr int kRows = 4, kMiddleColumn = 2, kWheelCell = 8;
constexpr float kCellWidth = 136, kCellHeight = 142;

constexpr int kWheelEntries = 18, kWheelLevels = 9;
enum WheelKind { kGrand = 0, kMultiplier = 1, kCoinPrize = 2 };
}  // namespace Vodo

#pragma pack(push, 1)
struct VodoBaseInfo {
    GameMsgHead head;
    int32_t iUnused;
    BaseInfoBase stBase;
    int32_t iWheelKind[Vodo::kWheelEntries];
    char unused[144];
    int32_t iWheelValue[Vodo::kWheelEntries];  // the multiplier, or so many times the price of a spin
    int32_t iWheelBoost[Vodo::kWheelLevels];   // of all values
    int32_t iWheelLevel;
    int64_t llGrandPool;
    int64_t llGrandBase[kSlotBetNum];  // on top of the pool, by bet
};

struct VodoGameInfo {
    GameMsgHead head;
    int32_t iIcons[30];  // the first 20 count
    char unused1[40];
    int32_t iGameType;
    int32_t iWildMultiple;
    int32_t iFreeTotal;
    int64_t llFreeWin;
    int32_t iFreeLeft;
    float fAddLevel;
    int64_t llWinMoney;  // with the wheel's prize, but without the GRAND
    char unused2[8];
    int32_t iWheelIndex;  // the entry on which it stops
    char unused3[4];
    int64_t llGrandMoney;
    int32_t iWheelLevel;
    char unused4[4];
};

struct VodoJPInfo {
    GameMsgHead head;
    int32_t iUnused;
    int64_t llGrandPool;
};
#pragma pack(pop)
static_assert(sizeof(VodoBaseInfo) == 904 && offsetof(VodoBaseInfo, iWheelLevel) == 652);
static_assert(sizeof(VodoGameInfo) == 240 && offsetof(VodoGameInfo, llWinMoney) == 200);
static_assert(sizeof(VodoJPInfo) == 24);

// The wheel's level and the pool in s_baseInfo are always the present ones, and possible ones.
class Vodo_GameLogic : public Slot_ThemeLogic<Vodo_GameLogic, VodoBaseInfo, VodoGameInfo> {
public:
    Vodo_GameLogic() : Slot_ThemeLogic("slot_gameConfig_zudiza.conf") {}

    static SlotResult ResultOf(const VodoGameInfo& info);
    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= Vodo::kLastSymbol; }
    void HandleJPInfoNotice(Bytes message) override;
    // The GRAND that the last result has won, until it's paid.
    int64_t getBonusMoney() override { return m_baseLocalInfo.m_llBonusMoney; }

    static int64_t GrandOf(int betIndex, int64_t pool);
    // Tells the slot lobby what the highest bet would win.
    static void PublishGrand(int64_t pool);
    // Answers its coins, and begins a new pool.
    static int64_t TakeGrand();
    // Free games are over, and with them what the wheel has won.
    static void ResetWheel() { SetWheelLevel(0); }

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;

private:
    static void SetWheelLevel(int level);
    static void SetPool(int64_t pool);
};

}  // namespace SLOTCOMMON_NS
