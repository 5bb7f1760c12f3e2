/*
 * Holds cells only for the rows that the view's window meets, however long the list is. reloadData
 * asks the source for each size and adds them up in m_ends, from which placeOf works out where a
 * row lies. showCells, run after a reload and after each movement, moves cells out of sight from
 * m_used to m_free and asks the source for rows that have come into sight; the source can take the
 * free ones back with dequeueCell.
 */
#include "engine/ui/TableView.h"

namespace engine {

using ui::TouchEventType;

TableView::TableView(TableViewDataSource* source, const Size& size) : m_source(source) {
    setContentSize(size);
    setBounceEnabled(true);
}

void TableView::setVerticalFillOrder(VerticalFillOrder order) {
    if (m_fillOrder == order) return;
    m_fillOrder = order;
    if (!m_ends.empty()) reloadData();
}

// --- cells

void TableView::recycle(TableViewCell* cell) {
    // Leaving m_used and the inner container may drop the last other references, and the cell is
    // still needed for m_free.
    const RefPtr<TableViewCell> alive = cell;
    if (m_delegate) m_delegate->tableCellWillRecycle(this, cell);
    std::erase_if(m_used, [cell](const auto& other) { return other == cell; });
    if (m_touched == cell) m_touched = nullptr;
    getInnerContainer()->removeChild(cell);
    cell->setIdx(-1);
    m_free.push_back(alive);
}

TableViewCell* TableView::dequeueCell() {
    if (m_free.empty()) return nullptr;
    TableViewCell* cell = m_free.back();
    // The reference in m_free goes with pop_back; this one lasts until the autorelease pool is
    // emptied, which gives the source time to hand the cell back.
    cell->retain();
    cell->autorelease();
    m_free.pop_back();
    return cell;
}

TableViewCell* TableView::cellAtIndex(ssize_t index) const {
    const auto found = std::find_if(m_used.begin(), m_used.end(),
                                    [index](const auto& cell) { return cell->getIdx() == index; });
    return found != m_used.end() ? found->get() : nullptr;
}

void TableView::reloadData() {
    const RefPtr<Node> self = this;
    // A running scroll aims at a place worked out from the old sizes.
    stopAutoScroll();
    while (!m_used.empty()) recycle(m_used.back());
    m_sizes.clear();
    m_ends.clear();
    Size all;
    const ssize_t count = m_source ? m_source->numberOfCellsInTableView(this) : 0;
    for (ssize_t i = 0; i < count; ++i) {
        const Size size = m_source->tableCellSizeForIndex(this, i);
        all = isColumn() ? Size{std::max(all.width, size.width), all.height + size.height}
                         : Size{all.width + size.width, std::max(all.height, size.height)};
        m_sizes.push_back(size);
        // Heights of 40, 60 and 50 give the ends 40, 100 and 150; the last is the length of the
        // whole list.
        m_ends.push_back(isColumn() ? all.height : all.width);
    }
    // Must come before showCells, as placeOf measures top-down rows from the inner height.
    setInnerContainerSize(all);
    showCells();
    if (m_delegate) m_delegate->scrollViewDidScroll(this);
}

void TableView::updateCellAtIndex(ssize_t index) {
    // Once recycled, the row counts as missing, so showCells asks the source for it again. Its
    // size stays the one from the last reload.
    if (TableViewCell* cell = cellAtIndex(index)) recycle(cell);
    showCells();
}

Rect TableView::placeOf(ssize_t index) const {
    const auto i = static_cast<size_t>(index);
    const float start = i == 0 ? 0 : m_ends[i - 1];
    if (!isColumn()) return {{start, 0}, m_sizes[i]};
    const bool topDown = m_fillOrder == VerticalFillOrder::TopDown;
    // y grows upwards. With the ends 40, 100 and 150 in an inner height of 150, row 1 starts at
    // 150 - 100 = 50 top-down, and at 40 bottom-up.
    return {{0, topDown ? getInnerContainerSize().height - m_ends[i] : start}, m_sizes[i]};
}

void TableView::showCells() {
    const Rect window{-getInnerContainerPosition(), getContentSize()};
    const auto isSeen = [&](ssize_t index) {
        // The index is checked first because placeOf doesn't; this also ends the loop below after
        // the last row.
        return index < std::ssize(m_ends) && placeOf(index).intersectsRect(window);
    };
    // A copy, since recycle erases from m_used.
    const auto cells = m_used;
    for (const auto& cell : cells) {
        if (!isSeen(cell->getIdx())) recycle(cell);
    }
    // The window along the direction, counted as the cells are.
    const bool topDown = isColumn() && m_fillOrder == VerticalFillOrder::TopDown;
    // With an inner height of 1000 and a window from y = 340 to 540, a top-down list is seen from
    // 460 on. In rows of 100 the first end not below that is 500, so the loop starts at row 4.
    const float from = topDown      ? getInnerContainerSize().height - window.getMaxY()
                       : isColumn() ? window.getMinY()
                                    : window.getMinX();
    const auto first = std::lower_bound(m_ends.begin(), m_ends.end(), from);
    for (ssize_t i = first - m_ends.begin(); isSeen(i); ++i) {
        if (cellAtIndex(i)) continue;
        const RefPtr<TableViewCell> cell = m_source->tableCellAtIndex(this, i);
        if (!cell) continue;
        cell->setIdx(i);
        cell->setContentSize(m_sizes[static_cast<size_t>(i)]);
        cell->setPosition(placeOf(i).origin);
        m_used.push_back(cell);
        getInnerContainer()->addChild(cell);
    }
}

void TableView::onScrolled() {
    showCells();
    if (m_delegate) m_delegate->scrollViewDidScroll(this);
}

void TableView::setContentOffset(const Vec2& offset, bool animated) {
    constexpr float kSeconds = 0.15f;
    scrollTo(offset, animated ? kSeconds : 0);
}

// --- touch

TableViewCell* TableView::cellAt(const Vec2& world) const {
    const Vec2 point = getInnerContainer()->convertToNodeSpace(world);
    const auto found = std::find_if(m_used.begin(), m_used.end(), [&](const auto& cell) {
        return placeOf(cell->getIdx()).containsPoint(point);
    });
    return found != m_used.end() ? found->get() : nullptr;
}

void TableView::endPress(bool touched) {
    // Taken out before the delegate is called, so one press is ended only once.
    const RefPtr<TableViewCell> cell = std::move(m_touched);
    if (!cell || !m_delegate) return;
    m_delegate->tableCellUnhighlight(this, cell);
    // Asked again, as the delegate may have been taken away during the call before.
    if (touched && m_delegate) m_delegate->tableCellTouched(this, cell);
}

void TableView::interceptTouchEvent(TouchEventType type, Widget* sender, Touch* touch) {
    const RefPtr<Node> self = this;
    ScrollView::interceptTouchEvent(type, sender, touch);
    if (sender != this) return;
    if (type == TouchEventType::Began) {
        m_touched = cellAt(touch->getLocation());
        if (m_touched && m_delegate) m_delegate->tableCellHighlight(this, m_touched);
    } else if (type != TouchEventType::Moved || !isHighlighted()) {
        // A move that leaves the table highlighted keeps the press. Anything else ends it, and it
        // counts as a touch only if the finger lifts while the highlight is still on.
        endPress(type == TouchEventType::Ended && isHighlighted());
    }
}

}  // namespace engine
