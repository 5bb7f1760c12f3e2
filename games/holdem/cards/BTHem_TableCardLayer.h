// The five cards of the table and the dealer's two.
#pragma once

#include "games/holdem/HoldemTable.h"
#include "games/holdem/cards/BTHem_SingleCard.h"

namespace ns_bouns_them_qv_game {

// It lies on the tilted table, whose camera only sees new cards after the view's Set3DCameraMask.
class BTHem_TableCardLayer : public PZGameLayer {
public:
    static BTHem_TableCardLayer* GetInstance() { return Lasting<BTHem_TableCardLayer>(); }
    void onExit() override;
    void ResetToNextGame();

    // Behind those that are there, but not before the place `least`, and hidden until they are dealt. What
    // has no room is dropped.
    void AddTableCards(const FiveCards& cards, size_t least = 0);
    // Face down they are hidden until they are dealt.
    void AddBankerCards(const HoleCards& cards, bool faceDown);
    // All up to that one.
    void SetCardVisibleByIndex(int index, bool visible, bool dealer);
    // Lights the card; false if it isn't there.
    bool SetCardVisibleByCard(Card card, bool dealer);
    // These end all lights.
    void SetShowCardShadow(bool dealer, bool shadow);
    void SetAllTableCardShadow(bool shadow) { SetShowCardShadow(false, shadow); }

    FiveCards GetTableCards() const;
    // With the first cards that the dealer was given face down.
    CardTypeInfo GetBankCardTypeInfo() const;

private:
    using Slot = RefPtr<BTHem_SingleCard>;
    std::span<Slot> SlotsOf(bool dealer);

    std::array<Slot, 5> m_pTableCards;
    std::array<Slot, 2> m_pBankCards;
    HoleCards m_cJudgedBankCards{};
};

inline BTHem_TableCardLayer& TableCards() { return *BTHem_TableCardLayer::GetInstance(); }

}  // namespace ns_bouns_them_qv_game
