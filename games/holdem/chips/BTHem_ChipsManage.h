// The chips of one seat.
#pragma once

#include "games/holdem/seats/BTHem_PlayerInfo.h"

namespace ns_bouns_them_qv_game {

// Keeps his three spots, and moves chips between them, his head and the dealer's box.
class BTHem_ChipsManage : public PZGameLayer {
public:
    explicit BTHem_ChipsManage(BTHem_PlayerInfo* seat) : m_pPlayer(seat) {}
    void onEnter() override;
    void Reset();

    void ShowPreAndBonusBet(int64_t stake);
    // A raise, in chips of the stake.
    void ShowPlayerBetChip(int64_t stake, int64_t amount);
    void ShowLoseChipToBank(bool bonusLost, bool mainLost);
    // Pays him; then the seat shows his win and his coins.
    void ShowGetChipFromPot(int64_t main, int64_t bonus, int64_t totalBet);

private:
    struct Spot {
        TableElement element;
        RefPtr<Node> chips = {};
    };

    static void Clear(const Spot& spot);
    void MoveToSpot(const Spot& spot);
    void ShowMoveAni(const Spot& spot);
    // Both return the node that moves, and what it does.
    using Payment = std::pair<Node*, Steps>;
    Payment GiveBack(const Spot& spot, float delay);
    // The dealer brings `brought`, which becomes `paid` on the spot.
    Payment PayFromBox(const Spot& spot, int64_t brought, int64_t paid);
    void FinishPayment();

    const RefPtr<BTHem_PlayerInfo> m_pPlayer;
    Spot m_pre{kAtPreBet}, m_bonus{kAtBonusBet}, m_raise{kAtRaise};
    RefPtr<Node> m_pCarriers;
};

}  // namespace ns_bouns_them_qv_game
