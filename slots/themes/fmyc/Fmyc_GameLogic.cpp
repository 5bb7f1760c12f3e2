/*
 * Keeps the wilds that belong to each total bet and lays them over the dealt grid. A note arrives
 * from the room through HandleChangeBetNotice or is written by UpdateWildResult after a paid spin;
 * both use unit bet times bet number as the key. TakeGameInfo works out m_wildState, which
 * ChangeReslutForParseGameInfo reads, so the result must be taken before the grid is parsed.
 */
#include "slots/themes/fmyc/Fmyc_GameLogic.h"

namespace SLOTCOMMON_NS {

// --- the wilds of each bet

FmycChangeBetReq Fmyc_GameLogic::PresentBet() {
    const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
    return {.unitBet = s_baseInfo.stBase.iUnitBets[bet], .betNum = s_baseInfo.stBase.iBetNums[bet]};
}

// Widened first, so the product is worked out in 64 bits. Bets with equal products share one note.
int64_t Fmyc_GameLogic::BetKey() { return int64_t{PresentBet().unitBet} * PresentBet().betNum; }

void Fmyc_GameLogic::SendChangeBetReq() {
    SendMsgToMainSocket(RecordBytes(PresentBet()), Fmyc::kChangeBetReq);
}

void Fmyc_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (GameMessageType(message) == Fmyc::kChangeBetNotice) return HandleChangeBetNotice(message);
    ThreePotsLogic::CallBackHandleMainSocketNetMsg(message);
}

void Fmyc_GameLogic::HandleChangeBetNotice(Bytes message) {
    alignas(8) const auto notice = ReadRecord<FmycChangeBetNotice>(message);
    if (!notice) return;
    m_gameFmycNote[int64_t{notice->unitBet} * notice->betNum] = notice->note;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackJPInfoNotice);
}

// --- results

void Fmyc_GameLogic::TakeBaseInfo() {
    ThreePotsLogic::TakeBaseInfo();
    s_gameInfo.outcome.winMoney = s_baseInfo.lastWin;
}

void Fmyc_GameLogic::TakeGameInfo() {
    ThreePotsLogic::TakeGameInfo();
    UpdateWildResult();
}

void Fmyc_GameLogic::UpdateWildResult() {
    const bool isPaid = s_gameInfo.gameType == 0;
    // Other games start from empty cells, so their wilds are just the new marks, and they leave
    // the note as it was.
    m_wildState = Climbed(isPaid ? Note().wildState : Fmyc::Cells{}, s_gameInfo.wildMarks);
    if (isPaid) Note() = {m_wildState, std::to_array(s_gameInfo.grid)};
}

Fmyc::Cells Fmyc_GameLogic::Climbed(const Fmyc::Cells& wilds, std::span<const int32_t> marks) {
    Fmyc::Cells next = {};
    for (int cell = 0; cell < ThreePots::kCells; ++cell) {
        // Cells run down a column, so cell + 1 is one row lower. A wild there moves up to this
        // cell, one in the top row drops out, and the bottom row gets wilds from the marks alone.
        const bool hasCellBelow = cell % ThreePots::kRows < ThreePots::kRows - 1;
        next[cell] = marks[cell] == 1 || (hasCellBelow && wilds[cell + 1] == 1);
    }
    return next;
}

void Fmyc_GameLogic::ChangeReslutForParseGameInfo(std::span<int> grid, int) {
    for (int cell = 0; cell < ThreePots::kCells; ++cell)
        if (m_wildState[cell] == 1) grid[cell] = kWildSymbol;
}

// Only the red pot stands in free games.
int Fmyc_GameLogic::ScatterKinds() const {
    constexpr int kOnlyRed = 2;
    return s_gameInfo.gameType == 1 && Pots().fuNiuLevel > 0 ? kOnlyRed : ThreePotsLogic::ScatterKinds();
}

int Fmyc_GameLogic::getSpeGameType() {
    const int pots = Pots().fuNiuLevel;
    // One, two and three pots give 4, 3 and 2; other counts, and paid games, give 1.
    return Local().m_baseInfo.iGameType != 0 && pots >= 1 && pots <= 3 ? 5 - pots : 1;
}

int Fmyc_GameLogic::ExtraSpinsOn(int cell) {
    const int value = s_gameInfo.cellValues[cell];
    return s_gameInfo.grid[cell] == ThreePots::kScatter && value >= 1 && value <= Fmyc::kMostExtraSpins
               ? value
               : 0;
}

}  // namespace SLOTCOMMON_NS
