#pragma once

#include "engine/ui/ScrollView.h"

namespace engine::ui {

// Rows below or beside each other, always in their places. Widgets that are added as children become rows
// too.
class ListView : public ScrollView {
public:
    // A row was pressed, and let go without scrolling: also when a button in it took the touch. Rows without
    // any widget that takes touches aren't noticed. Reported before the button's own handlers run.
    enum class ListEvent { SelectedItemStart, SelectedItemEnd };
    using ListCallback = std::function<void(Ref* list, ListEvent type)>;
    // What a row comes to rest at when the player has scrolled: with its middle, or with an edge.
    enum class Magnetic { None, Center, Left, Right, Top, Bottom };

    static ListView* create() { return make<ListView>(); }
    // The widget that `pushBackDefaultItem` copies.
    void setItemModel(Widget* model) { m_model = model; }
    void pushBackDefaultItem();
    void insertDefaultItem(int index);
    void pushBackCustomItem(Widget* item);
    // Beyond the end it becomes the last.
    void insertCustomItem(Widget* item, int index);
    void removeItem(int index);
    void removeLastItem() { removeItem(static_cast<int>(m_items.size()) - 1); }
    void removeAllItems() { removeAllChildren(); }
    // Null if there is none.
    Widget* getItem(int index) const;
    const std::vector<RefPtr<Widget>>& getItems() const { return m_items; }
    // -1 if it isn't one of them.
    int getIndex(const Widget* item) const;
    void setItemsMargin(float margin);
    float getItemsMargin() const { return m_margin; }
    void setPadding(const Margin& padding);
    // For rows without a wish of their own. Columns begin at the left, rows lie in the middle.
    void setGravity(Gravity gravity);
    void setMagneticType(Magnetic magnetic) { m_magnetic = magnetic; }
    // Parts of the view and of the item that come to lie on each other.
    void jumpToItem(int index, const Vec2& inView = {0.5f, 0.5f}, const Vec2& inItem = {0.5f, 0.5f}) {
        scrollToItem(index, inView, inItem, 0);
    }
    void scrollToItem(int index, const Vec2& inView = {0.5f, 0.5f}, const Vec2& inItem = {0.5f, 0.5f},
                      float seconds = 1);
    Widget* getCenterItemInCurrentView() const;
    // The row that was touched last; -1 before.
    int getCurSelectedIndex() const { return m_selected; }
    using ScrollView::addEventListener;
    void addEventListener(ListCallback callback) { m_onList = std::move(callback); }

    void setDirection(Direction direction) override;
    using ScrollView::addChild;
    void addChild(Node* child, int localZOrder, int tag) override;
    // Only needed after a row has changed without changing its size.
    void forceDoLayout() override;
    void interceptTouchEvent(TouchEventType type, Widget* sender, Touch* touch) override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onInnerChanged() override;
    // Before they get their places.
    virtual void prepareItems() {}
    Vec2 restingPlace(const Vec2& position, const Vec2& speed) const override;
    // Where the inner container lies when that part of the item is at that part of the view.
    Vec2 placeForItem(const Widget& item, const Vec2& inView, const Vec2& inItem) const;
    // The item of which that part is nearest to that part of the view; null in an empty list.
    Widget* nearestItem(const Vec2& innerPosition, const Vec2& inView, const Vec2& inItem) const;

private:
    RefPtr<Widget> m_model;
    std::vector<RefPtr<Widget>> m_items;
    float m_margin = 0;
    Margin m_padding;
    Gravity m_itemGravity = Gravity::None;
    Magnetic m_magnetic = Magnetic::None;
    int m_selected = -1;
    bool m_arranges = false;
    ListCallback m_onList;
};

}  // namespace engine::ui
