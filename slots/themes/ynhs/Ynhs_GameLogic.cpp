#include "slots/themes/ynhs/Ynhs_GameLogic.h"

#include <algorithm>

#include "slots/framework/entry/SlotGameId.h"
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
    Ynhs_BaseInfo& info = m_baseInfo;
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
    const bool isRespin = m_gameInfo.iGameType == kRespin;
    m_baseInfo.llGrandPool = m_gameInfo.llGrandPool;
    m_baseInfo.iRespinLeft = m_gameInfo.iRespinLeft;
    m_baseInfo.llBonusWin = isRespin ? m_gameInfo.llTotalWin : 0;
    if (!isRespin) {
        m_iCoinValue = {};
        m_iCoinCount = std::clamp<int>(m_gameInfo.iCoinCount, 0, kBoardCells);
    }
    DecomposeResult(m_gameInfo.iResult);
    if (m_gameInfo.iGameType == 0)
        std::ranges::copy(LowerHalf(m_gameInfo.iResult), m_baseInfo.iLastBaseResult);
}

void Ynhs_GameLogic::EvaluateResult() {
    if (m_gameInfo.iGameType == kRespin) return m_vcPrizeLines.clear();
    ParseGameInfo(GetParseResult(), m_gameInfo.iGameType, 1);
    ParseResultFlag(m_gameInfo.iGameType);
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
    ReelGrid symbols = std::to_array(m_baseInfo.iLastBaseResult);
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
    if (worth == kGrand) return m_gameInfo.llJackpotWin;
    if (worth > kMini || worth < kGrand) return 0;
    return m_baseInfo.llJackpot[kMini - worth][std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1)];
}

}  // namespace SLOTCOMMON_NS
