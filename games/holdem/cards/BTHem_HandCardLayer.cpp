#include "games/holdem/cards/BTHem_HandCardLayer.h"

#include "games/holdem/BTHem_TableInfo.h"

namespace ns_bouns_them_qv_game {

void BTHem_HandCardLayer::onEnter() {
    constexpr Size kWindow{215, 138};
    PZGameLayer::onEnter();
    setName(FormatText("hand%d", m_pPlayer->m_iClientPos));
    m_pRoot = Node::create();
    ReturnToSeat();
    if (!m_pPlayer->m_bIsMySelf) return addChild(m_pRoot);

    auto* stencil = Scale9Sprite::createWithSpriteFrameName("bonusdz_game__ui_poker_bg.png");
    stencil->setPreferredSize(kWindow);
    ClippingNode* window = PutAt(this, ClippingNode::create(stencil), {0, 3});
    window->setContentSize(kWindow);
    window->setAlphaThreshold(0.9f);
    PutAt(window, m_pRoot.get(), {0, -40});
}

void BTHem_HandCardLayer::ReturnToSeat() {
    setPosition(m_pPlayer->PointOf(kAtHandCards));
    m_pRoot->setRotation(0);
}

BTHem_SingleCard& BTHem_HandCardLayer::NeedCard(size_t index) {
    if (!m_pCards[index]) m_pCards[index] = PutAt(m_pRoot, make<BTHem_SingleCard>());
    return *m_pCards[index];
}

void BTHem_HandCardLayer::SetHandCardsInfo(bool show) {
    const HoleCards& hand = m_pPlayer->m_cHandCards;
    const bool isOwn = m_pPlayer->m_bIsMySelf;
    show = show && m_pPlayer->m_llStake > 0;
    log("BTHem_HandCardLayer::SetHandCardsInfo bSetPos=%d m_bIsMySelf=%d card1=%d card2=%d", show, isOwn,
        hand[0], hand[1]);
    for (size_t i = 0; i < hand.size(); ++i) {
        BTHem_SingleCard& card = NeedCard(i);
        card.setCard(hand[i], {.back = !isOwn, .alternativeBack = !isOwn});
        card.setScale(1);
        card.setVisible(show);
    }
    if (show) SetCardPosition();
}

void BTHem_HandCardLayer::SetCardPosition() {
    const int step = m_pPlayer->m_bIsMySelf ? 61 : 15;
    const auto shown =
        std::ranges::count_if(m_pCards, [](const auto& card) { return card && card->isVisible(); });
    const int left = (1 - static_cast<int>(shown)) * step / 2;
    for (int i = 0; i < std::ssize(m_pCards); ++i) {
        if (!m_pCards[i]) continue;
        m_pCards[i]->setPosition(static_cast<float>(left + i * step), 0);
        m_pCards[i]->setRotation(i == 0 ? -5 : 5);
    }
}

void BTHem_HandCardLayer::SetCardVisibleByIndex(int index, bool visible) {
    for (int i = 0; i <= index && i < std::ssize(m_pCards); ++i) {
        if (m_pCards[i]) m_pCards[i]->setVisible(visible);
    }
    SetCardPosition();
    if (index == 1 && m_pPlayer->m_bIsMySelf) State().RefreshSelfCardStrength();
}

void BTHem_HandCardLayer::ShowEndHandCard() {
    if (m_pPlayer->m_bIsMySelf) return;
    for (size_t i = 0; i < m_pCards.size(); ++i) {
        BTHem_SingleCard& card = NeedCard(i);
        card.setCard(m_pPlayer->m_cHandCards[i], {.shadow = true});
        card.setScale(0.6f);
        card.setVisible(true);
        card.setPosition(57 * static_cast<float>(i), 0);
        card.setRotation(0);
    }
}

void BTHem_HandCardLayer::ShowFoldState() {
    if (m_pPlayer->m_bIsMySelf) return ShowShadowState(true);
    BTHem_Tool::PlaySoundByIndex(kSoundFold);
    m_pRoot->setRotation(g_vePlayerRotate[m_pPlayer->m_iClientPos]);
    stopAllActions();
    runAction(Sequence::create(MoveTo::create(0.3f, AtMiddle(kDealersHand)), CallFunc::create([this] {
                                   SetCardVisibleByIndex(1, false);
                                   ReturnToSeat();
                               })));
}

void BTHem_HandCardLayer::ShowShadowState(bool shadow) {
    for (BTHem_SingleCard* card : m_pCards) {
        if (!card) continue;
        card->Dim(shadow);
        card->setVisible(true);
    }
}

bool BTHem_HandCardLayer::ShowSelectCard(Card wanted) {
    const HoleCards& hand = m_pPlayer->m_cHandCards;
    const auto found = std::ranges::find(hand, wanted);
    if (wanted == 0 || found == hand.end()) return false;
    if (BTHem_SingleCard* card = m_pCards[found - hand.begin()]) {
        card->Light();
        card->setVisible(true);
    }
    return true;
}

void BTHem_HandCardLayer::ResetToNextGame() {
    for (RefPtr<BTHem_SingleCard>& card : m_pCards) Drop(card);
    stopAllActions();
    ReturnToSeat();
}

}  // namespace ns_bouns_them_qv_game
