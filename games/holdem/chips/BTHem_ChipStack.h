// A stack of chips of one value, which grows and shrinks chip by chip.
#pragma once

#include <vector>

#include "games/holdem/chips/BTHem_SingleChip.h"

namespace ns_bouns_them_qv_game {

// The node that shows it owns it, as its user object. Without a value above 0 it has no chips.
class BTHem_ChipStack : public Ref {
public:
    static constexpr int kHeight = 11;  // no more are ever shown

    BTHem_ChipStack(Node* parent, int64_t denomination);

    void SetChipStackMoney(int64_t amount);
    int64_t GetFullColumns() const { return m_llCount / kHeight; }
    void SetPosWithSkew(const Vec2& point);
    // Brings the chips to the amount that was set.
    void ChipStackChangeAni();
    // Hides them until the next change.
    void ResetAllChips();

private:
    const int64_t m_llDenomination;
    int64_t m_llCount = 0, m_llShownCount = 0;
    std::vector<RefPtr<BTHem_SingleChip>> m_vcChips;  // from the bottom
};

}  // namespace ns_bouns_them_qv_game
