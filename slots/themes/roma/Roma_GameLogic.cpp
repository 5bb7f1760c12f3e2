#include "slots/themes/roma/Roma_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

Roma_GameLogic::Roma_GameLogic() : Slot_ThemeLogic("slot_gameConfig_Roma.conf") { m_BonusGameInfo = {}; }

SlotResult Roma_GameLogic::ResultOf(const Roma_GameInfo& info) {
    const int64_t win = info.iGameType == 1 ? info.lSpinWin : info.lTotalWin;
    return {info.iGameType, info.iFreeTotal, info.iFreeLeft, info.lFreeWin, info.fExp, info.iItems, win};
}

void Roma_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (GameMessageType(message) == Roma::kBonusGameInfo) return HandleBonusGameInfoNotice(message);
    Slot_ThemeLogic::CallBackHandleMainSocketNetMsg(message);
}

// The greeting doesn't tell which symbols go, so the rules do.
void Roma_GameLogic::TakeBaseInfo() {
    m_gameInfo = {.iGameType = m_baseInfo.stBase.iGameType,
                  .iFreeTotal = m_baseInfo.stBase.iFreeTotal,
                  .iFreeLeft = m_baseInfo.stBase.iFreeLeft,
                  .iBonusLeft = m_baseInfo.iBonusLeft,
                  .iLanbaoshiNum = m_baseInfo.iLanbaoshiNum,
                  .lStepWin = m_baseInfo.lStepWin,
                  .lSpinWin = m_baseInfo.lSpinWin,
                  .lTotalWin = m_baseInfo.lTotalWin};
    std::ranges::copy(m_baseInfo.iLastItems, m_gameInfo.iItems);
    EvaluateResult();
    std::copy_n(getSlotPrizeResult().iWinPos.begin(), Roma::kCells, m_gameInfo.iEliminate);
}

void Roma_GameLogic::HandleBonusGameInfoNotice(Bytes message) {
    const auto turn = ReadRecord<Roma_BonusGameInfo>(message);
    if (!turn) return m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackResultLost);
    m_BonusGameInfo = *turn;
    m_gameInfo.iBonusLeft = turn->iBonusLeft;
    m_gameInfo.lTotalWin = turn->lTotalWin;
    m_baseInfo.lBonusTotalWin = turn->lBonusTotalWin;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackBonusInfoNotice);
}

}  // namespace SLOTCOMMON_NS
