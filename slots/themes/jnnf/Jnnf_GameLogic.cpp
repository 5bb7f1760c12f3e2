/*
 * Adds the ox game to the shared logic: it copies the oxen from the room's messages into m_herd,
 * turns bets and jackpots into points, and clears the game's state. Base info and game info both
 * refresh the herd, but only base info sets its count. The state is static, so the screen's
 * classes can read it without an instance.
 */
#include "slots/themes/jnnf/Jnnf_GameLogic.h"

#include "slots/framework/slotlobby/Slot_JackpotInfo.h"

namespace SLOTCOMMON_NS {

// --- messages

void Jnnf_GameLogic::CallBackHandleAllSocketNetMsg(Bytes message) {
    // This notice is dealt with here alone and doesn't reach the base class.
    if (GameMessageType(message) == Jnnf::kJackpotNotice) return HandleBonusJPInfoNotice();
    ThreePotsLogic::CallBackHandleAllSocketNetMsg(message);
}

void Jnnf_GameLogic::HandleBonusJPInfoNotice() {
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackJPInfoNotice);
    Slot_JackpotInfo::SetJackpot(m_baseLogicInfo.m_iGameID, Pots().getBonusMoneyByType(kGrandJackpot));
}

void Jnnf_GameLogic::TakeBaseInfo() {
    ThreePotsLogic::TakeBaseInfo();
    m_herd.Take(s_baseInfo.fnCellKind, s_baseInfo.fnCellValue);
    // TakeGameInfo leaves the count alone, so that a new result doesn't count oxen before the
    // player has seen them arrive.
    m_herd.CountFrom(s_baseInfo.fnOxCount);
    // A replay starts without oxen, so what was just taken is cleared again.
    if (IsInReplayGame()) resetFNGameInfo();
    if (s_baseInfo.bonusStage < Jnnf::kBeforePick) Pots().bonusType = 0;
}

void Jnnf_GameLogic::TakeGameInfo() {
    ThreePotsLogic::TakeGameInfo();
    m_herd.Take(s_gameInfo.fnCellKind, s_gameInfo.fnCellValue);
}

void Jnnf_GameLogic::EvaluateResult() {
    if (s_gameInfo.gameType == 0) return ThreePotsLogic::EvaluateResult();
    m_iResultFlag = {};
}

// --- the ox game

int64_t Jnnf_GameLogic::getBonusMoney() {
    if (Pots().bonusType != Jnnf::kOxJackpot) return ThreePotsLogic::getBonusMoney();
    // Until an amount has been won, the present GRAND stands in for it.
    return Local().m_llBonusMoney > 0 ? Local().m_llBonusMoney : Pots().getBonusMoneyByType(kGrandJackpot);
}

int64_t Jnnf_GameLogic::PointValue() {
    const BaseInfoBase& bets = s_baseInfo.stBase;
    // The index is clamped to the table, and the product is formed in 64 bits so that large bets
    // don't overflow. A unit bet of 200 with a multiple of 5 gives 1000 coins.
    return int64_t{bets.iUnitBets[std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1)]} * bets.iBetMultiple;
}

// Ordinary values are points already. The two jackpot oxen are converted from coins: a MINI of
// 50,000 at 1,000 coins a point gives 50, with the remainder dropped. A point value of 0 gives 0
// instead of a division by zero.
int64_t Jnnf_GameLogic::PointsOf(int oxValue) {
    if (oxValue != Jnnf::kMiniOx && oxValue != Jnnf::kMinorOx) return oxValue;
    const int64_t coins = Pots().getBonusMoneyByType(oxValue == Jnnf::kMiniOx ? kMiniJackpot : kMinorJackpot);
    return PointValue() > 0 ? coins / PointValue() : 0;
}

void Jnnf_GameLogic::resetFNGameInfo() {
    Pots().fuNiuLevel = Pots().bonusType = Local().m_baseInfo.iFreeLeft = 0;
    s_baseInfo.bonusStage = s_baseInfo.fnIntegral = 0;
    m_herd = {};
}

}  // namespace SLOTCOMMON_NS
