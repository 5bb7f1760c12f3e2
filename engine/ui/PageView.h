#pragma once

#include "engine/ui/ListView.h"

namespace engine::ui {

// Pages of the view's own size, one at a time; horizontal until told otherwise.
class PageView : public ListView {
public:
    using PageCallback = std::function<void(Ref* view)>;
    PageView();
    static PageView* create() { return make<PageView>(); }
    void addPage(Widget* page) { pushBackCustomItem(page); }
    void insertPage(Widget* page, int index) { insertCustomItem(page, index); }
    void removePageAtIndex(int index) { removeItem(index); }
    void removeAllPages() { removeAllItems(); }
    void setCurrentPageIndex(int index) { jumpToItem(index); }
    // The page that covers the middle, already while it comes in; -1 without pages.
    int getCurrentPageIndex() const { return getIndex(getCenterItemInCurrentView()); }
    void scrollToPage(int index, float seconds = 0.3f) {
        scrollToItem(index, {0.5f, 0.5f}, {0.5f, 0.5f}, seconds);
    }
    using ListView::addEventListener;
    // The current page has changed.
    void addEventListener(PageCallback callback) { m_onPage = std::move(callback); }

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    Vec2 restingPlace(const Vec2& position, const Vec2& speed) const override;
    void onScrolled() override;
    void prepareItems() override;

private:
    int m_page = 0;  // reported last
    PageCallback m_onPage;
};

}  // namespace engine::ui
