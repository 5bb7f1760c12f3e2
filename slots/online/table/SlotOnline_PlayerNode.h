// A player at the table of a slot room.
#pragma once

#include <map>
#include <vector>

#include "slots/framework/rules/SlotPrizes.h"
#include "slots/online/table/TableProtocol.h"

namespace SLOTONLINE_NS {

// What the server has told of him, and his last result as the rules have evaluated it.
class SlotOnline_PlayerNode {
public:
    void ResetNode();
    bool IsEmpty() const { return m_info.cSeat == kNoSeat; }
    bool IsMyself() const;

    // The local player has one balance and one level, the logic's; the record's count for the others only.
    int64_t GetMoney() const;
    float GetLevel() const;
    void SetMoney(int64_t coins);

    const Slot_BasePrizeResult& getSlotPrizeResult() const { return m_prizeResult; }
    const std::vector<std::vector<int>>& getPrizeLines() const { return m_vcPrizeLines; }
    const std::vector<int>& getLineIndexs() const { return m_vcLineIndexs; }
    const std::vector<Slot_BasePrizeLine>& getSlotPrizeLine() const { return m_vcSlotPrizeLine; }
    int getItemId(int cell) const;
    bool judgeHave5OfAKind() const;

    PlayerInfoMsg m_info;
    int m_iBetIndex = 0;  // in the table's bets

    Slot_BasePrizeResult m_prizeResult;
    std::vector<std::vector<int>> m_vcPrizeLines;
    std::vector<int> m_vcLineIndexs;
    std::map<int, std::vector<int>> m_mapLineCells, m_mapLineIndexs;
    std::vector<Slot_BasePrizeLine> m_vcSlotPrizeLine;
};

}  // namespace SLOTONLINE_NS
