// What can be scrolled: views, lists and pages.
#pragma once

#include "engine/ui/Layout.h"

namespace engine::ui {

// Children belong to its inner container, which is at least as large as the view.
class ScrollView : public Layout {
public:
    enum class Direction { None, Vertical, Horizontal, Both };
    // Scripts and older screens know the events by number.
    enum class EventType {
        ScrollToTop, ScrollToBottom, ScrollToLeft, ScrollToRight, Scrolling, BounceTop, BounceBottom, BounceLeft,
        BounceRight, ContainerMoved, AutoscrollEnded
    };
    using ScrollCallback = std::function<void(Ref* view, EventType type)>;

    ScrollView();
    static ScrollView* create() { return make<ScrollView>(); }
    virtual void setDirection(Direction direction) { m_direction = direction; }
    Direction getDirection() const { return m_direction; }
    Layout* getInnerContainer() const { return m_inner; }
    void setInnerContainerSize(const Size& size);
    const Size& getInnerContainerSize() const;
    void setInnerContainerPosition(const Vec2& position);
    const Vec2& getInnerContainerPosition() const;

    void setBounceEnabled(bool enabled) { m_bounces = enabled; }
    bool isBounceEnabled() const { return m_bounces; }
    void setInertiaScrollEnabled(bool enabled) { m_glides = enabled; }
    // How far it can be pulled beyond each end, in points; without limits half the view.
    void setHorizontalOutOfBoundsLimits(float left, float right);
    void setVerticalOutOfBoundsLimits(float top, float bottom);
    void setScrollBarEnabled(bool enabled) { m_hasBar = enabled; }
    bool isScrollBarEnabled() const { return m_hasBar; }

    // At once, or in some seconds. Percentages run from the top and from the left.
    void jumpToTop() { jumpToPercentVertical(0); }
    void jumpToBottom() { jumpToPercentVertical(100); }
    void jumpToLeft() { jumpToPercentHorizontal(0); }
    void jumpToRight() { jumpToPercentHorizontal(100); }
    void jumpToPercentVertical(float percent);
    void jumpToPercentHorizontal(float percent);
    void jumpToPercentBothDirection(const Vec2& percent);
    void scrollToTop(float seconds, bool attenuated = true) { scrollToPercentVertical(0, seconds, attenuated); }
    void scrollToBottom(float seconds, bool attenuated = true) { scrollToPercentVertical(100, seconds, attenuated); }
    void scrollToLeft(float seconds, bool attenuated = true) { scrollToPercentHorizontal(0, seconds, attenuated); }
    void scrollToRight(float seconds, bool attenuated = true) { scrollToPercentHorizontal(100, seconds, attenuated); }
    void scrollToPercentVertical(float percent, float seconds, bool attenuated = true);
    void scrollToPercentHorizontal(float percent, float seconds, bool attenuated = true);
    float getScrolledPercentVertical() const;
    float getScrolledPercentHorizontal() const;
    void stopAutoScroll();
    bool isAutoScrolling() const { return m_scrolls; }
    bool isScrolling() const { return m_dragging || m_scrolls; }

    void addEventListener(ScrollCallback callback) { m_onScroll = std::move(callback); }

    using Layout::addChild;
    void addChild(Node* child, int localZOrder, int tag) override;
    void removeChild(Node* child, bool cleanup = true) override;
    void removeAllChildrenWithCleanup(bool cleanup) override;
    void forceDoLayout() override;
    void interceptTouchEvent(TouchEventType type, Widget* sender, Touch* touch) override;
    bool onTouchBegan(Touch* touch, Event* event) override;
    void onTouchMoved(Touch* touch, Event* event) override;
    void onTouchEnded(Touch* touch, Event* event) override;
    void onTouchCancelled(Touch* touch, Event* event) override;
    void onEnter() override;
    void update(float seconds) override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;
    virtual void handlePress(Touch* touch);
    virtual void handleMove(Touch* touch);
    virtual void handleRelease(Touch* touch);
    void scrollTo(const Vec2& innerPosition, float seconds, bool attenuated);
    void emit(EventType type);

private:
    struct Movement;
    RefPtr<Layout>            m_inner;
    std::shared_ptr<Movement> m_movement;
    Direction                 m_direction = Direction::Vertical;
    bool                      m_bounces = false, m_glides = true, m_hasBar = true, m_dragging = false, m_scrolls = false;
    ScrollCallback            m_onScroll;
};

// Rows below or beside each other. Places are given when they're needed, or by `forceDoLayout`.
class ListView : public ScrollView {
public:
    enum class ListEvent { SelectedItemStart, SelectedItemEnd };
    using ListCallback = std::function<void(Ref* list, ListEvent type)>;
    enum class Magnetic { None, Center, Left, Right, Top, Bottom };

    ListView();
    static ListView* create() { return make<ListView>(); }
    // The widget that `pushBackDefaultItem` copies.
    void setItemModel(Widget* model) { m_model = model; }
    void pushBackDefaultItem();
    void insertDefaultItem(int index);
    void pushBackCustomItem(Widget* item);
    void insertCustomItem(Widget* item, int index);
    void removeItem(int index);
    void removeLastItem();
    void removeAllItems();
    Widget* getItem(int index) const;
    const std::vector<RefPtr<Widget>>& getItems() const { return m_items; }
    int getIndex(const Widget* item) const;
    void setItemsMargin(float margin);
    float getItemsMargin() const { return m_margin; }
    void setPadding(const Margin& padding);
    void setGravity(Gravity gravity);
    void setMagneticType(Magnetic magnetic) { m_magnetic = magnetic; }
    // Parts of the view and of the item that come to lie on each other.
    void jumpToItem(int index, const Vec2& inView = {0.5f, 0.5f}, const Vec2& inItem = {0.5f, 0.5f});
    void scrollToItem(int index, const Vec2& inView = {0.5f, 0.5f}, const Vec2& inItem = {0.5f, 0.5f},
                      float seconds = 1);
    Widget* getCenterItemInCurrentView() const;
    // The row that was touched last, also when a button in it took the touch.
    int getCurSelectedIndex() const { return m_selected; }
    using ScrollView::addEventListener;
    void addEventListener(ListCallback callback) { m_onList = std::move(callback); }

    void setDirection(Direction direction) override;
    void removeChild(Node* child, bool cleanup = true) override;
    void removeAllChildrenWithCleanup(bool cleanup) override;
    void forceDoLayout() override;
    void interceptTouchEvent(TouchEventType type, Widget* sender, Touch* touch) override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void handleRelease(Touch* touch) override;

private:
    RefPtr<Widget>              m_model;
    std::vector<RefPtr<Widget>> m_items;
    float                       m_margin = 0;
    Margin                      m_padding;
    Gravity                     m_itemGravity = Gravity::None;
    Magnetic                    m_magnetic = Magnetic::None;
    int                         m_selected = -1;
    ListCallback                m_onList;
};

// Pages of the view's own size, one at a time.
class PageView : public ListView {
public:
    using PageCallback = std::function<void(Ref* view)>;  // the page has changed
    PageView();
    static PageView* create() { return make<PageView>(); }
    void addPage(Widget* page) { pushBackCustomItem(page); }
    void insertPage(Widget* page, int index) { insertCustomItem(page, index); }
    void removePageAtIndex(int index) { removeItem(index); }
    void removeAllPages() { removeAllItems(); }
    void setCurrentPageIndex(int index);
    int getCurrentPageIndex() const { return m_page; }
    void scrollToPage(int index, float seconds = 0.3f);
    // Dots below the pages.
    void setIndicatorEnabled(bool enabled);
    void addEventListener(PageCallback callback) { m_onPage = std::move(callback); }
    void forceDoLayout() override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void handleRelease(Touch* touch) override;

private:
    int          m_page = 0;
    bool         m_hasIndicator = false;
    PageCallback m_onPage;
};

}  // namespace engine::ui
