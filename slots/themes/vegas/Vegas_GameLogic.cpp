/*
 * Turns the room's records into the grids, amounts and flags that the screen and effects read. On
 * entry TakeBaseInfo rebuilds a feature left unfinished; during play HandleResult either takes a
 * settlement or stores the opening grids and passes the result to the base class. Cell values
 * arrive as hundredths of the stake or as special codes, and MoneyOf converts them to amounts. The
 * opening grids are kept apart from the current result, because the reels return to them after a
 * feature.
 */
#include "slots/themes/vegas/Vegas_GameLogic.h"

#include <algorithm>

#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

namespace SLOTCOMMON_NS {

Vegas_GameLogic::Vegas_GameLogic() : Slot_ThemeLogic("Vegas_game_config.conf") {
    // These are static, so values from an earlier visit would otherwise remain.
    RespinResult = {};
    RespinResultCol = {};
}

// --- amounts

int64_t Vegas_GameLogic::JackpotOf(int jackpot, int betIndex) {
    // A bet index out of range is pulled to the nearest valid one, so the tables are never read
    // outside their bounds.
    const int bet = std::clamp(betIndex, 0, kSlotBetNum - 1);
    switch (jackpot) {
        case Vegas::kMini: return s_baseInfo.llMiniJp[bet];
        case Vegas::kMinor: return s_baseInfo.llMinorJp[bet];
        case Vegas::kMajor: return s_baseInfo.llMajorJp[bet];
        case Vegas::kGrand: return s_baseInfo.llGrandJp[bet];
        default: return 0;
    }
}

int64_t Vegas_GameLogic::CellMoney(int value, int64_t stake) {
    // A value of 250 at a stake of 2,000 is worth 5,000. Zero and negative values pass through
    // unchanged, which keeps special codes recognisable.
    return value > 0 ? SlotProduct<int64_t>(value, stake) / 100 : value;
}

Vegas::Values Vegas_GameLogic::MoneyOf(std::span<const int> values) {
    Vegas::Values money;
    std::ranges::transform(values, money.begin(),
                           [stake = getTotalPlayMoney()](int value) { return CellMoney(value, stake); });
    return money;
}

void Vegas_GameLogic::PublishGrand() {
    Slot_JackpotInfo::SetJackpot(kSlotVegas, JackpotOf(Vegas::kGrand, s_baseInfo.stBase.iMaxBetIndex));
}

int Vegas_GameLogic::sendToServerGetJpNotice(int betIndex, const Vegas::JackpotAmounts& offsets) {
    const Vegas_JpNotice notice{{}, betIndex, {offsets[0], offsets[1], offsets[2], offsets[3]}};
    return SendMsgToMainSocket(RecordBytes(notice), Vegas::kJpNotice);
}

std::vector<Vec2> Vegas_GameLogic::CallBackPrizeLine(int line) const {
    constexpr float kEdge = 417;
    std::vector<Vec2> points;
    for (const int cell : std::span(getConfLineRules(line)).first(Vegas::kColumns)) {
        const Vec2 place = Vegas::PlaceOf(cell);
        // The line is drawn out to both edges at the height of its first and last cells, so a line
        // with one cell per column yields kColumns + 2 points.
        if (cell / Vegas::kRows == 0) points.emplace_back(-kEdge, place.y);
        points.push_back(place);
        if (cell / Vegas::kRows == Vegas::kColumns - 1) points.emplace_back(kEdge, place.y);
    }
    return points;
}

// --- where the player has left

void Vegas_GameLogic::TakeBaseInfo() {
    PublishGrand();
    BaseInfoBase& base = m_baseLocalInfo.m_baseInfo;
    base.iGameType = s_gameInfo.iGameType = s_baseInfo.cGameType;
    // An ordinary paid state with nothing left over needs no opening grid; any feature in progress
    // does.
    if (s_baseInfo.cGameType != Vegas::kPaid || s_baseInfo.cRespinLeft > 0 || base.iFreeLeft > 0)
        SetBaseFreeResult(s_baseInfo.iIcons);
    if (s_baseInfo.cRespinLeft > 0) RestoreRespins();
}

void Vegas_GameLogic::SetBaseFreeResult(std::span<const int> codes) {
    constexpr int kLeastMoneyCode = 21;
    Vegas::Grid grid = {}, values = {};
    for (int cell = 0; cell < Vegas::kCells; ++cell) {
        const int code = codes[cell];
        // One code carries both symbol and value: 250 becomes a money symbol worth 250 hundredths
        // of the stake. A code that fits none of the branches leaves symbol 0 and no value.
        if (code >= kLeastMoneyCode) {
            grid[cell] = Vegas::kMoney;
            values[cell] = code;
        } else if (code >= Vegas::kMajorSymbol && code <= Vegas::kMiniSymbol) {
            grid[cell] = code;
            // The inverse of kMoney + value in RestoreRespins, so both ways of restoring agree on
            // jackpot symbols.
            values[cell] = code - Vegas::kMoney;
        } else if (code >= 0 && code <= Vegas::kLastPlain) {
            grid[cell] = code;
        }
    }
    setFreeGameFirstResult(grid, values);
}

// Only the values are known. The first two reels have nothing in common, so that no line seems to win.
void Vegas_GameLogic::RestoreRespins() {
    constexpr int kFirstFree = 6;
    Vegas::Grid grid = {3, 4, 6, 7, 9, 10};
    for (int cell = 0; cell < Vegas::kCells; ++cell) {
        const int value = s_baseInfo.iCellValue[cell];
        // Later lines override earlier ones: a random filler first, then money for a positive
        // value, then the jackpot symbol.
        if (cell >= kFirstFree) grid[cell] = Random::between(+Vegas::kLady, +Vegas::kLastPlain);
        if (value > 0) grid[cell] = Vegas::kMoney;
        if (Vegas::IsJackpotValue(value)) grid[cell] = Vegas::kMoney + value;
    }
    setRespinFirstResult(grid, s_baseInfo.iCellValue);
    setBetResultAll(s_baseInfo.iCellValue);
}

// --- results

void Vegas_GameLogic::HandleResult(const Vegas_GameInfo& info) {
    if (info.iGameType == Vegas::kSettlement) return TakeSettlement(info);
    // Has to precede the base class, as it decides by the free games left before this result is
    // counted.
    KeepOpeningGrids(info);
    Slot_ThemeLogic::HandleResult(info);
    PublishGrand();
}

// What the spin before it has won is still to be shown.
void Vegas_GameLogic::TakeSettlement(const Vegas_GameInfo& info) {
    // Saved around CountResult, so that a settlement can add to the news of extra free games but
    // not wipe it out before it is shown.
    const bool hasAddedGames = m_baseLocalInfo.m_bFreeGameAdd;
    SlotResult counters = ResultOf(info);
    // The settlement is counted under the type of the spin before it, so its own type doesn't
    // replace the game in progress.
    counters.gameType = s_gameInfo.iGameType;
    CountResult(counters, s_baseInfo.stBase);
    m_baseLocalInfo.m_bFreeGameAdd |= hasAddedGames;
    s_baseInfo.cRespinLeft = static_cast<int8_t>(info.iRespinLeft);
    s_baseInfo.iProgress = info.iProgress;
}

void Vegas_GameLogic::KeepOpeningGrids(const Vegas_GameInfo& info) {
    const bool isRespin = info.iGameType == Vegas::kRespin;
    // Just the spin that opens the respins is stored; later respins leave it alone.
    if (info.iRespinLeft > 0 && !isRespin) setRespinFirstResult(info.iIcons, info.iCellValue);
    if (!AwardsFreeGames(info)) return;
    if (info.iGameType == Vegas::kPaid) setFreeGameFirstResult(info.iIcons, info.iCellValue);
    // Free games won during respins, with none running, start from the grid that opened the
    // respins. Its values are amounts already, so they are copied directly; MoneyOf would apply
    // the stake twice.
    if (isRespin && s_baseInfo.stBase.iFreeLeft < 1) {
        m_iFreeGameFirstResult = m_iRespinFirstResult;
        m_llFreeGameFirstValue = m_llRespinFirstValue;
    }
}

void Vegas_GameLogic::setRespinFirstResult(std::span<const int> grid, std::span<const int> values) {
    std::ranges::copy(grid, m_iRespinFirstResult.begin());
    m_llRespinFirstValue = MoneyOf(values);
    // Negative codes become zero here, unlike in setFreeGameFirstResult, which keeps them.
    for (int64_t& value : m_llRespinFirstValue) value = std::max<int64_t>(value, 0);
}

void Vegas_GameLogic::setFreeGameFirstResult(std::span<const int> grid, std::span<const int> values) {
    std::ranges::copy(grid, m_iFreeGameFirstResult.begin());
    m_llFreeGameFirstValue = MoneyOf(values);
}

void Vegas_GameLogic::TakeGameInfo() {
    // The base record is brought up to the latest result, so both describe the same state. The
    // casts narrow to eight bits, so these counts must stay small.
    s_baseInfo.cRespinLeft = static_cast<int8_t>(s_gameInfo.iRespinLeft);
    s_baseInfo.cGameType = static_cast<uint8_t>(s_gameInfo.iGameType);
    s_baseInfo.cBonusPicks = static_cast<int8_t>(s_gameInfo.iBonusPicks);
    s_baseInfo.cBonusMul = static_cast<int8_t>(s_gameInfo.iBonusMul);
    s_baseInfo.iProgress = s_gameInfo.iProgress;
    s_baseInfo.llBonusWin = s_gameInfo.llBonusWin;
    setBetResultAll(s_gameInfo.iCellValue);
    setRespinResultColFlag(s_gameInfo.iCellValue);
}

void Vegas_GameLogic::setRespinResultColFlag(std::span<const int> values) {
    RespinResultCol = {};
    for (int cell = 0; cell < Vegas::kCells; ++cell)
        if (values[cell] != 0) RespinResultCol[cell / Vegas::kRows] = true;
    m_iRespinCellCount = Vegas::kCells - static_cast<int>(std::ranges::count(values, 0));
    m_iMulCellCount = static_cast<int>(std::ranges::count(values, Vegas::kMultiplierValue));
}

// What lines up between the values of a respin wins nothing.
void Vegas_GameLogic::EvaluateResult() {
    Slot_ThemeLogic::EvaluateResult();
    // Comes after the base evaluation, so that for a respin the empty grid has the last word.
    if (s_gameInfo.iGameType == Vegas::kRespin) ParseGameInfo({}, Vegas::kRespin, 1);
}

}  // namespace SLOTCOMMON_NS
