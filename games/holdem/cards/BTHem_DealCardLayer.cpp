#include "games/holdem/cards/BTHem_DealCardLayer.h"

#include "games/holdem/BTHem_GameDearLayer.h"
#include "games/holdem/BTHem_GameView.h"
#include "games/holdem/cards/BTHem_TableCardLayer.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr float g_veTableRotate[] = {45, 27, 0, -27, -45};

// Where the card lands, and its degrees on the way.
std::pair<Vec2, float> FlightOf(const DealCardInfo& card) {
    const int at = card.iClientTablePos;
    switch (card.iDealCardType) {
        case DEAL_CARD_PLAYER:
            return {BTHem_Tool::GetPosByTypeAndClientPos(at, kAtHandCards, false), g_vePlayerRotate[at]};
        case DEAL_CARD_TABLE: return {AtMiddle({static_cast<float>(at) * 88 - 180, 25}), g_veTableRotate[at]};
        default: return {AtMiddle({at == 0 ? -28.0f : 35.0f, 128}), 0};
    }
}

}  // namespace

void BTHem_DealCardLayer::DealAllPlayerCardAni() {
    std::vector<DealCardInfo> cards;
    for (const int index : {0, 1}) {
        for (const int place : kPlaceOrder) {
            const BTHem_PlayerInfo* seat = View().SeatAt(place);
            const bool hasCards = seat && seat->IsInHand() && seat->m_iStep >= kStepStaked;
            if (hasCards) cards.push_back({DEAL_CARD_PLAYER, place, index});
        }
        cards.push_back({DEAL_CARD_BANKER, index, index});
    }
    log("BTHem_DealCardLayer::DealAllPlayerCardAni() = %d", static_cast<int>(cards.size()));
    Start(std::move(cards));
}

void BTHem_DealCardLayer::DealCommonCard(const FiveCards& cards, DealType type) {
    const int first = FirstPlaceOf(type);
    std::vector<DealCardInfo> flights;
    for (int slot = first; slot < std::ssize(cards); ++slot) {
        if (cards[slot - first] != 0) flights.push_back({DEAL_CARD_TABLE, slot, slot});
    }
    Start(std::move(flights));
}

// What an earlier deal hasn't thrown yet lies there at once.
void BTHem_DealCardLayer::Start(std::vector<DealCardInfo> cards) {
    for (; m_iCurDealIndex < std::ssize(m_vcDealCard); ++m_iCurDealIndex)
        CardFlyEnd(m_vcDealCard[m_iCurDealIndex], false);
    m_vcDealCard = std::move(cards);
    m_iCurDealIndex = 0;
    BTHem_GameDearLayer::GetInstance()->DealCard(static_cast<int>(m_vcDealCard.size()));
}

void BTHem_DealCardLayer::Reset() {
    removeAllChildren();
    m_vcDealCard.clear();
    BTHem_GameDearLayer::GetInstance()->StopDealing();
}

void BTHem_DealCardLayer::CardFly() {
    const auto left = std::ssize(m_vcDealCard) - m_iCurDealIndex;
    if (left > 0) DealOneCard(m_vcDealCard[m_iCurDealIndex], left == 1);
}

bool BTHem_DealCardLayer::IsDealCardEnd() {
    const int size = static_cast<int>(m_vcDealCard.size());
    ++m_iCurDealIndex;
    log("BTHem_DealCardLayer::IsDealCardEnd() m_iCurDealIndex=%d size=%d", m_iCurDealIndex, size);
    return m_iCurDealIndex >= size;
}

void BTHem_DealCardLayer::DealOneCard(const DealCardInfo& card, bool isLast) {
    log("BTHem_DealCardLayer::DealOneCard iDealCardType=%d iClientTablePos=%d iCardIndex=%d",
        card.iDealCardType, card.iClientTablePos, card.iCardIndex);
    BTHem_Tool::PlaySoundByIndex(kSoundCard);
    const auto [target, degrees] = FlightOf(card);
    Sprite* back = AddFrame(this, "bonusdz_card_back.png", AtMiddle(kDealersHand));
    back->setScale(0.4f);
    back->setRotation(degrees);
    back->runAction(Sequence::create(MoveTo::create(0.3f, target),
                                     CallFunc::create([card, isLast] { CardFlyEnd(card, isLast); }),
                                     RemoveSelf::create()));
}

void BTHem_DealCardLayer::CardFlyEnd(const DealCardInfo& card, bool isLast) {
    const bool isCommon = card.iDealCardType == DEAL_CARD_TABLE;
    if (isCommon) {
        log("BTHem_DealCardLayer::CardFlyEnd DEAL_CARD_TABLE iClientTablePos=%d, iCardIndex=%d",
            card.iClientTablePos, card.iCardIndex);
    }
    if (card.iDealCardType == DEAL_CARD_PLAYER) {
        State().SetPlayerHandCardShow(card.iClientTablePos, card.iCardIndex);
    } else {
        TableCards().SetCardVisibleByIndex(card.iCardIndex, true, !isCommon);
    }
    if (!isLast) return;
    View().DoNextGuide();
    if (isCommon) State().RefreshSelfCardStrength();
}

}  // namespace ns_bouns_them_qv_game
