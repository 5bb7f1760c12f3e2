#include "slots/themes/bingo/Bingo_GameLogic.h"

#include <algorithm>

#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

Bingo_GameLogic::Bingo_GameLogic() {
    m_gameBingoNote.clear();
    m_gameRule.LoadGameConf("bingo_game_config.conf");
}

SlotResult Bingo_GameLogic::ResultOf(const Bingo_GameInfo& info) {
    SlotResult result = Slot_ThemeLogic::ResultOf(info);
    result.wildMultiple = info.iWildMultiple;
    return result;
}

SlotResult Bingo_GameLogic::GetLastResult() const {
    SlotResult result = ResultOf(s_gameInfo);
    if (m_bNewNote) result.win = s_baseInfo.llBingoWin;
    return result;
}

void Bingo_GameLogic::ParseResultFlag(int) {
    constexpr int kWithoutCoin[] = {kEmptyCell, Bingo::kScatter, Bingo::kWheel, Bingo::kDiamond};
    std::vector<int> cells;
    for (int cell = 0; cell < Bingo::kCells; ++cell) {
        const bool isPlain = std::ranges::count(kWithoutCoin, m_gameRule.getItemId(cell)) == 0;
        if (isPlain && cell != Bingo::kCentre && !m_gameRule.judgeGridDisabled(cell)) cells.push_back(cell);
    }
    PutActCoins(std::move(cells));
}

// --- requests

int Bingo_GameLogic::SendGameStartReq(int isFree, int unitBet, int betNum) {
    s_baseInfo.llBingoWin = m_llBingoWin = 0;
    return Slot_ThemeLogic::SendGameStartReq(isFree, unitBet, betNum);
}

int Bingo_GameLogic::SendBingoGameStartReq(int kind, int cell, const BingoJackpots& jackpots) {
    m_iBingoJpIndex = -1;
    const Bingo_BallReq request{.iKind = kind, .iCell = cell, .llJackpots = jackpots};
    return SendMsgToMainSocket(RecordBytes(request), Bingo::kBallReq);
}

// --- messages

void Bingo_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    switch (GameMessageType(message)) {
        case Bingo::kChangeBet: return HandleChangeBetNotice(message);
        case Bingo::kBall: return HandleBingoGameInfoNotice(message);
        default: return Slot_ThemeLogic::CallBackHandleMainSocketNetMsg(message);
    }
}

void Bingo_GameLogic::TakeBaseInfo() {
    m_gameBingoNote[+s_baseInfo.stBase.iUnitBet] = s_baseInfo.note;
    m_gameBingoNote[Bingo::kBonusCard] = s_baseInfo.bonusNote;
    s_baseInfo.llBingoWin = std::max<int64_t>(s_baseInfo.llBingoWin, 0);
    TakeProgress(s_baseInfo.iBearStep, s_baseInfo.iBallsLeft, s_baseInfo.iLines);
    // The connection may have been lost while its last win was shown.
    if (s_baseInfo.stBase.iFreeLeft < 1 && !HasBalls()) EndBonusGame();
}

void Bingo_GameLogic::TakeGameInfo() {
    s_baseInfo.iBonusMode = s_gameInfo.iBonusMode;
    s_baseInfo.iBonusUnitBet = s_gameInfo.iBonusUnitBet;
    TakeProgress(s_gameInfo.iBearStep, s_gameInfo.iBallsLeft, s_gameInfo.iLines);
    if (s_gameInfo.cCardEvent == Bingo::kNewBonusCard)
        m_gameBingoNote[Bingo::kBonusCard] = s_gameInfo.iEventValues;
}

// The list ends with the first line that doesn't exist. Balls without a line can't be played.
void Bingo_GameLogic::TakeProgress(int bearStep, int balls, const BingoLines& lines) {
    const auto end = std::ranges::find_if(lines, [](int line) { return line < 0 || line >= Bingo::kLines; });
    m_vcBingoLine.assign(lines.begin(), end);
    s_baseInfo.iBallsLeft = m_vcBingoLine.empty() ? 0 : std::max(balls, 0);
    s_baseInfo.iBearStep = std::clamp(bearStep, 0, Bingo::kBearSteps);
}

void Bingo_GameLogic::HandleChangeBetNotice(Bytes message) {
    alignas(8) const auto notice = ReadRecord<Bingo_ChangeBetNotice>(message);
    if (!notice) return;
    m_gameBingoNote[+notice->iUnitBet] = notice->note;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackJPInfoNotice);
}

void Bingo_GameLogic::HandleBingoGameInfoNotice(Bytes message) {
    if (!HasBalls()) return log("Bingo_GameLogic: a ball without a bingo game");
    alignas(8) const auto ball = ReadRecord<Bingo_BallNotice>(message);
    if (!ball || ball->iCell < 0 || ball->iCell >= Bingo::kCells || ball->llBingoWin < 0)
        return m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackResultLost);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::UpdateLastSpinTime);
    TakeBall(*ball);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackBonusInfoNotice);
}

void Bingo_GameLogic::TakeBall(const Bingo_BallNotice& ball) {
    BaseInfoBase& base = m_baseLocalInfo.m_baseInfo;
    base.iGameType = ball.iGameType;
    m_iBingoPos = ball.iCell;
    m_iBingoJpIndex = ball.iJpIndex >= 0 && ball.iJpIndex < Bingo::kSegments ? ball.iJpIndex : 0;
    m_llBingoWin = ball.llBingoWin - s_baseInfo.llBingoWin;
    s_baseInfo.llBingoWin = ball.llBingoWin;
    if (base.iFreeTotal > 0) base.llFreeWin = AddAmount(+base.llFreeWin, m_llBingoWin);

    s_baseInfo.iBallsLeft = std::max(+ball.iBallsLeft, 0);
    if (s_baseInfo.iBallsLeft % Bingo::kSide == 0 && !m_vcBingoLine.empty())
        m_vcBingoLine.erase(m_vcBingoLine.begin());
    if (HasBalls()) return;
    m_newNote = ball.newNote;
    m_bNewNote = true;
}

// --- the cards

// That with the wider spread is at the end of the bear's track, which begins anew.
void Bingo_GameLogic::EndBonusGame() {
    if (s_baseInfo.iBonusMode == Bingo::kAllAround) s_baseInfo.iBearStep = 0;
    s_baseInfo.iBonusMode = Bingo::kNoBonus;
}

int Bingo_GameLogic::UnitBet() { return s_baseInfo.stBase.iUnitBets[m_baseLocalInfo.m_iBetIndex]; }

int64_t Bingo_GameLogic::ReferenceBet() {
    Slot_BaseGameLogic* logic = shareGameLogic();
    if (!IsInBonusGame()) return logic->getTotalPlayMoney();
    return logic->getTotalPlayMoneyByUnitBetAndBetNum(s_baseInfo.iBonusUnitBet,
                                                      m_baseLocalInfo.m_baseInfo.iBetNum);
}

int64_t Bingo_GameLogic::CoinsOf(int percent) { return SlotProduct<int64_t>(ReferenceBet(), percent) / 100; }

int Bingo_GameLogic::GetIndex(int cell, int direction) {
    constexpr int kNone = 99;
    constexpr struct {
        int columns, rows;
    } kWays[] = {{-1, 0}, {1, 0}, {0, 1}, {0, -1}, {-1, -1}, {1, -1}, {-1, 1}, {1, 1}};
    if (direction < 0 || direction >= std::ssize(kWays)) return cell;
    const auto [columns, rows] = kWays[direction];
    const int row = cell % Bingo::kSide + rows;
    return row < 0 || row >= Bingo::kSide ? kNone : cell + columns * Bingo::kSide + rows;
}

std::vector<int> Bingo_GameLogic::SpreadOf(int cell) {
    const int directions = IsInBonusGame() == Bingo::kToSides     ? 4
                           : IsInBonusGame() == Bingo::kAllAround ? 8
                                                                  : 0;
    std::vector<int> cells;
    for (int direction = 0; direction < directions; ++direction)
        if (const int next = GetIndex(cell, direction); next >= 0 && next < Bingo::kCells)
            cells.push_back(next);
    return cells;
}

void Bingo_GameLogic::CollectDiamonds() {
    BingoNote& card = Card();
    for (int cell = 0; cell < Bingo::kCells; ++cell) {
        const int value = s_gameInfo.iDiamonds[cell];
        if (value < 1) continue;
        card[cell] = AddAmount(card[cell], value);
        log("--------------------Bingo_MainUILayer::CallBackGameInfoNotice-----------------%d", card[cell]);
        for (const int next : SpreadOf(cell))
            if (next != Bingo::kCentre) card[next] = AddAmount(card[next], value);
    }
}

// --- the bingo game

std::vector<int> Bingo_GameLogic::CellsToCall() const {
    if (!HasBalls() || m_vcBingoLine.empty()) return {};
    std::vector<int> cells;
    for (const int line : m_vcBingoLine) std::ranges::copy(g_iBingoLinePos[line], std::back_inserter(cells));
    const int called = (Bingo::kSide - s_baseInfo.iBallsLeft % Bingo::kSide) % Bingo::kSide;
    cells.erase(cells.begin(), cells.begin() + called);
    return cells;
}

}  // namespace SLOTCOMMON_NS
