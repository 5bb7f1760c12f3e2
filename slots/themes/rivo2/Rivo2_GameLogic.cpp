#include "slots/themes/rivo2/Rivo2_GameLogic.h"

#include <algorithm>

#include "lobby/logic/VK_LogicLayer.h"

namespace SLOTCOMMON_NS {

namespace {

// For texts of ten digits and more, one entry a digit. All nines count as one digit more.
int ScaleByDigits(int64_t value, int usual, std::initializer_list<int> scales) {
    int64_t least = 999'999'999;
    for (const int scale : scales) {
        if (value < least) break;
        usual = scale;
        least = least * 10 + 9;
    }
    return usual;
}

}  // namespace

Rivo2_GameLogic::Rivo2_GameLogic() : Slot_ThemeLogic("slot_gameConfig_rivo2.conf") {
    for (const Bytes record : m_vcReplayRecords)
        if (const auto info = ReadResult(record); info->iGameType == Rivo2::kPick)
            m_stRecordedPicks = info->stPickPlaces;
}

// --- requests

// A replay never collects, and its picks needn't be in the recording.
int Rivo2_GameLogic::SendGameStartReq(int kind, int unitBet, int betNum, int pick) {
    if (IsInReplayGame() && kind == Rivo2::kPick && !IsNextRecordAPick()) return 0;
    while (kind != Rivo2::kPick && IsNextRecordAPick())
        ++VK_LogicLayer::shareLogicLayer()->m_iReplaySpinIndex;
    return SendLongGameStartReq(kind, unitBet, betNum, pick);
}

bool Rivo2_GameLogic::IsNextRecordAPick() const {
    return !IsReplayOver() &&
           ReadResult(m_vcReplayRecords[VK_LogicLayer::shareLogicLayer()->m_iReplaySpinIndex])->iGameType ==
               Rivo2::kPick;
}

void Rivo2_GameLogic::SendPick(int pick) {
    const int bet = std::clamp(m_baseLocalInfo.m_iBetIndex, 0, kSlotBetNum - 1);
    SendGameStartReq(Rivo2::kPick, s_baseInfo.stBase.iUnitBets[bet], s_baseInfo.stBase.iBetNums[bet], pick);
}

void Rivo2_GameLogic::SendChangeBetReq(int unitBet, int betNum) {
    SendMsgToMainSocket(RecordBytes(Rivo2ChangeBetReq{.iUnitBet = unitBet, .iBetNum = betNum}),
                        Rivo2::kChangeBetReq);
}

// The answer to a change of the bet tells nothing new.
void Rivo2_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (GameMessageType(message) != Rivo2::kChangeBetNotice)
        Slot_ThemeLogic::CallBackHandleMainSocketNetMsg(message);
}

// --- the greeting

void Rivo2_GameLogic::TakeBaseInfo() {
    if (IsInReplayGame()) {
        s_baseInfo.iGearCount = s_baseInfo.iBonusPending = 0;
        std::ranges::fill(s_baseInfo.stBetWild, Rivo2BetWildInfo{});
    }
    std::ranges::copy(s_baseInfo.iPotCount, m_iPotCount.begin());
    for (int bet = 0; bet < std::ssize(s_baseInfo.stBetWild); ++bet)
        std::ranges::copy(s_baseInfo.stBetWild[bet].iWildLock, m_iBetWildLock[bet].begin());
    std::ranges::generate(m_iBetGrid, RandomGrid);
    if (s_baseInfo.iBonusPending > 0 || s_baseInfo.stBase.iFreeLeft > 0 || s_baseInfo.iGearCount > 0)
        TakeUnfinishedGame();
    m_iWildLock = m_iBetWildLock.front();
    m_iShowGrid = m_iBetGrid.front();
}

// It stands for the last result.
void Rivo2_GameLogic::TakeUnfinishedGame() {
    std::ranges::copy(s_baseInfo.iIcons, s_gameInfo.iIcons);
    std::ranges::copy(s_baseInfo.iCoinValue, s_gameInfo.iCoinValue);
    std::ranges::copy(s_baseInfo.iCoinValue, m_iCoinValue.begin());
    if (CoinCount() == Rivo2::kCells) s_baseInfo.llGrandPool = 0;
    if (s_baseInfo.iBonusPending < 1) return;
    m_iPotIndex = s_baseInfo.stPickItems.iBig[0] >= 0 && s_baseInfo.stPickItems.iSmall[0] >= 0;
    if (std::ranges::max(s_baseInfo.iIcons) > 0)
        std::ranges::copy(s_baseInfo.iIcons,
                          m_iBetGrid[std::clamp(m_baseLocalInfo.m_iBetIndex, 0, kSlotBetNum - 1)].begin());
}

Rivo2::Cells Rivo2_GameLogic::RandomGrid() {
    Rivo2::Cells grid;
    std::ranges::generate(grid, [] { return Random::between(Rivo2::kFirstPlain, Rivo2::kLastPlain); });
    return grid;
}

void Rivo2_GameLogic::ChangeBet(int from, int to) {
    m_iBetWildLock[from] = m_iWildLock;
    m_iBetGrid[from] = m_iShowGrid;
    m_iWildLock = m_iBetWildLock[to];
    m_iShowGrid = m_iBetGrid[to];
}

// --- results

void Rivo2_GameLogic::TakeGameInfo() {
    s_baseInfo.iGearCount = s_gameInfo.iGearCount;
    s_baseInfo.stPickItems = s_gameInfo.stPickItems;
    std::ranges::copy(s_gameInfo.iPotCount, s_baseInfo.iPotCount);
    std::ranges::copy(s_gameInfo.iCoinValue, s_baseInfo.iCoinValue);
    if (s_gameInfo.iGameType == Rivo2::kBaseGame) s_baseInfo.llGrandPool = s_gameInfo.llGrandPool;
    m_iPotBonus = s_gameInfo.iPotBonus;
    m_bRespinsWon = s_gameInfo.iRespinTrigger > 0;
    if (m_iRespinState == kGears) std::ranges::copy(s_gameInfo.iCoinValue, m_iCoinValue.begin());
    m_bWildLocked = std::ranges::max(s_gameInfo.iNewWild) > 0;
    for (int cell = 0; cell < Rivo2::kCells; ++cell)
        if (s_gameInfo.iNewWild[cell] > 0) m_iWildLock[cell] = Rivo2::kWildSpins;
    std::ranges::copy(s_gameInfo.iIcons, m_iShowGrid.begin());
    if (m_iPotIndex < 0) ChoosePot();
}

void Rivo2_GameLogic::ChoosePot() {
    for (int pot = Rivo2::kPots - 1; pot >= 0; --pot)
        if (s_gameInfo.iPotCount[pot] > m_iPotCount[pot]) m_iPotIndex = pot;
    if (BurstingPot() >= 0) m_iPotIndex = BurstingPot();
}

// Activity coins fly in the base game only, and wait for its next spin.
void Rivo2_GameLogic::ParseResultFlag(int gameType) {
    if (gameType != Rivo2::kBaseGame) return PutActCoins({});
    Slot_ThemeLogic::ParseResultFlag(gameType);
    PutRestOfActCoins(Rivo2::kCoin);
}

// --- respins

void Rivo2_GameLogic::BeginRespins(bool resumes) {
    SetSpinKind(Rivo2::kRespin);
    std::ranges::copy(s_gameInfo.iCoinValue, m_iCoinValue.begin());
    const bool spinsOn =
        !resumes || (m_baseLocalInfo.m_baseInfo.iFreeLeft > 0 && CoinCount() < Rivo2::kCells);
    m_iRespinState = spinsOn ? kRespins : kGears;
}

void Rivo2_GameLogic::EndRespins() {
    SetSpinKind(Rivo2::kBaseGame);
    ForgetFreeSpins();
    s_baseInfo.iGearCount = m_iGearCount = 0;
    m_bRespinsWon = false;
    m_iRespinState = kNoRespins;
}

int Rivo2_GameLogic::CoinCount() const {
    return static_cast<int>(std::ranges::count_if(m_iCoinValue, [](int value) { return value > 0; }));
}

// --- jackpots

int64_t Rivo2_GameLogic::JackpotWith(int kind, int64_t grandPool) {
    if (kind == Rivo2::kDoubleGrand) return SlotProduct<int64_t>(2, JackpotWith(Rivo2::kGrand, grandPool));
    if (kind < Rivo2::kMini || kind > Rivo2::kGrand) return 0;
    const int64_t share =
        SlotProduct<int64_t>(shareGameLogic()->getTotalPlayMoney(), s_baseInfo.iJackpotMultiple[kind - 1]);
    return AddAmount(share, kind == Rivo2::kGrand ? grandPool : 0);
}

int Rivo2_GameLogic::getJpLabelScale(int64_t value) {
    return ScaleByDigits(value, 58, {56, 54, 52, 50, 48, 46, 60});
}

int Rivo2_GameLogic::getJpDBLabelScale(int64_t value) {
    return ScaleByDigits(value, 50, {48, 46, 46, 42, 40, 40, 50});
}

}  // namespace SLOTCOMMON_NS
