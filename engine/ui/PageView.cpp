#include "engine/ui/PageView.h"

namespace engine::ui {

PageView::PageView() {
    setDirection(Direction::Horizontal);
    setScrollBarEnabled(false);
}

void PageView::prepareItems() {
    for (const RefPtr<Widget>& page : getItems()) page->setContentSize(getContentSize());
}

// The page that it was let go on, or the next one if it was flicked there.
Vec2 PageView::restingPlace(const Vec2& position, const Vec2& speed) const {
    const int current = getCurrentPageIndex();
    const float way = getDirection() == Direction::Horizontal ? -speed.x : speed.y;
    const Widget* page = getItem(current);
    if (!page) return position;
    constexpr Vec2 kMiddle{0.5f, 0.5f};
    const Vec2 passed = getInnerContainerPosition() - placeForItem(*page, kMiddle, kMiddle);
    const float gone = getDirection() == Direction::Horizontal ? -passed.x : passed.y;
    const Widget* next = way * gone > 0 ? getItem(current + (way > 0 ? 1 : -1)) : nullptr;
    return placeForItem(next ? *next : *page, kMiddle, kMiddle);
}

void PageView::onScrolled() {
    const int page = getCurrentPageIndex();
    if (page == m_page) return;
    m_page = page;
    const PageCallback callback = m_onPage;
    if (callback) callback(this);
}

void PageView::copySpecialProperties(const Widget& model) {
    ListView::copySpecialProperties(model);
    m_onPage = static_cast<const PageView&>(model).m_onPage;
}

}  // namespace engine::ui
