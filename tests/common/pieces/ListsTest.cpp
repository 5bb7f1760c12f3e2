/*
 * Fills a list with 300 rows and checks that those in view get built while rows it jumped over do
 * not.
 */
#include "common/pieces/Lists.h"
#include "tests/kit/GameTest.h"

namespace {

struct Row : DelayedRow {
    void Build() override {}
    using DelayedRow::IsBuilt;
};

using ListsTest = GameTest;

TEST_F(ListsTest, RowsAreBuiltWhereThePlayerLooks) {
    constexpr int kRows = 300;
    ui::ListView* list = AddVerticalList(scene, {300, 300});
    std::vector<Row*> rows;
    for (int i = 0; i < kRows; ++i) {
        rows.push_back(make<Row>());
        rows.back()->setContentSize({300, 50});
        rows.back()->SetDelay(DelayedRow::DelayOf(i));
        list->pushBackCustomItem(rows.back());
    }
    Step();
    EXPECT_TRUE(rows[5]->IsBuilt());
    list->jumpToBottom();
    StepSeconds(0.3f);
    // Six rows of 50 fit a view of 300, so 294 to 299 show at the bottom.
    EXPECT_TRUE(rows[kRows - 1]->IsBuilt() && rows[kRows - 6]->IsBuilt());
    EXPECT_FALSE(rows[kRows / 2]->IsBuilt());
}

}  // namespace
