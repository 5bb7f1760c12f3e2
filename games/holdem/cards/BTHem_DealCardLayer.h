// Cards on their way from the dealer.
#pragma once

#include <vector>

#include "framework/PZGameLayer.h"
#include "games/holdem/HoldemTable.h"

namespace ns_bouns_them_qv_game {

enum DealCardType { DEAL_CARD_PLAYER = 1, DEAL_CARD_TABLE = 2, DEAL_CARD_BANKER = 3 };

struct DealCardInfo {
    DealCardType iDealCardType;
    int iClientTablePos;  // a place, or the same as the index
    int iCardIndex;       // in its hand, or on the table
};

// Backs fly, one for each throw of the dealer. Where one lands, the card that lies hidden there is shown;
// after the last one the guide goes on.
class BTHem_DealCardLayer : public PZGameLayer, Registered<BTHem_DealCardLayer> {
public:
    BTHem_DealCardLayer() : Registered(this) {}
    static BTHem_DealCardLayer* GetInstance() { return NewestOrNew(); }

    // Two for everybody who has been given some, and for the dealer.
    void DealAllPlayerCardAni();
    void DealCommonCard(const FiveCards& cards, DealType type);
    // Also those in the air go.
    void Reset();

    // For the dealer: the present card leaves her hand; she turns to the next one, if there is any.
    void CardFly();
    bool IsDealCardEnd();

private:
    void Start(std::vector<DealCardInfo> cards);
    void DealOneCard(const DealCardInfo& card, bool isLast);
    static void CardFlyEnd(const DealCardInfo& card, bool isLast);

    std::vector<DealCardInfo> m_vcDealCard;
    int m_iCurDealIndex = 0;
};

}  // namespace ns_bouns_them_qv_game
