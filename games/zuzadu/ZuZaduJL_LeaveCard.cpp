#include "games/zuzadu/ZuZaduJL_LeaveCard.h"

#include "games/table/TableParts.h"

namespace ns_zuzadujl_qv_game {

void ZuZaduJL_LeaveCard::initLeaveCard(int place, float scale, float space, const Vec2& origin) {
    m_iLeavePos = place;
    m_fLeaveScale = scale;
    m_fLeaveSpace = space;
    m_ptLeaveOrigin = origin;
}

void ZuZaduJL_LeaveCard::AddCards(std::span<const Tile> tiles) {
    for (const Tile tile : tiles) AddCard(tile);
}

Vec2 ZuZaduJL_LeaveCard::FirstPlace() const {
    const float outermost = 430 - kHandTileSize.width * m_fLeaveScale / 2;
    const float length = m_fLeaveSpace * (static_cast<float>(m_vcCard.size()) - 1);
    switch (m_iLeavePos) {
        case kLeftPlace: return AtMiddle({-outermost, 34});
        case kRightPlace: return AtMiddle({outermost - length, 34});
        case kTopPlace: return AtMiddle({-length / 2, 170});
        default: return m_ptLeaveOrigin;
    }
}

void ZuZaduJL_LeaveCard::ResetAllCardPosition(bool) {
    Vec2 place = FirstPlace();
    for (ZuzaduSpriteCard& card : m_vcCard) {
        card.m_ptPos = place;
        card.m_pSprite->setPosition(place);
        card.m_pSprite->setScale(m_fLeaveScale);
        place.x += m_fLeaveSpace;
    }
}

}  // namespace ns_zuzadujl_qv_game
