/*
 * Brings the jackpot state from each kind of message together in s_baseInfo and works out the
 * prize money from it. New pool values go through SetPool, which cuts negative ones to 0 and also
 * tells the lobby. A new player's first spin is made up here and handed to HandleResult.
 */
#include "slots/themes/rivo/Rivo_GameLogic.h"

#include <algorithm>

#include "lobby/logic/records/GameNumbers.h"
#include "lobby/logic/records/Shop.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

namespace SLOTCOMMON_NS {

void Rivo_GameLogic::TakeBaseInfo() {
    if (IsInReplayGame()) s_baseInfo.iBonusType = 0;
    SetPool(s_baseInfo.llGrandPool);
}

void Rivo_GameLogic::KeepLastInfo() {
    Slot_PotGameLogic::KeepLastInfo();
    m_bGuidedSpin = false;
}

void Rivo_GameLogic::TakeGameInfo() {
    log("%d", +s_gameInfo.iGameType);
    s_baseInfo.iBonusType = s_gameInfo.iBonusType;
    s_baseInfo.iBonusCollect = s_gameInfo.iBonusCollect;
    SetPool(s_gameInfo.llGrandPool);
}

// --- the jackpots

// The lobby shows what the highest bet would win.
void Rivo_GameLogic::SetPool(int64_t pool) {
    s_baseInfo.llGrandPool = std::max<int64_t>(pool, 0);
    const int64_t grand = s_baseInfo.llJackpotBase[kGrandJackpot - 1][s_baseInfo.stBase.iMaxBetIndex];
    Slot_JackpotInfo::SetJackpot(kSlotRivo, AddAmount(grand, s_baseInfo.llGrandPool));
}

int64_t Rivo_GameLogic::getBonusMoneyByBetIndex(int index) {
    const int level = s_baseInfo.iBonusType;
    if (level < kMiniJackpot || level > kGrandJackpot || index < 0 || index >= kSlotBetNum) return 0;
    return AddAmount(s_baseInfo.llJackpotBase[level - 1][index],
                     level == kGrandJackpot ? s_baseInfo.llGrandPool : 0);
}

// The prize has to be read before this call: afterwards no level is left and getBonusMoney gives
// 0.
void Rivo_GameLogic::EmptyPot(int level) {
    if (level == kGrandJackpot) SetPool(0);
    s_baseInfo.iBonusType = s_baseInfo.iBonusCollect = 0;
}

std::array<int, Rivo::kGoldSymbols> Rivo_GameLogic::GoldSymbols() {
    std::array symbols = {6, 10, 9, 8, 7};
    // Each tier swaps one symbol while the others keep their places. Tier 2 gives 6, 5, 4, 8, 7,
    // the same high symbols that Rivo_Roller draws from.
    for (int tier = 1; tier <= SymbolTier(); ++tier) symbols[tier] = 6 - tier;
    return symbols;
}

// --- a new player's first spin

void Rivo_GameLogic::SendNewPlayerOneStartReq(int, int, int) {
    // The delay lets the caller run startRoll before the result comes.
    scheduleOnce(&Rivo_GameLogic::PlayGuidedSpin, 0.5f);
}

void Rivo_GameLogic::PlayGuidedSpin(float) {
    constexpr int32_t kGrid[] = {11, 10, 6, 12, 11, 7, 8, 11, 9, 13, 13, 11, 11, 14, 15, -1, -1, -1, -1, -1};
    alignas(8) RivoGameInfo result{};
    std::ranges::copy(kGrid, result.iIcons);
    // The marked cells all hold symbol 11, so grid and marks must change together.
    for (const int cell : {0, 4, 7, 11, 12}) result.iWinMarks[cell] = 1;
    result.llWinMoney = 5'000'000;
    // TakeGameInfo copies these two into s_baseInfo, where the zeros of the fresh struct would
    // empty the pot and the pool.
    result.iBonusCollect = s_baseInfo.iBonusCollect;
    result.llGrandPool = s_baseInfo.llGrandPool;
    m_iNewPlayerFlag = 1;
    m_bGuidedSpin = true;
    HandleResult(result);
}

}  // namespace SLOTCOMMON_NS
