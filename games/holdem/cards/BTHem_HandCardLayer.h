// The two hole cards of one seat.
#pragma once

#include "games/holdem/cards/BTHem_SingleCard.h"
#include "games/holdem/seats/BTHem_PlayerInfo.h"

namespace ns_bouns_them_qv_game {

// The player's own are fanned in a window; those of others are small backs until the showdown.
class BTHem_HandCardLayer : public PZGameLayer {
public:
    explicit BTHem_HandCardLayer(BTHem_PlayerInfo* seat) : m_pPlayer(seat) {}
    void onEnter() override;

    // Takes the seat's cards. Without `show`, or without a stake, they stay hidden until they are dealt.
    void SetHandCardsInfo(bool show);
    bool HasCards() const { return m_pCards[0] != nullptr; }
    // All up to that one.
    void SetCardVisibleByIndex(int index, bool visible);
    // Spreads another player's cards, face up and in the shadow.
    void ShowEndHandCard();
    void ShowFoldState();
    void ShowShadowState(bool shadow);
    // Lights the card; false if it isn't one of these.
    bool ShowSelectCard(Card card);
    void ResetToNextGame();

private:
    BTHem_SingleCard& NeedCard(size_t index);
    void SetCardPosition();
    void ReturnToSeat();

    const RefPtr<BTHem_PlayerInfo> m_pPlayer;
    std::array<RefPtr<BTHem_SingleCard>, 2> m_pCards;
    RefPtr<Node> m_pRoot;
};

}  // namespace ns_bouns_them_qv_game
