#include "games/zuzadu/ZuZaduJL_SendCard.h"

#include "app/net/QueueHold.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"

namespace ns_zuzadujl_qv_game {

namespace {

constexpr float kLaidTileWidth = 38;  // it's twice as long
enum LineTag { kFlightTag = 1, kHintTag };

Sprite* CreateLaidTile(Tile tile, int direction) {
    return ZuzaduSpriteCardManage::CreateCardSprite(tile, direction, false, true);
}

}  // namespace

ZuZaduJL_SendCard::ZuZaduJL_SendCard() : Registered(this) { Reset(); }

void ZuZaduJL_SendCard::Reset() {
    constexpr float kAreaWidth = 732;
    m_ptFirstPos = {std::floor(DesignSize().width / 2), 400};
    m_fCardScale = 1;
    m_rectArea = {(DesignSize().width - kAreaWidth) / 2, 256, kAreaWidth, 300};
    m_iSendSeat = -1;
    ShowSendCardTips(kNoTile, kNoHint);
    RemoveTagged(kFlightTag);
    RemoveAllCard();
}

void ZuZaduJL_SendCard::RemoveAllCard() {
    for (const ZuzaduSpriteCard& card : std::exchange(m_dqSendCard, {})) removeChild(card.m_pSprite);
    m_uFirstIndex = 0;
}

void ZuZaduJL_SendCard::RemoveTagged(int tag) {
    while (Node* node = getChildByTag(tag)) removeChild(node);
}

// --- where tiles go

ZuZaduJL_SendCard::Placement ZuZaduJL_SendCard::FirstPlacement(Tile tile) const {
    return {m_ptFirstPos, IsDouble(tile) ? kHighOnTop : kHighOnLeft};
}

void ZuZaduJL_SendCard::BeginEnds(const Placement& first) {
    m_ends = {first, first};
    m_ends[kRightEnd].goesRight = true;
}

ZuZaduJL_SendCard::Placement ZuZaduJL_SendCard::GetNextCardPosition(Tile tile, End end, int open) const {
    const Placement& last = m_ends[end];
    const float width = kLaidTileWidth * m_fCardScale;
    const float along = last.goesRight ? width : -width, across = end == kLeftEnd ? width : -width;
    const bool highTouches = HighHalf(tile) == open;
    const int lying = highTouches == last.goesRight ? kHighOnLeft : kHighOnRight;

    if (last.isBend) {
        const Vec2 step{IsDouble(tile) ? 0 : along / 2, across * 1.5f};
        return {last.position + step, IsDouble(tile) ? kHighOnRight : lying, last.goesRight};
    }

    const bool lastStands = last.direction == kHighOnTop;
    const float x = last.position.x + along * ((lastStands ? 0.5f : 1) + (IsDouble(tile) ? 0.5f : 1));
    if (last.goesRight ? x <= m_rectArea.getMaxX() : x >= m_rectArea.getMinX())
        return {{x, last.position.y}, IsDouble(tile) ? kHighOnTop : lying, last.goesRight};

    const Vec2 step = lastStands ? Vec2{0, across * 2} : Vec2{along / 2, across * 1.5f};
    const bool highOnTop = IsDouble(tile) || highTouches == (end == kRightEnd);
    return {last.position + step, highOnTop ? kHighOnTop : kHighAtBottom, !last.goesRight, true};
}

ZuZaduJL_SendCard::Placement ZuZaduJL_SendCard::GetSendCardNextPosition(Tile tile, End end) const {
    return m_dqSendCard.empty() ? FirstPlacement(tile)
                                : GetNextCardPosition(tile, end, State().OpenValue(end));
}

void ZuZaduJL_SendCard::AddSendCard(Tile tile, End end, bool notifies) {
    if (std::ssize(m_dqSendCard) >= kTilesInSet) return;
    const Placement at = GetSendCardNextPosition(tile, end);
    ZuzaduSpriteCard card{.m_ptPos = at.position, .m_cCard = tile, .m_cDir = at.direction};
    card.m_pSprite = PutAt(this, CreateLaidTile(tile, at.direction), at.position);
    card.m_pSprite->setScale(m_fCardScale);

    if (m_dqSendCard.empty()) {
        BeginEnds(at);
    } else {
        m_ends[end] = at;
        m_uFirstIndex += end == kLeftEnd;
    }
    end == kLeftEnd ? m_dqSendCard.push_front(card) : m_dqSendCard.push_back(card);
    State().SetSendCardInfo(tile, end);
    State().SetLeaveCardPointNum(tile, m_iSendSeat);

    int order = 0;
    for (const ZuzaduSpriteCard& laid : m_dqSendCard) laid.m_pSprite->setLocalZOrder(++order);
    if (notifies && m_pCallBack) m_pCallBack->CallBackSendCardEnd(m_iSendSeat);
    ResetAllCardPosition(end);
}

// --- staying inside the area

float ZuZaduJL_SendCard::Overshoot() const {
    const float below = m_rectArea.getMinY() - m_ends[kRightEnd].position.y;
    return below > 0 ? below : std::min(m_rectArea.getMaxY() - m_ends[kLeftEnd].position.y, 0.0f);
}

void ZuZaduJL_SendCard::ResetAllCardPosition(End end) {
    constexpr float kRounding = 0.01f;
    if (std::abs(Overshoot()) < kRounding) return;
    const float height = m_ends[kLeftEnd].position.y - m_ends[kRightEnd].position.y;
    if (height > m_rectArea.size.height + kRounding) SetAllSendCardPosition(end);
    Shift(Overshoot());
    PlayMoveAllCardAni();
}

void ZuZaduJL_SendCard::Shift(float up) {
    for (ZuzaduSpriteCard& card : m_dqSendCard) card.m_ptPos.y += up;
    for (Placement& end : m_ends) end.position.y += up;
    m_ptFirstPos.y += up;
}

// Lays the line again with smaller tiles in a narrower area, so that it keeps its shape.
void ZuZaduJL_SendCard::SetAllSendCardPosition(End grownEnd) {
    const float factor =
        m_rectArea.size.height / (m_ends[kLeftEnd].position.y - m_ends[kRightEnd].position.y);
    const float width = m_rectArea.size.width * factor;
    m_fCardScale *= factor;
    m_rectArea = {(DesignSize().width - width) / 2, 310, width, 320};
    m_ptFirstPos.y += grownEnd == kRightEnd ? 30 : -30;

    ZuzaduSpriteCard& first = m_dqSendCard[m_uFirstIndex];
    first.m_ptPos = m_ptFirstPos;
    BeginEnds(FirstPlacement(first.m_cCard));
    for (const End end : {kLeftEnd, kRightEnd}) {
        const ptrdiff_t step = end == kLeftEnd ? -1 : 1;
        int open = end == kLeftEnd ? HighHalf(first.m_cCard) : LowHalf(first.m_cCard);
        for (auto i = static_cast<ptrdiff_t>(m_uFirstIndex) + step; i >= 0 && i < std::ssize(m_dqSendCard);
             i += step) {
            ZuzaduSpriteCard& card = m_dqSendCard[i];
            m_ends[end] = GetNextCardPosition(card.m_cCard, end, open);
            card.m_ptPos = m_ends[end].position;
            open = OtherHalf(card.m_cCard, open);
        }
    }
}

void ZuZaduJL_SendCard::PlayMoveAllCardAni() {
    for (const ZuzaduSpriteCard& card : m_dqSendCard) {
        card.m_pSprite->setScale(m_fCardScale);
        card.m_pSprite->stopAllActions();
        card.m_pSprite->runAction(MoveTo::create(0.4f, card.m_ptPos));
    }
}

// --- flights and hints

void ZuZaduJL_SendCard::PlaySendCardAni(Tile tile, End end, const Vec2& from, bool isTableTile, int place) {
    constexpr float kTurns[] = {0, 90, -90, 180};  // by direction
    constexpr float kLandingScale = 1.03f, kHeldToLaid = 86.0f / 170;
    const Placement to = GetSendCardNextPosition(tile, end);
    const float seconds = std::max(0.4f, from.distance(to.position) * 0.001f);
    const float growSeconds = isTableTile ? std::min(seconds / 3, 0.2f) : seconds;

    Sprite* sprite = ZuzaduSpriteCardManage::CreateCardSprite(tile, kHighOnTop, false, isTableTile);
    sprite->setTag(kFlightTag);
    if (isTableTile) sprite->setOpacity(0);
    QueueHold::WhileOnStage(sprite);
    PutAt(this, sprite, from, 100, "flyingTile");

    auto* flight =
        Spawn::create(EaseSineInOut::create(MoveTo::create(seconds, to.position)),
                      RotateBy::create(seconds, kTurns[to.direction]),
                      ScaleTo::create(growSeconds, isTableTile ? kLandingScale
                                                               : m_fCardScale * kLandingScale * kHeldToLaid),
                      FadeIn::create(growSeconds));
    const auto land = [this, tile, end, place] {
        m_iSendSeat = place;
        AddSendCard(tile, end, true);
    };
    sprite->runAction(Sequence::create(flight, CallFunc::create(land), RemoveSelf::create()));
}

void ZuZaduJL_SendCard::ShowSendCardTips(Tile tile, int hint) {
    if (tile == kNoTile) hint = kNoHint;
    if (std::exchange(m_iTipsState, hint) == hint) return;
    RemoveTagged(kHintTag);
    if (tile == kNoTile) return;
    if (m_dqSendCard.empty()) return AddHint(tile, kLeftEnd, hint != kFramesOnly);
    for (const End end : {kLeftEnd, kRightEnd}) {
        if (State().Fits(tile, end)) AddHint(tile, end, hint == end);
    }
}

void ZuZaduJL_SendCard::AddHint(Tile tile, End end, bool withTile) {
    const Placement at = GetSendCardNextPosition(tile, end);
    const int order = end == kLeftEnd ? 0 : static_cast<int>(m_dqSendCard.size()) + 1;
    const auto add = [&](Sprite* sprite, int zOrder, const char* name) {
        sprite->setScale(m_fCardScale);
        sprite->setTag(kHintTag);
        PutAt(this, sprite, at.position, zOrder, name);
    };
    const char* frame = IsLying(at.direction) ? "VZ_game_card_kuang.png" : "VZ_game_card_kuang2.png";
    add(CreateFrame(frame), order, end == kLeftEnd ? "leftHint" : "rightHint");
    if (withTile) add(CreateLaidTile(tile, at.direction), order - 1, "preview");
}

Rect ZuZaduJL_SendCard::GetSendCardAreaSize(Tile tile) const {
    constexpr float kTooCloseBeside = 250;
    const Vec2 left = GetSendCardNextPosition(tile, kLeftEnd).position;
    const Vec2 right = GetSendCardNextPosition(tile, kRightEnd).position;
    const Vec2 middle = (left + right) / 2;
    const Size screen = DesignSize();
    const bool isLevel = left.y == right.y;
    if (!isLevel && std::abs(left.x - right.x) < kTooCloseBeside)
        return {0, middle.y, screen.width, screen.height - middle.y};
    if (isLevel || left.x < right.x) return {0, 0, middle.x, screen.height};
    return {middle.x, 0, screen.width - middle.x, screen.height};
}

void ZuZaduJL_SendCard::SetResultCard(Tile lastTile, int endKind) {
    constexpr int kFitsBothEnds = 4;
    const size_t count = m_dqSendCard.size();
    const bool hasFinish = lastTile != kNoTile && endKind > kDeadEnd && count >= 3;
    const bool endedLeft = hasFinish && m_dqSendCard.front().m_cCard == lastTile;
    for (size_t i = 0; i < count; ++i) {
        const size_t fromLast = endedLeft ? i : count - 1 - i;
        const bool stays = hasFinish && (fromLast < 2 || (endKind >= kFitsBothEnds && fromLast == count - 1));
        if (!stays) m_dqSendCard[i].m_pSprite->setColor({126, 126, 126});
    }
}

}  // namespace ns_zuzadujl_qv_game
