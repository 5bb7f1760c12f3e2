/*
 * Keeps the rows in m_items, in their order on screen, beside the child list of the inner
 * container. Rows enter m_items before they become children, and onInnerChanged drops those that
 * have left the container, then lays out the rest. forceDoLayout measures the rows, sizes the
 * container and places them in it. Scrolling to a row and coming to rest at one both turn a row
 * into a container position with placeForItem.
 */
#include "engine/ui/ListView.h"

#include "engine/ui/WidgetLine.h"

namespace engine::ui {

// --- rows

void ListView::pushBackDefaultItem() { insertDefaultItem(static_cast<int>(m_items.size())); }

void ListView::insertDefaultItem(int index) {
    if (m_model) insertCustomItem(m_model->clone(), index);
}

void ListView::pushBackCustomItem(Widget* item) { insertCustomItem(item, static_cast<int>(m_items.size())); }

void ListView::insertCustomItem(Widget* item, int index) {
    // Such an item must stay out of m_items: onInnerChanged asks each entry for its parent, which
    // a null one couldn't answer.
    if (!item || item->getParent()) return ScrollView::addChild(item, 0, kNoTag);  // which says what's wrong
    // With three rows, index 7 becomes 3, the end, and -2 becomes 0.
    const auto place = std::clamp<ptrdiff_t>(index, 0, std::ssize(m_items));
    m_items.insert(m_items.begin() + place, item);
    ScrollView::addChild(item, item->getLocalZOrder(), item->getTag());
}

void ListView::addChild(Node* child, int localZOrder, int tag) {
    auto* item = dynamic_cast<Widget*>(child);
    // Other nodes become children without being rows, so they get no place in the line and no
    // index.
    if (item && !item->getParent()) m_items.emplace_back(item);
    ScrollView::addChild(child, localZOrder, tag);
}

void ListView::removeItem(int index) {
    // Leaves m_items alone; the entry goes in onInnerChanged, once the row's parent is no longer
    // the inner container.
    if (Widget* item = getItem(index)) removeChild(item);
}

// An index out of range gives null, which is why removeLastItem does nothing in an empty list,
// where it passes -1.
Widget* ListView::getItem(int index) const {
    return index >= 0 && index < std::ssize(m_items) ? m_items[static_cast<size_t>(index)].get() : nullptr;
}

int ListView::getIndex(const Widget* item) const {
    const auto found = std::find(m_items.begin(), m_items.end(), item);
    return found != m_items.end() ? static_cast<int>(found - m_items.begin()) : -1;
}

// --- places

void ListView::setItemsMargin(float margin) {
    m_margin = margin;
    forceDoLayout();
}

void ListView::setPadding(const Margin& padding) {
    m_padding = padding;
    forceDoLayout();
}

void ListView::setGravity(Gravity gravity) {
    m_itemGravity = gravity;
    forceDoLayout();
}

void ListView::setDirection(Direction direction) {
    // The direction has to be set first, as forceDoLayout reads it to choose the axis.
    ScrollView::setDirection(direction);
    forceDoLayout();
}

void ListView::onInnerChanged() {
    // Rows may leave by themselves.
    std::erase_if(m_items,
                  [this](const RefPtr<Widget>& item) { return item->getParent() != getInnerContainer(); });
    forceDoLayout();
}

void ListView::forceDoLayout() {
    // A nested call returns here and the outer one carries on. prepareItems may therefore resize
    // rows: they are measured only after it.
    if (std::exchange(m_arranges, true)) return;  // new sizes ask for it again
    const RefPtr<Node> self = this;
    prepareItems();
    // Any direction but Horizontal is laid out as a column.
    const bool isColumn = getDirection() != Direction::Horizontal;
    const Gravity usual = isColumn ? Gravity::Left : Gravity::CenterVertical;
    const WidgetLine line{isColumn, m_margin, m_padding,
                          m_itemGravity == Gravity::None ? usual : m_itemGravity};
    const float length = line.lengthOf(m_items);
    setInnerContainerSize(isColumn ? Size{0, length} : Size{length, 0});
    // Uses the size that the container reports, not the one just asked for, which was 0 across the
    // line.
    line.place(m_items, getInnerContainerSize());
    m_arranges = false;
}

// Takes the wanted point of the view minus the same point of the item, measured in the container.
// In a view 400 high, a row from 900 to 1000 has its middle at 950, so to centre it the container
// lies at 200 - 950 = -750. The other axis stays 0.
Vec2 ListView::placeForItem(const Widget& item, const Vec2& inView, const Vec2& inItem) const {
    const Rect box{item.getPosition() - item.getAnchorPointInPoints(), item.getContentSize()};
    const Size view = getContentSize();
    const Vec2 point = box.origin + Vec2{box.size.width * inItem.x, box.size.height * inItem.y};
    const Vec2 place = Vec2{view.width * inView.x, view.height * inView.y} - point;
    return getDirection() == Direction::Horizontal ? Vec2{place.x, 0} : Vec2{0, place.y};
}

// If two rows are equally near, the earlier one wins.
Widget* ListView::nearestItem(const Vec2& innerPosition, const Vec2& inView, const Vec2& inItem) const {
    const auto distance = [&](const RefPtr<Widget>& item) {
        return placeForItem(*item, inView, inItem).distance(innerPosition);
    };
    const auto nearest = std::min_element(m_items.begin(), m_items.end(), [&](const auto& a, const auto& b) {
        return distance(a) < distance(b);
    });
    return nearest != m_items.end() ? nearest->get() : nullptr;
}

void ListView::scrollToItem(int index, const Vec2& inView, const Vec2& inItem, float seconds) {
    if (const Widget* item = getItem(index)) scrollTo(placeForItem(*item, inView, inItem), seconds);
}

Widget* ListView::getCenterItemInCurrentView() const {
    return nearestItem(getInnerContainerPosition(), {0.5f, 0.5f}, {0.5f, 0.5f});
}

Vec2 ListView::restingPlace(const Vec2& position, const Vec2&) const {
    // Indexed by Magnetic, so the order must match that enum; the first entry only fills the place
    // of None. The same point serves view and row: Left puts a row's left edge on the view's left
    // edge.
    static constexpr Vec2 kPoints[] = {{}, {0.5f, 0.5f}, {0, 0.5f}, {1, 0.5f}, {0.5f, 1}, {0.5f, 0}};
    const Vec2& point = kPoints[static_cast<size_t>(m_magnetic)];
    const Widget* item = m_magnetic == Magnetic::None ? nullptr : nearestItem(position, point, point);
    return item ? withinEnds(placeForItem(*item, point, point)) : position;
}

// --- touch

void ListView::interceptTouchEvent(TouchEventType type, Widget* sender, Touch* touch) {
    const RefPtr<Node> self = this;
    ScrollView::interceptTouchEvent(type, sender, touch);
    const bool starts = type == TouchEventType::Began;
    // Asked after the base class has handled the touch, so a widget that has lost its highlight by
    // then reports nothing.
    if (!isTouchEnabled() || !sender->isHighlighted() || !(starts || type == TouchEventType::Ended)) return;
    // Climbs from the touched widget to the row that holds it, so a button deep inside a row
    // counts for that row. Outside the rows this ends at null or at a child that isn't a row, and
    // getIndex gives -1.
    const Node* row = sender;
    while (row && row->getParent() != getInnerContainer()) row = row->getParent();
    const int index = getIndex(dynamic_cast<const Widget*>(row));
    if (index < 0) return;
    m_selected = index;
    // A copy, so the handler may set another listener while it runs. m_selected is already up to
    // date for it.
    const ListCallback callback = m_onList;
    if (callback) callback(this, starts ? ListEvent::SelectedItemStart : ListEvent::SelectedItemEnd);
}

// --- copies

void ListView::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const ListView&>(model);
    // Both lists share one model, which insertDefaultItem only clones. The selected index isn't
    // copied.
    m_model = other.m_model;
    m_margin = other.m_margin;
    m_padding = other.m_padding;
    m_itemGravity = other.m_itemGravity;
    m_magnetic = other.m_magnetic;
    m_onList = other.m_onList;
    ScrollView::copySpecialProperties(model);
}

}  // namespace engine::ui
