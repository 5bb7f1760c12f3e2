// Lists and pages under a player's finger.
#include "engine/engine.h"
#include "tests/engine/WidgetKit.h"
#include "tests/kit/GameTest.h"

using namespace engine;
using namespace engine::ui;
using Scrolled = ScrollView::EventType;

namespace {

// Fixture for the scrolling widgets. Views made by Add have their lower left corner at (100, 100),
// so one of 200 by 300 covers x 100 to 300 and y 100 to 400. The finger positions in the tests are
// worked out from that.
class ScrollTest : public GameTest {
protected:
    template <class View>
    View* Add(const Size& size, Node* parent = nullptr) {
        auto* view = View::create();
        view->setContentSize(size);
        view->setPosition(100, 100);
        (parent ? parent : scene.get())->addChild(view);
        return view;
    }

    // Rows of 200 by 50, each with a button as large that writes down its clicks.
    void Fill(ListView* list, int rows) {
        for (int i = 0; i < rows; ++i) {
            auto* row = Layout::create();
            row->setContentSize({200, 50});
            auto* button = Button::create();
            button->setContentSize({200, 50});
            // With its anchor in the corner the button covers its row exactly; a centred one would
            // hang half outside.
            button->setAnchorPoint({});
            // The row number is captured by value, as the click comes long after the loop is over.
            button->addClickEventListener([this, i](Ref*) { clicked.push_back(i); });
            row->addChild(button);
            list->pushBackCustomItem(row);
        }
    }

    // Row numbers in the order of their clicks, written by the buttons that Fill makes.
    std::vector<int> clicked;
};

Widget* Box(const Size& size) {
    auto* box = Widget::create();
    box->setContentSize(size);
    return box;
}

}  // namespace

TEST_F(ScrollTest, ChildrenLieInTheInnerContainerButAreFoundInTheView) {
    auto* view = Add<ScrollView>({200, 300});
    EXPECT_EQ(view->getInnerContainerSize(), (Size{200, 300}));
    Node* child = Node::create();
    view->addChild(child, 0, "row");
    EXPECT_EQ(child->getParent(), view->getInnerContainer());
    EXPECT_EQ(view->getChildByName("row"), child);
    EXPECT_EQ(view->getChildrenCount(), 1u);
    EXPECT_EQ(Find("row"), child);
    // Opacity reaches the children only once cascading is switched on: the child first keeps its
    // 255, then takes the 100 of its view.
    view->setOpacity(100);
    EXPECT_EQ(child->getDisplayedOpacity(), 255);
    view->setCascadeOpacityEnabled(true);
    EXPECT_EQ(child->getDisplayedOpacity(), 100);
    // Emptying the view must leave the inner container in place, since the next addChild puts its
    // node there.
    view->removeAllChildren();
    EXPECT_EQ(view->getChildrenCount(), 0u);
    view->addChild(Node::create());
    EXPECT_EQ(view->getChildrenCount(), 1u);
}

TEST_F(ScrollTest, KeepsWhatIsSeenWhenItsContentGrows) {
    auto* view = Add<ScrollView>({200, 300});
    const auto place = [&] { return view->getInnerContainerPosition(); };
    view->setInnerContainerSize({200, 1000});
    // Y grows upwards, so the container's y runs from view height minus content height, 300 - 1000
    // = -700 at the top, to 0 at the bottom.
    EXPECT_EQ(place(), (Vec2{0, -700})) << "at the top";
    view->jumpToPercentVertical(50);
    EXPECT_EQ(place(), (Vec2{0, -350}));
    // The top is now at 300 - 1200 = -900. Adding the 350 already scrolled gives -550.
    view->setInnerContainerSize({200, 1200});
    EXPECT_EQ(place(), (Vec2{0, -550})) << "as far from the top as before";
    view->jumpToBottom();
    // From the bottom, 900 had been scrolled, but content 400 high leaves only 100 to scroll, so y
    // is held at 0.
    view->setInnerContainerSize({200, 400});
    EXPECT_EQ(place(), (Vec2{0, 0}));
    // With an empty size asked for, the container measures what the view does, even after the view
    // itself shrinks to 100 high.
    view->setInnerContainerSize({});
    view->setContentSize({200, 100});
    EXPECT_EQ(view->getInnerContainerSize(), (Size{200, 100}));
    view->setInnerContainerSize({200, 300});
    // Places out of range are clamped on both axes: 300 of content in a view of 100 allows y from
    // -200 to 0, and equal widths allow only x = 0.
    view->setInnerContainerPosition({50, -900});
    EXPECT_EQ(place(), (Vec2{0, -200}));
}

TEST_F(ScrollTest, ADragOnAButtonScrollsAndATapClicks) {
    auto* list = Add<ListView>({200, 300});
    Fill(list, 20);
    // Without inertia the content moves exactly as far as the finger and stops when it lifts, so
    // the distances below can be compared directly.
    list->setInertiaScrollEnabled(false);
    const float top = list->getInnerContainerPosition().y;
    TapAt({200, 375});
    EXPECT_EQ(clicked, std::vector{0});
    // The row travels with the finger, so its button is still under it at 505 on release. That
    // there is no click must come from the scrolling, not from the finger having left the button.
    Drag({200, 375}, {200, 505});
    EXPECT_EQ(clicked, std::vector{0});
    EXPECT_FLOAT_EQ(list->getInnerContainerPosition().y, top + 130);
    // After scrolling by 130, a point 25 below the view's top edge lies 155 into the content, and
    // 155 / 50 falls in row 3.
    TapAt({200, 375});
    EXPECT_EQ(clicked, (std::vector{0, 3})) << "the content has followed the finger";
    Drag({200, 300}, {300, 300});
    EXPECT_FLOAT_EQ(list->getInnerContainerPosition().y, top + 130) << "across is no scrolling";

    list->setTouchEnabled(false);
    Drag({200, 300}, {200, 350});
    EXPECT_FLOAT_EQ(list->getInnerContainerPosition().y, top + 130);
}

TEST_F(ScrollTest, TellsAboutRowsBeforeTheirButtonsClick) {
    auto* list = Add<ListView>({200, 300});
    Fill(list, 20);
    std::string events;
    list->addEventListener([&](Ref*, ListView::ListEvent type) {
        events += type == ListView::ListEvent::SelectedItemStart ? "start " : "end ";
        events += std::to_string(list->getCurSelectedIndex()) + " ";
        // Checked inside the listener, because only there does it show that the list reports a row
        // before the button's click is told.
        EXPECT_TRUE(clicked.empty());
    });
    // 325 is 75 below the view's top edge at 400, which is row 1.
    TapAt({200, 325});
    EXPECT_EQ(events, "start 1 end 1 ");
    events.clear();
    // The tap above has left a click behind, and the listener demands an empty list during the
    // drag too.
    clicked.clear();
    // A drag starts on the row but doesn't select it, so there is no end event.
    Drag({200, 325}, {200, 225});
    EXPECT_EQ(events, "start 1 ");
}

TEST_F(ScrollTest, PulledBeyondAnEndItReturns) {
    auto* view = Add<ScrollView>({200, 300});
    view->setInnerContainerSize({200, 600});
    view->setBounceEnabled(true);
    view->setVerticalOutOfBoundsLimits(40, 60);
    std::vector<Scrolled> events;
    view->addEventListener([&](Ref*, Scrolled type) {
        // Runs of the same event are stored once, so the lists compared below don't depend on how
        // often one repeats.
        if (events.empty() || events.back() != type) events.push_back(type);
    });
    // Each case gives where the finger goes, how far y gets while it is held, where y settles
    // afterwards, and the two events that belong to that end. The content may rest between -300
    // and 0. The limits add 40 beyond the top and 60 beyond the bottom, hence -340 and 60.
    struct {
        Vec2 to;
        float furthest, rest;
        Scrolled end, bounce;
    } const cases[] = {
        {{200, 700}, 60, 0, Scrolled::ScrollToBottom, Scrolled::BounceBottom},
        {{200, -500}, -340, -300, Scrolled::ScrollToTop, Scrolled::BounceTop},
    };
    // The cases share one view, so the second starts where the first came to rest, at the bottom.
    for (const auto& test : cases) {
        events.clear();
        Finger finger;
        finger.Down({200, 200});
        finger.Move(test.to);
        EXPECT_FLOAT_EQ(view->getInnerContainerPosition().y, test.furthest);
        EXPECT_EQ(events,
                  (std::vector{test.bounce, Scrolled::ContainerMoved, test.end, Scrolled::Scrolling}));
        finger.Up(test.to);
        ASSERT_TRUE(RunUntil([&] { return !view->isScrolling(); }, 2));
        EXPECT_EQ(view->getInnerContainerPosition().y, test.rest);
        EXPECT_EQ(events.back(), Scrolled::AutoscrollEnded);
    }
}

TEST_F(ScrollTest, GlidesOnAfterAQuickDragUnlessTheFingerRests) {
    auto* view = Add<ScrollView>({200, 300});
    view->setInnerContainerSize({200, 3000});
    // Returns how far the content moves after the finger has lifted. The finger covers 100 in five
    // frames, then lies still for the given seconds before it goes up.
    const auto glide = [&](float rest) {
        view->jumpToTop();
        Finger finger;
        finger.Down({200, 120});
        for (int i = 1; i <= 5; ++i) {
            Step();
            finger.Move({200, 120 + 20.0f * static_cast<float>(i)});
        }
        StepSeconds(rest);
        finger.Up({200, 220});
        const float released = view->getInnerContainerPosition().y;
        RunUntil([&] { return !view->isScrolling(); }, 5);
        return view->getInnerContainerPosition().y - released;
    };
    EXPECT_GT(glide(0), 200);
    EXPECT_EQ(glide(0.3f), 0);
    // The same throw with a shorter glide. The bounds only ask for some movement, but less than
    // the 200 that the full glide exceeds.
    view->setInertiaTimeScale(0.2f);
    const float shorter = glide(0);
    EXPECT_GT(shorter, 20);
    EXPECT_LT(shorter, 200);
}

TEST_F(ScrollTest, ScrollsToAPlaceInTheGivenTime) {
    // Held by a RefPtr because the view is taken off the scene below and still asked afterwards.
    const RefPtr<ScrollView> view = Add<ScrollView>({200, 300});
    view->setInnerContainerSize({200, 1300});
    std::vector<Scrolled> events;
    view->addEventListener([&](Ref*, Scrolled type) { events.push_back(type); });
    // Without easing the scroll runs evenly, so half the time gives half the way.
    view->scrollToBottom(0.5f, false);
    StepSeconds(0.25f);
    EXPECT_NEAR(view->getScrolledPercentVertical(), 50, 1);
    StepSeconds(0.25f);
    EXPECT_EQ(view->getScrolledPercentVertical(), 100);
    EXPECT_EQ(events.back(), Scrolled::AutoscrollEnded);
    EXPECT_EQ(std::count(events.begin(), events.end(), Scrolled::Scrolling), 0) << "that's the player's";
    view->scrollToTop(0.5f);
    StepSeconds(0.1f);
    // Leaving the scene after 0.1 of 0.5 seconds must end the scroll as well.
    view->removeFromParent();
    EXPECT_FALSE(view->isScrolling());
}

TEST_F(ScrollTest, ListsKeepTheirRowsInPlaceWhateverHappensToThem) {
    auto* list = Add<ListView>({200, 300});
    list->setItemsMargin(10);
    list->setItemModel(Box({200, 90}));
    for (int i = 0; i < 4; ++i) list->pushBackDefaultItem();
    // Distance of each row's upper edge from the top of the content; y grows upwards, so it is
    // subtracted from the height.
    const auto tops = [&] {
        std::vector<float> result;
        for (const auto& item : list->getItems()) {
            result.push_back(list->getInnerContainerSize().height - item->getBoundingBox().getMaxY());
        }
        return result;
    };
    // Four rows of 90 and three gaps of 10 make 390.
    EXPECT_EQ(list->getInnerContainerSize(), (Size{200, 390}));
    EXPECT_EQ(tops(), (std::vector<float>{0, 100, 200, 300}));
    // The second row still starts at 100, and the third moves up to 100 + 40 + 10 = 150.
    list->getItem(1)->setContentSize({200, 40});
    EXPECT_EQ(tops(), (std::vector<float>{0, 100, 150, 250}));
    // The row is removed through the node, not through the list, which must notice and close the
    // gap.
    list->getItem(0)->removeFromParent();
    EXPECT_EQ(tops(), (std::vector<float>{0, 50, 150}));
    list->insertCustomItem(Box({100, 20}), 1);
    // A widget given to addChild becomes the last row, as if pushed back.
    list->addChild(Box({100, 20}));
    EXPECT_EQ(tops(), (std::vector<float>{0, 50, 80, 180, 280}));
    // There are five rows, so index 7 is ignored and only removeLastItem takes one away.
    list->removeItem(7);
    list->removeLastItem();
    EXPECT_EQ(list->getItems().size(), 4u);
    // The rows now lie side by side: 200 + 100 + 200 + 200 and three gaps of 10 make 730, while
    // the height is the view's.
    list->setDirection(ScrollView::Direction::Horizontal);
    EXPECT_EQ(list->getInnerContainerSize(), (Size{730, 300}));
    list->removeAllItems();
    EXPECT_TRUE(list->getItems().empty());
}

TEST_F(ScrollTest, ARowMayEmptyTheListOrRemoveItInItsClick) {
    auto* list = Add<ListView>({200, 300});
    const auto addRow = [&](std::function<void()> action) {
        auto* button = Button::create();
        button->setContentSize({200, 50});
        button->addClickEventListener([action = std::move(action)](Ref*) { action(); });
        list->pushBackCustomItem(button);
    };
    addRow([&] { list->removeAllItems(); });
    TapAt({200, 375});
    EXPECT_TRUE(list->getItems().empty());
    addRow([&] { scene->removeAllChildren(); });
    // The click destroys the list, so the plain pointer can't be used to ask about it; the weak
    // one turns false.
    WeakRef<ListView> alive = list;
    TapAt({200, 375});
    EXPECT_FALSE(alive);

    list = Add<ListView>({200, 300});
    Fill(list, 20);
    Finger finger;
    finger.Down({200, 375});
    finger.Move({200, 330});
    // The finger is still down and in the middle of a drag that began on a row. Its later release
    // must find nothing left to scroll.
    list->removeAllItems();
    EXPECT_FALSE(list->isScrolling()) << "its finger went with the row";
    finger.Up({200, 330});
}

TEST_F(ScrollTest, PagesTurnOneAtATime) {
    auto* pages = Add<PageView>({300, 200});
    for (int i = 0; i < 4; ++i) pages->addPage(Layout::create());
    EXPECT_EQ(pages->getItem(2)->getPosition(), (Vec2{600, 0}));
    std::vector<int> shown;
    // Told only when the page changes: five drags give four entries, as the short slow one returns
    // to page 2.
    pages->addEventListener([&](Ref*) { shown.push_back(pages->getCurrentPageIndex()); });
    // Pages are 300 wide. A quick drag of 60 turns a page and a slow one doesn't, while a slow
    // drag of 200 does. Even 250 in a tenth of a second turns no more than one page.
    struct {
        const char* how;
        float by, seconds;
        int page;
    } const cases[] = {
        {"a flick", -60, 0.1f, 1},     {"a long slow drag", -200, 2, 2}, {"a short slow drag", -60, 2, 2},
        {"a flick back", 60, 0.1f, 1}, {"a wild flick", -250, 0.1f, 2},
    };
    for (const auto& test : cases) {
        Drag({250 - test.by / 2, 200}, {250 + test.by / 2, 200}, test.seconds);
        RunUntil([&] { return !pages->isScrolling(); });
        EXPECT_EQ(pages->getCurrentPageIndex(), test.page) << test.how;
        EXPECT_EQ(pages->getInnerContainerPosition().x, -300.0f * static_cast<float>(test.page)) << test.how;
    }
    EXPECT_EQ(shown, (std::vector{1, 2, 1, 2}));
    // Setting the index takes effect at once, without a frame passing; scrollToPage needs time to
    // arrive.
    pages->setCurrentPageIndex(0);
    EXPECT_EQ(pages->getInnerContainerPosition(), Vec2());
    pages->scrollToPage(3);
    StepSeconds(0.5f);
    EXPECT_EQ(pages->getCurrentPageIndex(), 3);
}

TEST_F(ScrollTest, OfNestedViewsTheOneScrollsThatRunsThatWay) {
    auto* list = Add<ListView>({300, 300});
    auto* pages = PageView::create();
    pages->setContentSize({300, 200});
    list->pushBackCustomItem(pages);
    list->pushBackCustomItem(Box({300, 600}));
    list->setInertiaScrollEnabled(false);
    for (int i = 0; i < 3; ++i) pages->addPage(Layout::create());
    const float top = list->getInnerContainerPosition().y;
    // Mostly sideways, 200 against 40, so the pages take the drag and the list must not move at
    // all.
    Drag({350, 300}, {150, 340});
    RunUntil([&] { return !pages->isScrolling(); });
    EXPECT_EQ(pages->getCurrentPageIndex(), 1);
    EXPECT_EQ(list->getInnerContainerPosition().y, top);
    // Mostly upwards, 100 against 40. It starts on the pages as well, yet now the list moves and
    // they stay on page 1.
    Drag({250, 300}, {290, 400});
    EXPECT_EQ(pages->getInnerContainerPosition().x, -300);
    EXPECT_FLOAT_EQ(list->getInnerContainerPosition().y, top + 100);
}
