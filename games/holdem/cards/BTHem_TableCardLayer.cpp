#include "games/holdem/cards/BTHem_TableCardLayer.h"

namespace ns_bouns_them_qv_game {

void BTHem_TableCardLayer::onExit() {
    PZGameLayer::onExit();
    ResetToNextGame();
}

void BTHem_TableCardLayer::ResetToNextGame() {
    removeAllChildren();
    m_pTableCards = {};
    m_pBankCards = {};
    m_cJudgedBankCards = {};
}

std::span<BTHem_TableCardLayer::Slot> BTHem_TableCardLayer::SlotsOf(bool dealer) {
    return dealer ? std::span<Slot>(m_pBankCards) : std::span<Slot>(m_pTableCards);
}

void BTHem_TableCardLayer::AddTableCards(const FiveCards& cards, size_t least) {
    size_t first = least;
    while (first < m_pTableCards.size() && m_pTableCards[first]) ++first;
    for (size_t slot = first; slot < m_pTableCards.size(); ++slot) {
        if (cards[slot - first] == 0) continue;
        Drop(m_pTableCards[slot]);
        auto* card = PutAt(this, make<BTHem_SingleCard>(), {static_cast<float>(slot) * 80 - 160, 55}, 3,
                           FormatText("tableCard%d", slot));
        card->setCard(cards[slot - first], {});
        card->setScale(0.75f);
        card->setVisible(false);
        m_pTableCards[slot] = card;
    }
}

void BTHem_TableCardLayer::AddBankerCards(const HoleCards& cards, bool faceDown) {
    constexpr Vec2 kPlaces[] = {{-28, 160}, {35, 160}};
    for (size_t i = 0; i < cards.size(); ++i) {
        Slot& card = m_pBankCards[i];
        if (!card) card = PutAt(this, make<BTHem_SingleCard>(), kPlaces[i], 0, FormatText("dealerCard%d", i));
        card->setCard(cards[i], {.back = faceDown});
        card->setScale(0.45f, 0.55f);
        card->setVisible(!faceDown);
        if (faceDown && m_cJudgedBankCards[i] == 0) m_cJudgedBankCards[i] = cards[i];
    }
}

void BTHem_TableCardLayer::SetCardVisibleByIndex(int index, bool visible, bool dealer) {
    const std::span<Slot> slots = SlotsOf(dealer);
    for (int i = 0; i <= index && i < std::ssize(slots); ++i) {
        if (slots[i]) slots[i]->setVisible(visible);
    }
}

bool BTHem_TableCardLayer::SetCardVisibleByCard(Card wanted, bool dealer) {
    for (BTHem_SingleCard* card : SlotsOf(dealer)) {
        if (!card || wanted == 0 || card->GetCard() != wanted) continue;
        card->Light();
        return true;
    }
    return false;
}

void BTHem_TableCardLayer::SetShowCardShadow(bool dealer, bool shadow) {
    for (BTHem_SingleCard* card : SlotsOf(dealer)) {
        if (card) card->Dim(shadow);
    }
}

FiveCards BTHem_TableCardLayer::GetTableCards() const {
    FiveCards cards;
    std::ranges::transform(m_pTableCards, cards.begin(),
                           [](const Slot& slot) { return slot ? slot->GetCard() : Card{}; });
    return cards;
}

CardTypeInfo BTHem_TableCardLayer::GetBankCardTypeInfo() const {
    return BTHem_CardRule::JudgeCardType(m_cJudgedBankCards, GetTableCards(), true);
}

}  // namespace ns_bouns_them_qv_game
