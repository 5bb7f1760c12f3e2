/*
 * Turns tile codes into sprites and keeps a record of each in one list beside the layer's
 * children. Adding a tile builds its sprite, appends the record and then sorts or lays out;
 * removing takes sprite and record away together, so the two stay in step. AddCard and RemoveCard
 * both end in ResetAllCardPosition, which does nothing in this class: a subclass places the row
 * there, with LayOutRow if the standard places suit it. The flip and the shake are actions for a
 * caller to run and don't touch the list.
 */
#include "games/table/ZuzaduSpriteCardManage.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "games/table/TableParts.h"

using ns_agame_qv_game::DesignSize;

namespace {

// The pips pattern takes the number of pips; high and low are where the pips of the two halves go
// on the base picture.
struct TileFace {
    const char *base, *pips;
    Vec2 high, low;
};

constexpr TileFace kHeldFace{"zuzadu_card_me_0.png", "zuzadu_card_me_point_%d.png", {40, 118}, {40, 42}};
// Indexed by TileDirection, so the rows must keep the order of that enum: kHighOnRight is 1, and
// row 1 puts the high half at x 57, to the right of the low one at 19.
constexpr TileFace kTableFaces[] = {
    {"zuzadu_card_ground_H.png", "zuzadu_card_ground_point_%d_H.png", {19, 66}, {19, 28}},
    {"zuzadu_card_ground_V.png", "zuzadu_card_ground_point_%d_V.png", {57, 28}, {19, 28}},
    {"zuzadu_card_ground_V.png", "zuzadu_card_ground_point_%d_V.png", {19, 28}, {57, 28}},
    {"zuzadu_card_ground_H.png", "zuzadu_card_ground_point_%d_H.png", {19, 28}, {19, 66}},
};

}  // namespace

void ZuzaduSpriteCard::SetShadow(bool on) {
    m_bShadow = on;
    if (m_pShadow) m_pShadow->setVisible(on);
}

Sprite* ZuzaduSpriteCardManage::CreateCardSprite(Tile tile, int direction, bool isBack, bool isOnTable) {
    // The direction is an index into kTableFaces, so a value outside the enum becomes kHighOnTop
    // instead of reading past the table.
    if (direction < kHighOnTop || direction > kHighAtBottom) direction = kHighOnTop;
    const TileFace& face = isOnTable ? kTableFaces[direction] : kHeldFace;
    Sprite* sprite = CreateFrame(isBack ? "zuzadu_card_me_4.png" : face.base);
    sprite->setCascadeColorEnabled(true);
    if (isBack) return sprite;

    sprite->setName(FormatText(isOnTable ? "laid%d:%d" : "tile%d:%d", HighHalf(tile), LowHalf(tile)));
    for (const auto& [pips, place] :
         {std::pair(HighHalf(tile), face.high), std::pair(LowHalf(tile), face.low)}) {
        if (pips > 0 && IsPipValue(pips)) AddFrame(sprite, FormatText(face.pips, pips), place);
    }
    return sprite;
}

Animate* ZuzaduSpriteCardManage::CreateFlip(float secondsPerFrame) {
    Animation* flip = Animation::create();
    // Picture 4 is the back that CreateCardSprite uses, so the turn starts from a face-down tile
    // without a jump.
    for (const int frame : {4, 3, 2, 1}) {
        flip->addSpriteFrame(SpriteFrameCache::getInstance()->getSpriteFrameByName(
            FormatText("zuzadu_card_me_%d.png", frame)));
    }
    flip->setDelayPerUnit(secondsPerFrame);
    return Animate::create(flip);
}

FiniteTimeAction* ZuzaduSpriteCardManage::CreateShake(const Vec2& rest, int firstStep) {
    constexpr Vec2 kOffsets[] = {{-1, 2}, {0, 1}, {1, 0}, {0, 2}, {-1, 0}, {0, 0}, {-1, 2}, {0, 0}};
    Steps steps;
    // The steps wrap around: a firstStep of 3 plays 3 to 7 and then 0 to 2. One pass takes 8 *
    // 0.08 = 0.64 seconds.
    for (size_t step = 0; step < std::size(kOffsets); ++step)
        steps.push_back(MoveTo::create(0.08f, rest + kOffsets[(firstStep + step) % std::size(kOffsets)]));
    return Repeat::create(Sequence::create(steps), 3);
}

void ZuzaduSpriteCardManage::onExit() {
    RemoveAllCard();
    PZGameLayer::onExit();
}

void ZuzaduSpriteCardManage::AddCard(Tile tile, int direction, bool isBack, bool reorders, bool isOnTable) {
    ZuzaduSpriteCard card{.m_cCard = tile, .m_cDir = direction, .m_bBack = isBack};
    card.m_pSprite = CreateCardSprite(tile, direction, isBack, isOnTable);
    card.m_pSprite->setAnchorPoint(m_ptCardAnchor);
    card.m_pSprite->setVisible(m_bCardVisible);
    addChild(card.m_pSprite);
    if (m_bAddShadow) {
        // As a child of the tile's sprite the shadow moves and goes away with it; it stays hidden
        // until SetShadow(true).
        card.m_pShadow = AddFrame(card.m_pSprite, "zuzadu_card_me_zz.png", MiddleOf(*card.m_pSprite),
                                  {.z = 100, .name = "shadow"});
        card.m_pShadow->setVisible(false);
    }
    m_vcCard.push_back(card);
    reorders ? ReorderCard() : ResetAllCardPosition(false);
}

Vec2 ZuzaduSpriteCardManage::RemoveCard(Tile tile) {
    Vec2 place;
    const auto card = std::ranges::find(m_vcCard, tile, &ZuzaduSpriteCard::m_cCard);
    if (card != m_vcCard.end()) {
        // Read before the erase, which makes the iterator invalid. It's the resting place, even if
        // the sprite is still on its way there.
        place = card->m_ptPos;
        removeChild(card->m_pSprite);
        m_vcCard.erase(card);
    }
    ResetAllCardPosition(true);
    return place;
}

void ZuzaduSpriteCardManage::RemoveAllCard() {
    // The list is emptied first, and the old records keep the sprites referenced until the loop is
    // over.
    for (const ZuzaduSpriteCard& card : std::exchange(m_vcCard, {})) removeChild(card.m_pSprite);
}

void ZuzaduSpriteCardManage::SetAllShadowCard() {
    for (ZuzaduSpriteCard& card : m_vcCard) card.SetShadow(true);
}

void ZuzaduSpriteCardManage::ResetAllShadowCard() {
    for (ZuzaduSpriteCard& card : m_vcCard) card.SetShadow(false);
}

void ZuzaduSpriteCardManage::ResetAllSelectCard() {
    for (ZuzaduSpriteCard& card : m_vcCard) card.m_bSelect = false;
    ResetAllCardPosition(false);
}

void ZuzaduSpriteCardManage::ReorderCard() {
    // The low half decides and the high half only breaks ties, so a low half of 5 goes before a
    // low half of 4 whatever the high halves are.
    std::ranges::stable_sort(m_vcCard, std::greater(), [](const ZuzaduSpriteCard& card) {
        return std::pair(LowHalf(card.m_cCard), HighHalf(card.m_cCard));
    });
    ResetAllCardPosition(false);
}

Vec2 ZuzaduSpriteCardManage::RowPlace(size_t index) {
    constexpr float kSpace = 90, kY = 140, kMiddleTile = 3;
    // Index 3 is the middle, so 0 lies 270 to its left and 6 lies 270 to its right. The cast comes
    // before the subtraction because an unsigned 0 - 3 would wrap.
    return {DesignSize().width / 2 + (static_cast<float>(index) - kMiddleTile) * kSpace, kY};
}

void ZuzaduSpriteCardManage::LayOutRow(float scale) {
    for (size_t i = 0; i < m_vcCard.size(); ++i) {
        m_vcCard[i].m_ptPos = RowPlace(i);
        m_vcCard[i].m_pSprite->setPosition(RowPlace(i));
        m_vcCard[i].m_pSprite->setScale(scale);
    }
}
