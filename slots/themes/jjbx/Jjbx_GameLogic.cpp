#include "slots/themes/jjbx/Jjbx_GameLogic.h"

#include <algorithm>
#include <numeric>

#include "lobby/logic/records/GameNumbers.h"
#include "lobby/logic/records/Shop.h"
#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

namespace SLOTCOMMON_NS {

static bool CanBeChosen(int kind) { return kind == Jjbx::kFreeGames || kind == Jjbx::kStepUp; }

Jjbx_GameLogic::Jjbx_GameLogic() : Slot_PotGameLogic("slot_gameConfig_jjbx.conf") {
    if (const int kind = RecordedChoice().iFreeGameType; CanBeChosen(kind)) m_iReplaySelect = kind - 1;
}

SlotResult Jjbx_GameLogic::ResultOf(const JjbxGameInfo& info) {
    return {info.iFreeGame, info.iFreeGameTotal, info.iFreeGameLeft, info.llFreeGameWin,
            info.fLevelExp, info.iGrid,          info.llWinMoney};
}

void Jjbx_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (GameMessageType(message) == Jjbx::kSelectNotice) return HandleSelectGameInfoNotice(message);
    Slot_PotGameLogic::CallBackHandleMainSocketNetMsg(message);
}

void Jjbx_GameLogic::CallBackHandleAllSocketNetMsg(Bytes message) {
    if (GameMessageType(message) == Jjbx::kJackpotNotice) return HandleBonusJPInfoNotice(message);
    Slot_PotGameLogic::CallBackHandleAllSocketNetMsg(message);
}

void Jjbx_GameLogic::TakeBaseInfo() {
    if (IsInReplayGame()) {
        s_baseInfo.iFreeGameType = s_baseInfo.iBonusType = 0;
        m_board.Clear();
    } else {
        m_board.Fill(s_baseInfo.iStepValue, s_baseInfo.iCellValue);
    }
    m_baseLocalInfo.m_llBonusMoney = s_baseInfo.llBonusMoney;
    PublishGrand();
}

// --- results

void Jjbx_GameLogic::TakeGameInfo() {
    s_baseInfo.iFreeGameType = s_gameInfo.iFreeGameType;
    s_baseInfo.iBonusType = s_gameInfo.iBonusType;
    s_baseInfo.iIntegral = s_gameInfo.iIntegral;
    s_baseInfo.iBonusCollect = s_gameInfo.iBonusCollect;
    m_baseLocalInfo.m_llBonusMoney = s_baseInfo.llBonusMoney = s_gameInfo.llBonusMoney;
}

void Jjbx_GameLogic::EvaluateResult() {
    ParseResult(std::span(s_gameInfo.iGrid).first(Jjbx::kCells), s_gameInfo.iFreeGame,
                s_gameInfo.iFreeGameType);
    ParseResultFlag(s_gameInfo.iFreeGame);
    if (IsStepUp()) std::ranges::replace(s_gameInfo.iGrid, 0, kEmptyCell);  // no scatters
}

void Jjbx_GameLogic::ParseResult(std::span<const int> grid, int gameType, int freeGameType) {
    Slot_BaseGameRule& rule = GameRule();
    if (freeGameType == Jjbx::kStepUp) {
        rule.ParseGameInfo({}, gameType, 1);
        std::ranges::copy(grid, rule.m_pPrizeResult.iResult.begin());
        return m_board.Land(grid);
    }
    rule.ParseGameInfo(grid, gameType, 1);
    m_board.SetPoints(s_gameInfo.iCellValue);
    if (freeGameType != Jjbx::kFreeGames || std::ranges::count(grid, Jjbx::kSmallCollector) == 0) return;
    std::vector<int> withWilds(grid.begin(), grid.end());
    std::ranges::replace(withWilds, Jjbx::kSmallCollector, kWildSymbol);
    rule.ParseChangedGrid(withWilds, 1);
}

// Activity coins fly in paid spins only, and wait for the next one.
void Jjbx_GameLogic::ParseResultFlag(int gameType) {
    if (gameType != 0) return PutActCoins({});
    Slot_PotGameLogic::ParseResultFlag(gameType);
    PutRestOfActCoins(Jjbx::kScatter);
}

int Jjbx_GameLogic::SymbolOfTier(int symbol) {
    constexpr int kBest = 4, kAlwaysThere = 8, kToStandIn = 5;
    return symbol >= kBest && symbol < kAlwaysThere - SymbolTier() ? symbol + kToStandIn : symbol;
}

// --- free games and the step-up game

void Jjbx_GameLogic::BeginFreePlay() {
    m_board.SetPoints(s_gameInfo.iCellValue);
    if (!IsStepUp()) return;
    for (int cell = 0; cell < Jjbx::kCells; ++cell) {
        const int symbol = GameRule().getItemId(cell);
        if (symbol == Jjbx::kScatter || symbol == Jjbx::kGreatCollector || symbol == Jjbx::kSmallCollector)
            m_board.Hold(cell, symbol);
    }
}

Jjbx_StepBoard::Cells Jjbx_GameLogic::ResumeBoard() {
    const Jjbx_StepBoard::Cells grid = m_board.Grid();
    ParseResult(grid, 1, Jjbx::kStepUp);
    std::ranges::copy(m_board.Points(), s_gameInfo.iCellValue);
    return grid;
}

// --- the choice

void Jjbx_GameLogic::SendSelectFreeGameReq(int kind) {
    if (IsInReplayGame()) return TakeChoice(RecordedChoice());
    SendMsgToMainSocket(RecordBytes(JjbxSelectFreeGameReq{.iFreeGameType = kind}), Jjbx::kSelectReq);
}

// A recording has only results. The second one tells what has been chosen.
JjbxSelectFreeGameNotice Jjbx_GameLogic::RecordedChoice() const {
    constexpr int kFreeSpins = 8, kStepUpSpins = 6;
    JjbxSelectFreeGameNotice answer{};
    if (m_vcReplayRecords.size() < 2) return answer;
    answer.iFreeGameType = ReadRecord<JjbxGameInfo>(m_vcReplayRecords[1])->iFreeGameType;
    if (!CanBeChosen(answer.iFreeGameType)) return answer;
    answer.iFreeGame = 1;
    answer.iFreeGameTotal = answer.iFreeGameLeft =
        answer.iFreeGameType == Jjbx::kFreeGames ? kFreeSpins : kStepUpSpins;
    alignas(8) const JjbxGameInfo trigger = *ReadRecord<JjbxGameInfo>(m_vcReplayRecords[0]);
    const int64_t points = std::accumulate(trigger.iCellValue, trigger.iCellValue + Jjbx::kCells, int64_t{0});
    answer.iIntegral = static_cast<int32_t>(std::clamp<int64_t>(points, 0, INT32_MAX));
    return answer;
}

void Jjbx_GameLogic::HandleSelectGameInfoNotice(Bytes message) {
    const auto answer = ReadRecord<JjbxSelectFreeGameNotice>(message);
    if (!answer || !CanBeChosen(answer->iFreeGameType))
        return m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackResultLost);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::UpdateLastSpinTime);
    TakeChoice(*answer);
}

void Jjbx_GameLogic::TakeChoice(const JjbxSelectFreeGameNotice& answer) {
    m_baseLocalInfo.m_baseInfo.iGameType = s_gameInfo.iFreeGame = answer.iFreeGame;
    s_baseInfo.iFreeGameType = s_gameInfo.iFreeGameType = answer.iFreeGameType;
    s_baseInfo.iIntegral = s_gameInfo.iIntegral = answer.iIntegral;
    for (BaseInfoBase* base : {&m_baseLocalInfo.m_baseInfo, &s_baseInfo.stBase}) {
        base->iFreeTotal = answer.iFreeGameTotal;
        base->iFreeLeft = answer.iFreeGameLeft;
    }
    m_board.Clear();
    CallBackSelectFreeGame();
}

void Jjbx_GameLogic::CallBackSelectFreeGame() {
    if (++m_iSelectCount < 2) return;
    m_iSelectCount = 0;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackSelectFreeGameNotice);
}

// --- jackpots

void Jjbx_GameLogic::HandleBonusJPInfoNotice(Bytes message) {
    alignas(8) const auto notice = ReadRecord<JjbxJackpotNotice>(message);
    if (!notice) return;
    for (int level = 0; level < kJackpotLevels; ++level)
        s_baseInfo.llJackpot[level] = notice->llJackpot[level];
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackJPInfoNotice);
    PublishGrand();
}

// The lobby shows what the highest bet would win.
void Jjbx_GameLogic::PublishGrand() {
    constexpr int kGrand = kGrandJackpot - 1;
    Slot_JackpotInfo::SetJackpot(kSlotJjbx,
                                 AddAmount(s_baseInfo.llJackpot[kGrand],
                                           s_baseInfo.llJackpotBase[kGrand][s_baseInfo.stBase.iMaxBetIndex]));
}

int Jjbx_GameLogic::WonJackpot() {
    const int type = s_baseInfo.iBonusType;
    return type >= kMiniJackpot && type <= Jjbx::kFullBoard ? std::min(type, kJackpotLevels) : 0;
}

int64_t Jjbx_GameLogic::getBonusMoney() {
    const int level = WonJackpot() - 1, bet = std::clamp(m_baseLocalInfo.m_iBetIndex, 0, kSlotBetNum - 1);
    return level < 0 ? 0 : AddAmount(s_baseInfo.llJackpot[level], s_baseInfo.llJackpotBase[level][bet]);
}

void Jjbx_GameLogic::EmptyPool(int level) {
    if (level >= kMiniJackpot && level <= kGrandJackpot) s_baseInfo.llJackpot[level - 1] = 0;
}

void Jjbx_GameLogic::EndJackpot(int level) {
    EmptyPool(level);
    s_baseInfo.iBonusType = s_baseInfo.iBonusCollect = 0;
}

}  // namespace SLOTCOMMON_NS
