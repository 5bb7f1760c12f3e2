// Long lists with few cells.
#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

// Runs a table 300 high over 1000 rows of 50 each, with the fixture itself as data source and
// delegate. The table asks it for counts, sizes and cells, and tells it of touches and scrolling,
// which it notes for the tests. A test that changes count calls reloadData before it looks at the
// table again.
class TableTest : public GameTest, protected TableViewDataSource, protected TableViewDelegate {
protected:
    TableTest() : table(TableView::create(this, {200, 300})) {
        table->setVerticalFillOrder(TableView::VerticalFillOrder::TopDown);
        table->setDelegate(this);
        table->setInertiaScrollEnabled(false);
        scene->addChild(table);
        table->reloadData();
    }
    ~TableTest() override { table->removeFromParent(); }
    ssize_t numberOfCellsInTableView(TableView*) override { return count; }
    Size cellSizeForTable(TableView*) override { return {200, 50}; }
    TableViewCell* tableCellAtIndex(TableView*, ssize_t) override {
        if (TableViewCell* used = table->dequeueCell()) return used;
        ++made;
        return TableViewCell::create();
    }
    void tableCellTouched(TableView*, TableViewCell* cell) override { touched.push_back(cell->getIdx()); }
    void scrollViewDidScroll(TableView*) override { ++scrolled; }

    ssize_t count = 1000;
    int made = 0, scrolled = 0;
    std::vector<ssize_t> touched;
    // Declared last: members are initialised in this order, so count already holds 1000 when the
    // table is created.
    RefPtr<TableView> table;
};

}  // namespace

TEST_F(TableTest, ShowsAnyRowWithAHandfulOfCells) {
    EXPECT_EQ(table->getContentOffset(), table->minContainerOffset());
    ASSERT_NE(table->cellAtIndex(0), nullptr);
    // Row 0 is in view at 300 - 1000 * 50 = -49700. A step of 333 exceeds the view's height, so
    // cells must pass to other rows at about 150 stops.
    for (float y = table->minContainerOffset().y; y < 0; y += 333) table->setContentOffset({0, y});
    table->setContentOffset({});
    EXPECT_EQ(table->cellAtIndex(0), nullptr);
    ASSERT_NE(table->cellAtIndex(999), nullptr);
    EXPECT_EQ(table->cellAtIndex(999)->getPosition(), Vec2());
    EXPECT_LE(made, 9);
}

TEST_F(TableTest, TellsWhichRowWasTouched) {
    TapAt({100, 225});
    Drag({100, 225}, {100, 325});
    TapAt({100, 225});
    // A point 75 below the top is in row 1; after the drag of 100 upwards it is 175 below, in row
    // 3.
    EXPECT_EQ(touched, (std::vector<ssize_t>{1, 3}));
    EXPECT_GT(scrolled, 2);
}

TEST_F(TableTest, KeepsItsPlaceWhenRowsComeOrGo) {
    table->setContentOffset({0, table->minContainerOffset().y + 500});
    count = 1500;
    table->reloadData();
    // What is kept is the distance from the top. The old offset of -49200 would show row 510 at
    // the top of 1500 rows.
    EXPECT_NE(table->cellAtIndex(10), nullptr);
    count = 3;
    table->reloadData();
    EXPECT_EQ(table->cellAtIndex(0)->getPosition(), (Vec2{0, 250}));
    count = 0;
    table->reloadData();
    EXPECT_EQ(table->cellAtIndex(0), nullptr);
    TapAt({100, 225});
    EXPECT_TRUE(touched.empty());
}
