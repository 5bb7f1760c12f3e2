#include "slots/themes/tgrc/Tgrc_GameLogic.h"

#include <algorithm>

#include "framework/FormatText.h"

namespace SLOTCOMMON_NS {

SlotResult Tgrc_GameLogic::ResultOf(const Tgrc_GameInfoNotice& info) {
    return {info.iResultType, info.iFreeTotal, info.iFreeLeft, info.llFreeWin,
            info.fLevelGain,  info.iCells,     info.llFinalWin};
}

bool Tgrc_GameLogic::GetScatterQiDai() {
    return m_baseInfo.iTeaseRange > 0 &&
           Random::between(0, m_baseInfo.iTeaseRange - 1) < m_baseInfo.iTeaseHit;
}

Tgrc_GameLogic::BonusLook Tgrc_GameLogic::GetBonusSprIdByPosItem(int value) {
    const std::vector<int> tiers[] = {{50, 100, 250, 500}, {15, 18, 20, 25, 30, 35}, {2, 3, 5, 8, 10, 12}};
    for (int tier = 0; tier < std::ssize(tiers); ++tier)
        if (std::ranges::count(tiers[tier], value) > 0)
            return {tier, FormatText("%d_smart", tier + 1), FormatText("%d_pay", tier + 1)};
    return {};
}

// Of the grid that the player has left the room doesn't tell the winners: the rules find them.
void Tgrc_GameLogic::TakeBaseInfo() {
    m_gameInfo = {.iResultType = m_baseInfo.stBase.iGameType,
                  .iFreeTotal = m_baseInfo.stBase.iFreeTotal,
                  .iFreeLeft = m_baseInfo.stBase.iFreeLeft,
                  .iCascadeIndex = m_baseInfo.iCascadeIndex,
                  .llStepWin = m_baseInfo.llStepWin,
                  .llTotalWin = m_baseInfo.llTotalWin,
                  .llFinalWin = m_baseInfo.llTotalWin,
                  .iBonusMulti = m_baseInfo.iBonusMulti};
    std::ranges::copy(m_baseInfo.iCells, m_gameInfo.iCells);
    std::ranges::copy(m_baseInfo.iBonusValue, m_gameInfo.iBonusValue);
    Slot_MultiplierLogic::EvaluateResult();
}

void Tgrc_GameLogic::TakeGameInfo() {
    if (LacksItsChain(m_gameInfo.iResultType, m_gameInfo.llStepWin)) m_gameInfo.llTotalWin = 0;
    m_baseLocalInfo.m_bFreeGameAdd = m_gameInfo.iFreeAdd != 0;
}

void Tgrc_GameLogic::EvaluateResult() {
    Slot_MultiplierLogic::EvaluateResult();
    std::ranges::copy(m_gameInfo.iWinMask, m_gameRule.m_pPrizeResult.iWinPos.begin());
}

}  // namespace SLOTCOMMON_NS
