// One playing card.
#pragma once

#include "framework/PZGameLayer.h"
#include "games/holdem/cards/BTHem_CardRule.h"

namespace ns_bouns_them_qv_game {

// Its pictures lie around its origin. It can be set at any time, and shows it while it's on stage.
class BTHem_SingleCard : public PZGameLayer {
public:
    struct Look {
        bool back = false, shadow = false, highlight = false;
        bool alternativeBack = false;  // the small one of other players, which takes no shadow
    };

    BTHem_SingleCard();
    void onEnter() override;

    // A byte that is no card leaves the face as it is.
    void setCard(Card card, const Look& look);
    // As one of the five that make a hand.
    void Light() { SetMarks(false, true); }
    // Ends that, with or without a shadow.
    void Dim(bool shadow) { SetMarks(shadow, false); }

    Card GetCard() const { return m_cCard; }
    const Look& GetLook() const { return m_look; }

private:
    void SetMarks(bool shadow, bool highlight);
    void Refresh();
    void ShowFace();

    Card m_cCard = 0;
    Look m_look = {.back = true};
    RefPtr<Node> m_pFace;
    RefPtr<Sprite> m_pBack, m_pBack2, m_pShadow, m_pLight, m_pFigure, m_pSuit, m_pNumber;
};

}  // namespace ns_bouns_them_qv_game
