#include "slots/online/table/SlotOnline_PlayerNode.h"

#include <algorithm>

#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTONLINE_NS {

void SlotOnline_PlayerNode::ResetNode() { *this = {}; }

bool SlotOnline_PlayerNode::IsMyself() const {
    return m_info.iUserID == Slot_BaseGameLogic::m_baseLogicInfo.m_iUserID;
}

int64_t SlotOnline_PlayerNode::GetMoney() const {
    return IsMyself() ? Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney : +m_info.llMoney;
}

float SlotOnline_PlayerNode::GetLevel() const {
    return IsMyself() ? Slot_BaseGameLogic::m_baseLogicInfo.m_fNowExp : +m_info.fLevel;
}

void SlotOnline_PlayerNode::SetMoney(int64_t coins) {
    if (IsMyself()) Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney = coins;
    m_info.llMoney = coins;
}

int SlotOnline_PlayerNode::getItemId(int cell) const {
    return cell >= 0 && cell < kSlotCells ? m_prizeResult.iResult[cell] : kEmptyCell;
}

bool SlotOnline_PlayerNode::judgeHave5OfAKind() const {
    return std::ranges::any_of(std::span(m_prizeResult.stPrizeItem).first(m_prizeResult.iPrizeItemCount),
                               [](const Slot_BasePrizeItem& item) { return item.iLineType == 5; });
}

}  // namespace SLOTONLINE_NS
