#include "slots/themes/tgrc/Tgrc_GameLogic.h"

#include <algorithm>

#include "framework/FormatText.h"

namespace SLOTCOMMON_NS {

SlotResult Tgrc_GameLogic::ResultOf(const Tgrc_GameInfoNotice& info) {
    return {info.iResultType, info.iFreeTotal, info.iFreeLeft, info.llFreeWin,
            info.fLevelGain,  info.iCells,     info.llFinalWin};
}

bool Tgrc_GameLogic::GetScatterQiDai() {
    return s_baseInfo.iTeaseRange > 0 &&
           Random::between(0, s_baseInfo.iTeaseRange - 1) < s_baseInfo.iTeaseHit;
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
    s_gameInfo = {.iResultType = s_baseInfo.stBase.iGameType,
                  .iFreeTotal = s_baseInfo.stBase.iFreeTotal,
                  .iFreeLeft = s_baseInfo.stBase.iFreeLeft,
                  .iCascadeIndex = s_baseInfo.iCascadeIndex,
                  .llStepWin = s_baseInfo.llStepWin,
                  .llTotalWin = s_baseInfo.llTotalWin,
                  .llFinalWin = s_baseInfo.llTotalWin,
                  .iBonusMulti = s_baseInfo.iBonusMulti};
    std::ranges::copy(s_baseInfo.iCells, s_gameInfo.iCells);
    std::ranges::copy(s_baseInfo.iBonusValue, s_gameInfo.iBonusValue);
    Slot_MultiplierLogic::EvaluateResult();
}

void Tgrc_GameLogic::TakeGameInfo() {
    if (LacksItsChain(s_gameInfo.iResultType, s_gameInfo.llStepWin)) s_gameInfo.llTotalWin = 0;
    m_baseLocalInfo.m_bFreeGameAdd = s_gameInfo.iFreeAdd != 0;
}

void Tgrc_GameLogic::EvaluateResult() {
    Slot_MultiplierLogic::EvaluateResult();
    std::ranges::copy(s_gameInfo.iWinMask, m_gameRule.m_pPrizeResult.iWinPos.begin());
}

}  // namespace SLOTCOMMON_NS
