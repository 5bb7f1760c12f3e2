// Widgets that scroll.
#include "engine/script/bindings/EngineBindings.h"
#include "engine/ui/ListView.h"
#include "engine/ui/PageView.h"

namespace engine {
namespace {

using namespace ui;
// The default for both points of jumpToItem and scrollToItem: 0.5 along each axis.
constexpr Vec2 kMiddle{0.5f, 0.5f};

// Layout has to be registered before this runs. What is offered here also reaches ListView and
// PageView, which have ScrollView as a base further up, so a method added here shows up on those
// two as well.
void offerScrollView(ScriptModule& module) {
    // The scrollTo methods end in a default of true, while the jumpTo methods have none. So
    // scrollToTop(1) becomes scrollToTop(1, true), and scrollToPercentVertical(50, 1) becomes
    // scrollToPercentVertical(50, 1, true). The directions are offered as constants of the type,
    // so scripts can name the values that setDirection takes and getDirection gives back.
    module.type<ScrollView, Layout>("ScrollView")
        .function("create", ScrollView::create)
        .method("setDirection", &ScrollView::setDirection)
        .method("getDirection", &ScrollView::getDirection)
        .method("getInnerContainer", &ScrollView::getInnerContainer)
        .method("setInnerContainerSize", &ScrollView::setInnerContainerSize)
        .method("getInnerContainerSize", &ScrollView::getInnerContainerSize)
        .method("setInnerContainerPosition", &ScrollView::setInnerContainerPosition)
        .method("getInnerContainerPosition", &ScrollView::getInnerContainerPosition)
        .method("setBounceEnabled", &ScrollView::setBounceEnabled)
        .method("isBounceEnabled", &ScrollView::isBounceEnabled)
        .method("setHorizontalOutOfBoundsLimits", &ScrollView::setHorizontalOutOfBoundsLimits)
        .method("setVerticalOutOfBoundsLimits", &ScrollView::setVerticalOutOfBoundsLimits)
        .method("setInertiaScrollEnabled", &ScrollView::setInertiaScrollEnabled)
        .method("setScrollBarEnabled", &ScrollView::setScrollBarEnabled)
        .method("jumpToTop", &ScrollView::jumpToTop)
        .method("jumpToBottom", &ScrollView::jumpToBottom)
        .method("jumpToLeft", &ScrollView::jumpToLeft)
        .method("jumpToRight", &ScrollView::jumpToRight)
        .method("jumpToPercentVertical", &ScrollView::jumpToPercentVertical)
        .method("jumpToPercentHorizontal", &ScrollView::jumpToPercentHorizontal)
        .method("jumpToPercentBothDirection", &ScrollView::jumpToPercentBothDirection)
        .method("scrollToTop", &ScrollView::scrollToTop, true)
        .method("scrollToBottom", &ScrollView::scrollToBottom, true)
        .method("scrollToLeft", &ScrollView::scrollToLeft, true)
        .method("scrollToRight", &ScrollView::scrollToRight, true)
        .method("scrollToPercentVertical", &ScrollView::scrollToPercentVertical, true)
        .method("scrollToPercentHorizontal", &ScrollView::scrollToPercentHorizontal, true)
        .method("getScrolledPercentVertical", &ScrollView::getScrolledPercentVertical)
        .method("getScrolledPercentHorizontal", &ScrollView::getScrolledPercentHorizontal)
        .method("stopAutoScroll", &ScrollView::stopAutoScroll)
        .method("isAutoScrolling", &ScrollView::isAutoScrolling)
        .method("isScrolling", &ScrollView::isScrolling)
        .method("addEventListener", &ScrollView::addEventListener)
        .constant("DIRECTION_NONE", ScrollView::Direction::None)
        .constant("DIRECTION_VERTICAL", ScrollView::Direction::Vertical)
        .constant("DIRECTION_HORIZONTAL", ScrollView::Direction::Horizontal)
        .constant("DIRECTION_BOTH", ScrollView::Direction::Both);
}

// Goes down the chain in order: ListView builds on ScrollView, and PageView builds on ListView, so
// neither registration can move above its base.
void offerListView(ScriptModule& module) {
    // Defaults fill the arguments from the end: scrollToItem(3) becomes scrollToItem(3, kMiddle,
    // kMiddle, 1), and a script that passes one point still gets kMiddle for the other. ListView
    // has its own addEventListener for a ListCallback; it's offered as addItemListener, so that
    // the name addEventListener keeps meaning the one from ScrollView. pick is needed there to
    // name the overload.
    module.type<ListView, ScrollView>("ListView")
        .function("create", ListView::create)
        .method("setItemModel", &ListView::setItemModel)
        .method("pushBackDefaultItem", &ListView::pushBackDefaultItem)
        .method("insertDefaultItem", &ListView::insertDefaultItem)
        .method("pushBackCustomItem", &ListView::pushBackCustomItem)
        .method("insertCustomItem", &ListView::insertCustomItem)
        .method("removeItem", &ListView::removeItem)
        .method("removeLastItem", &ListView::removeLastItem)
        .method("removeAllItems", &ListView::removeAllItems)
        .method("getItem", &ListView::getItem)
        .method("getItems", &ListView::getItems)
        .method("getIndex", &ListView::getIndex)
        .method("setItemsMargin", &ListView::setItemsMargin)
        .method("getItemsMargin", &ListView::getItemsMargin)
        .method("setGravity", &ListView::setGravity)
        .method("setMagneticType", &ListView::setMagneticType)
        .method("jumpToItem", &ListView::jumpToItem, kMiddle, kMiddle)
        .method("scrollToItem", &ListView::scrollToItem, kMiddle, kMiddle, 1)
        .method("getCenterItemInCurrentView", &ListView::getCenterItemInCurrentView)
        .method("getCurSelectedIndex", &ListView::getCurSelectedIndex)
        // Told when a row is pressed and let go; `addEventListener` hears the scrolling.
        .method("addItemListener", pick<void(ListView::ListCallback)>(&ListView::addEventListener))
        .method("forceDoLayout", &ListView::forceDoLayout);
    // scrollToPage(2) becomes scrollToPage(2, 0.3f). The page callback gets a name of its own for
    // the same reason as addItemListener, so a script can use three on one PageView:
    // addEventListener, addItemListener and addPageListener. The methods for items come along from
    // ListView, next to those for pages.
    module.type<PageView, ListView>("PageView")
        .function("create", PageView::create)
        .method("addPage", &PageView::addPage)
        .method("insertPage", &PageView::insertPage)
        .method("removePageAtIndex", &PageView::removePageAtIndex)
        .method("removeAllPages", &PageView::removeAllPages)
        .method("setCurrentPageIndex", &PageView::setCurrentPageIndex)
        .method("getCurrentPageIndex", &PageView::getCurrentPageIndex)
        .method("scrollToPage", &PageView::scrollToPage, 0.3f)
        // Told when the page has changed.
        .method("addPageListener", pick<void(PageView::PageCallback)>(&PageView::addEventListener));
}

}  // namespace

// ScrollView must be registered first, because ListView names it as its base.
void offerLists(ScriptModule& module) {
    offerScrollView(module);
    offerListView(module);
}

}  // namespace engine
