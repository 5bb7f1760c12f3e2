#include "games/holdem/cards/BTHem_SingleCard.h"

#include "games/holdem/HoldemTable.h"

namespace ns_bouns_them_qv_game {

BTHem_SingleCard::BTHem_SingleCard() {
    setIgnoreAnchorPointForPosition(false);
    setAnchorPoint({});
}

void BTHem_SingleCard::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("bonus_texas_card.plist");
    m_pLight = AddFrame(this, "bonusdz_card_bg_light.png", {}, {.z = 30});
    m_pShadow = AddFrame(this, "bonusdz_card_bg_shado.png", {}, {.z = 20});
    m_pBack = AddFrame(this, "bonusdz_card_back.png", {}, {.z = 10});
    m_pBack2 = AddFrame(this, "bonusdz_card_back1.png", {}, {.z = 10});
    m_pFace = PutAt(this, Node::create());
    setContentSize(AddFrame(m_pFace, "bonusdz_card_bg.png")->getContentSize());
    m_pFigure = PutAt(m_pFace, Sprite::create(), {20, -45}, 1);
    m_pSuit = PutAt(m_pFace, Sprite::create(), {-23, -1}, 1);
    m_pNumber = PutAt(m_pFace, Sprite::create(), {-23, 41}, 2);
    setCard(m_cCard, m_look);
}

void BTHem_SingleCard::setCard(Card card, const Look& look) {
    m_cCard = card;
    m_look = look;
    Refresh();
    if (isRunning() && BTHem_CardRule::IsCardLegal(card)) ShowFace();
}

void BTHem_SingleCard::SetMarks(bool shadow, bool highlight) {
    m_look.shadow = shadow;
    m_look.highlight = highlight;
    Refresh();
}

void BTHem_SingleCard::Refresh() {
    if (!isRunning()) return;
    m_pFace->setVisible(!m_look.back);
    m_pBack->setVisible(m_look.back && !m_look.alternativeBack);
    m_pBack2->setVisible(m_look.back && m_look.alternativeBack);
    m_pShadow->setVisible(m_look.shadow && !m_look.alternativeBack);
    m_pLight->setVisible(m_look.highlight);
}

void BTHem_SingleCard::ShowFace() {
    constexpr int kJack = 11;
    constexpr const char* kFigures[] = {"bonusdz_card_j.png", "bonusdz_card_q.png", "bonusdz_card_k.png"};
    const int suit = BTHem_CardRule::GetSuit(m_cCard), rank = BTHem_CardRule::GetCardVal(m_cCard);
    const bool isFigure = rank >= kJack;
    m_pNumber->setSpriteFrame(FormatText("bonusdz_card_num_%d_%d.png", rank, 1 - suit % 2));
    m_pSuit->setSpriteFrame(FormatText("bonusdz_card_type_%d_0.png", suit));
    m_pFigure->setSpriteFrame(isFigure ? kFigures[rank - kJack]
                                       : FormatText("bonusdz_card_type_b_%d_0.png", suit));
    m_pFigure->setScale(isFigure ? 0.8f : 0.65f);
    m_pFigure->setPosition(isFigure ? Vec2{10, -15} : Vec2{15, -35});
}

}  // namespace ns_bouns_them_qv_game
