/*
 * Turns the room's messages into the records that the screen reads. The greeting fills s_gameInfo
 * as though a result had come, and each readable arena turn updates lives and totals there. The
 * screen is called only after those writes, because it reads the shared static records and gets no
 * arguments.
 */
#include "slots/themes/roma/Roma_GameLogic.h"

#include <algorithm>

namespace SLOTCOMMON_NS {

Roma_GameLogic::Roma_GameLogic() : Slot_ThemeLogic("slot_gameConfig_Roma.conf") { m_BonusGameInfo = {}; }

SlotResult Roma_GameLogic::ResultOf(const Roma_GameInfo& info) {
    // Type 1 reports the win of its own spin, since lTotalWin can stand for a whole run of free
    // games.
    const int64_t win = info.iGameType == 1 ? info.lSpinWin : info.lTotalWin;
    return {info.iGameType, info.iFreeTotal, info.iFreeLeft, info.lFreeWin, info.fExp, info.iItems, win};
}

void Roma_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (GameMessageType(message) == Roma::kBonusGameInfo) return HandleBonusGameInfoNotice(message);
    Slot_ThemeLogic::CallBackHandleMainSocketNetMsg(message);
}

// The greeting doesn't tell which symbols go, so the rules do.
void Roma_GameLogic::TakeBaseInfo() {
    s_gameInfo = {.iGameType = s_baseInfo.stBase.iGameType,
                  .iFreeTotal = s_baseInfo.stBase.iFreeTotal,
                  .iFreeLeft = s_baseInfo.stBase.iFreeLeft,
                  .iBonusLeft = s_baseInfo.iBonusLeft,
                  .iLanbaoshiNum = s_baseInfo.iLanbaoshiNum,
                  .lStepWin = s_baseInfo.lStepWin,
                  .lSpinWin = s_baseInfo.lSpinWin,
                  .lTotalWin = s_baseInfo.lTotalWin};
    std::ranges::copy(s_baseInfo.iLastItems, s_gameInfo.iItems);
    // The grid must be copied before this call, and iWinPos read after it.
    EvaluateResult();
    std::copy_n(getSlotPrizeResult().iWinPos.begin(), Roma::kCells, s_gameInfo.iEliminate);
}

void Roma_GameLogic::HandleBonusGameInfoNotice(Bytes message) {
    const auto turn = ReadRecord<Roma_BonusGameInfo>(message);
    // An unreadable turn leaves the records as they were.
    if (!turn) return m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackResultLost);
    m_BonusGameInfo = *turn;
    s_gameInfo.iBonusLeft = turn->iBonusLeft;
    s_gameInfo.lTotalWin = turn->lTotalWin;
    s_baseInfo.lBonusTotalWin = turn->lBonusTotalWin;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackBonusInfoNotice);
}

}  // namespace SLOTCOMMON_NS
