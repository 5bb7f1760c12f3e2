// Makes the stacks that the dealer pays with.
#pragma once

#include "games/holdem/chips/BTHem_ChipStack.h"

namespace ns_bouns_them_qv_game {

// Each stack belongs to its parent, and grows to its amount at once.
class BTHem_PotChip {
public:
    BTHem_PotChip() = delete;

    static BTHem_ChipStack* DrawBetChipStack(Node* parent, int64_t amount, int64_t denomination);
    // In larger chips if it would take more than ten of these.
    static BTHem_ChipStack* DrawBonusChipStack(Node* parent, int64_t amount, int64_t denomination);
};

}  // namespace ns_bouns_them_qv_game
