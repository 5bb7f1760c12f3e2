#include "slots/themes/ynhs/Ynhs_GameLogic.h"

#include <algorithm>

#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;

SlotResult Ynhs_GameLogic::ResultOf(const Ynhs_GameInfo& info) {
    return {info.iGameType, info.iFreeTotal, info.iFreeLeft, info.llFreeWin,
            info.fLevelAdd, info.iResult,    info.llTotalWin};
}

// --- the room

void Ynhs_GameLogic::TakeBaseInfo() {
    Ynhs_BaseInfo& info = s_baseInfo;
    if (IsInReplayGame()) {  // the player's own bonus game isn't part of it
        info.iLockRows = 0;
        std::ranges::fill(info.iResult, 0);
        info.llBonusWin = info.llGrandPool = 0;
    }
    if (info.stBase.iGameType != kRespin) info.iRespinLeft = 0;
    DecomposeResult(info.iResult);

    // The slot lobby shows what the highest bet would win.
    const int64_t share = info.llJackpot[kJackpots - 1][info.stBase.iMaxBetIndex];
    Slot_JackpotInfo::SetJackpot(kSlotYnhs, AddAmount(info.llGrandPool, share));
}

// Only respins add to the coins that are there.
void Ynhs_GameLogic::TakeGameInfo() {
    const bool isRespin = s_gameInfo.iGameType == kRespin;
    s_baseInfo.llGrandPool = s_gameInfo.llGrandPool;
    s_baseInfo.iRespinLeft = s_gameInfo.iRespinLeft;
    s_baseInfo.llBonusWin = isRespin ? s_gameInfo.llTotalWin : 0;
    if (!isRespin) {
        m_iCoinValue = {};
        m_iCoinCount = std::clamp<int>(s_gameInfo.iCoinCount, 0, kBoardCells);
    }
    DecomposeResult(s_gameInfo.iResult);
    if (s_gameInfo.iGameType == 0)
        std::ranges::copy(LowerHalf(s_gameInfo.iResult), s_baseInfo.iLastBaseResult);
}

void Ynhs_GameLogic::EvaluateResult() {
    if (s_gameInfo.iGameType == kRespin) return m_vcPrizeLines.clear();
    ParseGameInfo(GetParseResult(), s_gameInfo.iGameType, 1);
    ParseResultFlag(s_gameInfo.iGameType);
}

// --- the board

void Ynhs_GameLogic::DecomposeResult(std::span<const int> codes) {
    for (int cell = 0; cell < kBoardCells; ++cell) {
        m_iResultId[cell] = IsCoin(codes[cell]) ? kCoin : codes[cell];
        if (IsCoin(codes[cell])) m_iCoinValue[cell] = codes[cell];
    }
}

ReelGrid Ynhs_GameLogic::LowerHalf(std::span<const int> board) {
    ReelGrid half;
    for (int cell = 0; cell < kReelCells; ++cell) half[cell] = board[ChangeIndexToBonusRoller(cell)];
    return half;
}

std::vector<int> Ynhs_GameLogic::CoinCells(int lockRows) const {
    std::vector<int> cells;
    for (int cell = 0; cell < kBoardCells; ++cell)
        if (cell % kBoardRows >= lockRows && m_iCoinValue[cell] != 0) cells.push_back(cell);
    return cells;
}

void Ynhs_GameLogic::ParseResumeGame() {
    ReelGrid symbols = std::to_array(s_baseInfo.iLastBaseResult);
    std::ranges::replace_if(symbols, &IsCoin, kCoin);
    ParseGameInfo(symbols, 0, 1);
}

// --- the bonus game

int Ynhs_GameLogic::CalBonusLockCount(int coins) {
    return std::clamp(kMostLockedRows - coins / kCoinsARow, 0, kMostLockedRows);
}

int64_t Ynhs_GameLogic::GetSingleBonusWin(int worth) {
    constexpr int kPartsOfBet = 50;
    if (worth < 0) return GetJPValueByType(worth);
    return SlotProduct<int64_t>(getTotalPlayMoney(), worth) / kPartsOfBet;
}

int64_t Ynhs_GameLogic::GetJPValueByType(int worth) {
    if (worth == kGrand) return s_gameInfo.llJackpotWin;
    if (worth > kMini || worth < kGrand) return 0;
    return s_baseInfo.llJackpot[kMini - worth][std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1)];
}

}  // namespace SLOTCOMMON_NS
