#include "lobby/main/CardPager.h"

#include "framework/RunLater.h"

CardPager::CardPager(int pages, float pageWidth, const Rect& area, std::function<void(int page)> onPage)
    : m_pages(pages), m_pageWidth(pageWidth), m_area(area), m_onPage(std::move(onPage)) {
    setTouchMode(TouchMode::OneByOne);
    setSwallowsTouches(false);
    setTouchEnabled(true);
}

Vec2 CardPager::ChangeTo(int page) {
    const Vec2 way = {m_pageWidth * static_cast<float>(m_page - page), 0};
    m_page = page;
    if (m_onPage) m_onPage(page);
    return way;
}

void CardPager::ShowPage(int page) {
    if (!Has(page)) return;
    const Vec2 way = ChangeTo(page);
    for (const WeakRef<Node>& card : m_cards)
        if (card) card->setPosition(card->getPosition() + way);
}

void CardPager::PageUpDown(bool next) {
    constexpr float kSeconds = 0.4f;
    const int page = m_page + (next ? 1 : -1);
    if (m_isMoving || !Has(page)) return;
    m_isMoving = true;
    const Vec2 way = ChangeTo(page);
    for (const WeakRef<Node>& card : m_cards)
        if (card) card->runAction(EaseSineOut::create(MoveBy::create(kSeconds, way)));
    RunLater(this, kSeconds, [this] { m_isMoving = false; });
}

bool CardPager::onTouchBegan(Touch* touch, Event*) {
    return m_area.containsPoint(convertToNodeSpace(touch->getLocation()));
}

void CardPager::onTouchEnded(Touch* touch, Event*) {
    constexpr float kLeastSwipe = 20;
    const float way = touch->getStartLocation().x - touch->getLocation().x;
    if (std::abs(way) > kLeastSwipe) PageUpDown(way > 0);
}
