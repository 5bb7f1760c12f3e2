#include "slots/themes/panda/Panda_GameLogic.h"

#include <algorithm>

#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

namespace SLOTCOMMON_NS {

static bool HasSoundGridCount(const PandaGameInfoNotice& info) {
    return info.iGridCount >= 0 && info.iGridCount <= Panda::kMachines;
}

static std::span<const int32_t> SymbolsOf(const PandaGrid& grid) { return {grid.iIcons, Panda::kCells}; }

void Panda_GameRule::KeepFindings(int machine, const Slot_BaseGameRule& rule) {
    m_results[machine] = rule.getSlotPrizeResult();
    m_lineCells[machine] = rule.getPrizeLines();
    m_lineIndexes[machine] = rule.getLineIndexs();
    m_lines[machine] = rule.getSlotPrizeLine();
}

void Panda_GameRule::ForgetFindings() {
    static const Slot_BasePrizeResult kNothing;  // too large for the stack
    m_results.fill(kNothing);
    m_lineCells = {};
    m_lineIndexes = {};
    m_lines = {};
}

Panda_GameLogic::Panda_GameLogic() : Slot_ThemeLogic("panda_game_config.conf") {
    ClearGrids();
    CutReplay();
}

// --- messages

void Panda_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    const int type = GameMessageType(message);
    if (type == Panda::kWheelInfo) return HandleZPInfoNotice(message);
    if (type == kSlotGameInfo && !LengthOfResult(message))
        return m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackResultLost);
    Slot_ThemeLogic::CallBackHandleMainSocketNetMsg(message);
}

std::optional<size_t> Panda_GameLogic::LengthOfResult(Bytes bytes) {
    const auto info = ReadResult(bytes);
    if (!info || !HasSoundGridCount(*info)) return {};
    const size_t length = PandaGameInfoNotice::kLeastBytes + info->iGridCount * sizeof(PandaGrid);
    return length <= bytes.size() ? std::optional(length) : std::nullopt;
}

void Panda_GameLogic::TakeBaseInfo() {
    s_baseInfo.iWheelLevel = std::clamp(+s_baseInfo.iWheelLevel, 0, Panda::kWheelLevels);
    if (IsInReplayGame()) RewindReplay();
    PublishGrand(s_baseInfo.llGrandPool);
}

void Panda_GameLogic::HandleJPInfoNotice(Bytes message) {
    const auto notice = ReadRecord<PandaJPInfo>(message);
    if (!notice) return;
    s_baseInfo.llGrandPool = notice->llGrandPool;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackJPInfoNotice);
    PublishGrand(s_baseInfo.llGrandPool);
}

// --- results

SlotResult Panda_GameLogic::ResultOf(const PandaGameInfoNotice& info) {
    return {info.iGameType, info.iFreeTotal,          info.iFreeLeft, info.llFreeWin,
            info.fAddLevel, SymbolsOf(info.grids[0]), info.llWinMoney};
}

bool Panda_GameLogic::AcceptsResult(const PandaGameInfoNotice& info) { return HasSoundGridCount(info); }

void Panda_GameLogic::ClearGrids() {
    m_resultInfo = {};
    for (PandaGrid& grid : m_resultInfo) std::ranges::fill(grid.iIcons, Panda::kNoSymbol);
}

void Panda_GameLogic::TakeGameInfo() {
    s_baseInfo.iRespinLeft = s_gameInfo.iRespinLeft;
    s_baseInfo.iFreeGameAccumNum = s_gameInfo.iFreeGameAccumNum;
    s_baseInfo.iWheelLevel = std::clamp(+s_gameInfo.iWheelLevel, 0, Panda::kWheelLevels);
    if (s_gameInfo.iGameType != Panda::kBonusGame) ClearGrids();
    for (int machine = 0; machine < Panda::kMachines; ++machine) {
        PandaGrid& grid = m_resultInfo[machine];
        const bool hasCome = machine < s_gameInfo.iGridCount;
        for (int cell = 0; cell < Panda::kCells; ++cell) {
            if (grid.iIcons[cell] == Panda::kOutOfPlay) continue;
            grid.iIcons[cell] = hasCome ? s_gameInfo.grids[machine].iIcons[cell] : Panda::kNoSymbol;
            grid.iSpecial[cell] = hasCome ? s_gameInfo.grids[machine].iSpecial[cell] : 0;
        }
    }
}

void Panda_GameLogic::EvaluateResult() {
    ParseFreeGameInfo(s_gameInfo.iGameType);
    // Activity coins fly in the base game only, and wait for its next spin.
    s_gameInfo.iGameType == Panda::kBaseGame ? ParseResultFlag(Panda::kBaseGame) : PutActCoins({});
}

// In the base game the rule engine keeps what it has found on the one machine.
void Panda_GameLogic::ParseFreeGameInfo(int mode) {
    ForgetFindings();
    if (mode == Panda::kBonusGame) return;
    for (int machine = 0; machine < (mode < Panda::kFreeGame ? 1 : Panda::kMachines); ++machine) {
        ParseGameInfo(SymbolsOf(m_resultInfo[machine]), mode, 1);
        KeepFindings(machine, *this);
    }
}

int64_t Panda_GameLogic::WinOnMachine(int machine) const {
    const int bet = std::clamp(m_baseLocalInfo.m_iBetIndex, 0, kSlotBetNum - 1);
    return SlotProduct<int64_t>(getFreePrizeResult(machine).llTotalPrize, s_baseInfo.stBase.iUnitBets[bet]);
}

// --- coins

int Panda_GameLogic::CoinMultiple(int machine, int cell) {
    const int index = m_resultInfo[machine].iSpecial[cell];
    return index >= 0 && index < Panda::kMultiples ? std::max(+s_baseInfo.iCoinMultiples[index], 0) : 0;
}

int64_t Panda_GameLogic::CoinValue(int machine, int cell) {
    return SlotProduct<int64_t>(getTotalBet(), CoinMultiple(machine, cell));
}

std::vector<int> Panda_GameLogic::CellsWith(int symbol, int machine, int column) {
    std::vector<int> cells;
    for (int cell = 0; cell < Panda::kCells; ++cell)
        if ((column == kAllColumns || cell / Panda::kRows == column) &&
            getFreeItemId(machine, cell) == symbol)
            cells.push_back(cell);
    return cells;
}

void Panda_GameLogic::TakeCoinsOutOfPlay() {
    for (PandaGrid& grid : m_resultInfo) std::ranges::replace(grid.iIcons, +Panda::kCoin, +Panda::kOutOfPlay);
}

void Panda_GameLogic::RestoreCoins() {
    ClearGrids();
    for (int machine = 0; machine < Panda::kMachines; ++machine) {
        for (int cell = 0; cell < Panda::kCells; ++cell) {
            const int index = s_baseInfo.iSavedCoins[machine][cell];
            if (index < 1 || index >= Panda::kMultiples) continue;
            m_resultInfo[machine].iIcons[cell] = Panda::kCoin;
            m_resultInfo[machine].iSpecial[cell] = index;
        }
    }
}

// --- the jackpots

int64_t Panda_GameLogic::JackpotOf(int jackpot, int betIndex) {
    if (jackpot < Panda::kMini || jackpot > Panda::kGrand) return 0;
    return s_baseInfo.llJackpots[jackpot - Panda::kMini][std::clamp(betIndex, 0, kSlotBetNum - 1)];
}

int64_t Panda_GameLogic::getBonusMoneyByBetIndex(int index) {
    const int jackpot = s_gameInfo.iJackpot;
    return AddAmount(JackpotOf(jackpot, index), jackpot == Panda::kGrand ? s_baseInfo.llGrandPool : 0);
}

void Panda_GameLogic::PublishGrand(int64_t pool) {
    Slot_JackpotInfo::SetJackpot(kSlotPanda,
                                 AddAmount(pool, JackpotOf(Panda::kGrand, s_baseInfo.stBase.iMaxBetIndex)));
}

// --- the wheel

void Panda_GameLogic::SendZhuanPanReq() {
    if (!IsInReplayGame())
        SendInts(Panda::kWheelReq, {});
    else if (m_iReplayWheelIndex < m_vcReplayWheels.size())
        HandleZPInfoNotice(m_vcReplayWheels[m_iReplayWheelIndex++]);
    else
        m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::ShowReplayEnd);
}

void Panda_GameLogic::HandleZPInfoNotice(Bytes message) {
    const auto notice = ReadRecord<FreeGameTurnNotice>(message);
    if (!notice) return m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackResultLost);
    m_wheelInfo = *notice;
    m_wheelInfo.iOuter = std::clamp(+notice->iOuter, 0, Panda::kOuterSectors - 1);
    m_wheelInfo.iInner = std::clamp(+notice->iInner, 0, Panda::kInnerSectors - 1);
    m_baseLocalInfo.m_baseInfo.iFreeTotal = notice->iFreeTotal;
    m_baseLocalInfo.m_baseInfo.iFreeLeft = notice->iFreeLeft;
    s_baseInfo.iWheelLevel = 0;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackSelectFreeGameNotice);
}

// --- replays

// A result that has won the wheel is followed by the wheel's. What can't be cut is a record that is refused.
void Panda_GameLogic::CutReplay() {
    m_vcReplayRecords.clear();
    for (Bytes rest = AsBytes(m_strReplay); !rest.empty();) {
        const std::optional<size_t> length = LengthOfResult(rest);
        if (!length) return m_vcReplayRecords.push_back({});
        m_vcReplayRecords.push_back(rest.first(*length));
        const bool hasWheel = ReadResult(rest)->iWheelLevel != 0;
        rest = rest.subspan(*length);
        if (!hasWheel) continue;
        if (rest.size() < sizeof(FreeGameTurnNotice)) return;
        m_vcReplayWheels.push_back(rest.first(sizeof(FreeGameTurnNotice)));
        rest = rest.subspan(sizeof(FreeGameTurnNotice));
    }
}

void Panda_GameLogic::RewindReplay() {
    m_iReplayWheelIndex = 0;
    s_baseInfo.iWheelLevel = s_baseInfo.iRespinLeft = 0;
}

int Panda_GameLogic::CheckReplayResult(const PandaGameInfoNotice& info) {
    std::vector<int32_t> symbols;
    for (int machine = 0; machine < std::min(+info.iGridCount, Panda::kMachines); ++machine)
        std::ranges::copy(SymbolsOf(info.grids[machine]), std::back_inserter(symbols));
    if (info.iGameType == Panda::kBonusGame) std::erase(symbols, +Panda::kOutOfPlay);
    return CheckReplayEverySpin(info.iGameType, info.iFreeTotal, info.iFreeLeft, info.llFreeWin, symbols);
}

}  // namespace SLOTCOMMON_NS
