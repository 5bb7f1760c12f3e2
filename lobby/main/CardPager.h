// Cards in a row, one of which is seen.
#pragma once

#include <functional>
#include <vector>

#include "framework/framework.h"

// Turns pages for arrows and swipes by moving the cards, which stay where their owner has put them in the
// tree. It keeps no touch from what lies behind. Pages count from 1.
class CardPager : public Layer {
public:
    // A swipe must begin within the area, in the parent's points. `onPage` hears of each new page at once.
    CardPager(int pages, float pageWidth, const Rect& area, std::function<void(int page)> onPage);

    void AddCard(Node* card) { m_cards.emplace_back(card); }
    // At once. Nothing happens for a page that isn't there.
    void ShowPage(int page);
    // Slides to the neighbour, if there is one and the last turn is over.
    void PageUpDown(bool next);
    int Page() const { return m_page; }

    bool onTouchBegan(Touch* touch, Event* event) override;
    void onTouchEnded(Touch* touch, Event* event) override;

private:
    bool Has(int page) const { return page >= 1 && page <= m_pages; }
    // How far the cards have to go.
    Vec2 ChangeTo(int page);

    const int m_pages;
    const float m_pageWidth;
    const Rect m_area;
    const std::function<void(int)> m_onPage;
    std::vector<WeakRef<Node>> m_cards;
    int m_page = 1;
    bool m_isMoving = false;
};
