#include "games/holdem/chips/BTHem_PotChip.h"

#include "games/holdem/BTHem_Tool.h"

namespace ns_bouns_them_qv_game {

BTHem_ChipStack* BTHem_PotChip::DrawBetChipStack(Node* parent, int64_t amount, int64_t denomination) {
    auto* stack = make<BTHem_ChipStack>(parent, denomination);
    stack->SetChipStackMoney(amount);
    stack->ChipStackChangeAni();
    return stack;
}

BTHem_ChipStack* BTHem_PotChip::DrawBonusChipStack(Node* parent, int64_t amount, int64_t denomination) {
    constexpr int kMostChips = 10;
    while (denomination > 0 && amount / denomination > kMostChips) {
        const int64_t next = BTHem_Tool::GetNextChipByMoney(denomination);
        if (next <= denomination || next > amount) break;
        denomination = next;
    }
    return DrawBetChipStack(parent, amount, denomination);
}

}  // namespace ns_bouns_them_qv_game
