// A long list whose cells are made as they come into sight and used again.
#pragma once

#include "engine/ui/ScrollView.h"

namespace engine {

class TableView;

class TableViewCell : public Node {
public:
    static TableViewCell* create() { return make<TableViewCell>(); }
    void setIdx(ssize_t index) { m_index = index; }
    ssize_t getIdx() const { return m_index; }

private:
    ssize_t m_index = -1;
};

class TableViewDataSource {
public:
    virtual ~TableViewDataSource() = default;
    virtual ssize_t numberOfCellsInTableView(TableView* table) = 0;
    // A cell of its own, or one from `dequeueCell`, filled for that row.
    virtual TableViewCell* tableCellAtIndex(TableView* table, ssize_t index) = 0;
    virtual Size tableCellSizeForIndex(TableView* table, ssize_t index) { return cellSizeForTable(table); }
    virtual Size cellSizeForTable(TableView* table) { return {}; }
};

class TableViewDelegate {
public:
    virtual ~TableViewDelegate() = default;
    // Not where a widget in the cell has taken the touch.
    virtual void tableCellTouched(TableView* table, TableViewCell* cell) = 0;
    virtual void tableCellHighlight(TableView* table, TableViewCell* cell) {}
    virtual void tableCellUnhighlight(TableView* table, TableViewCell* cell) {}
    virtual void tableCellWillRecycle(TableView* table, TableViewCell* cell) {}
    virtual void scrollViewDidScroll(TableView* table) {}
    virtual void scrollViewDidZoom(TableView* table) {}
};

// Shows nothing until `reloadData`. The source and the delegate must outlive its time on stage.
class TableView : public ui::ScrollView {
public:
    enum class VerticalFillOrder { TopDown, BottomUp };
    TableView(TableViewDataSource* source, const Size& size);
    static TableView* create(TableViewDataSource* source, const Size& size) {
        return make<TableView>(source, size);
    }
    void setDataSource(TableViewDataSource* source) { m_source = source; }
    void setDelegate(TableViewDelegate* delegate) { m_delegate = delegate; }
    void setVerticalFillOrder(VerticalFillOrder order);
    // Asks for all sizes and the visible cells again. What lies at the upper edge stays there.
    void reloadData();
    void updateCellAtIndex(ssize_t index);
    void insertCellAtIndex(ssize_t index) { reloadData(); }
    void removeCellAtIndex(ssize_t index) { reloadData(); }
    // Null while it's out of sight.
    TableViewCell* cellAtIndex(ssize_t index) const;
    // A cell that is no longer needed; null if there is none.
    TableViewCell* dequeueCell();

    // The inner container's position, kept within the two ends.
    Vec2 getContentOffset() const { return getInnerContainerPosition(); }
    void setContentOffset(const Vec2& offset, bool animated = false);
    void setContentOffsetInDuration(const Vec2& offset, float seconds) { scrollTo(offset, seconds, false); }
    Vec2 minContainerOffset() const { return lowestPosition(); }
    Vec2 maxContainerOffset() const { return {}; }
    void interceptTouchEvent(ui::TouchEventType type, Widget* sender, Touch* touch) override;

protected:
    Widget* createCloneInstance() const override { return create(m_source, getContentSize()); }
    void onScrolled() override;

private:
    bool isColumn() const { return getDirection() != Direction::Horizontal; }
    Rect placeOf(ssize_t index) const;
    TableViewCell* cellAt(const Vec2& world) const;
    void showCells();
    void recycle(TableViewCell* cell);
    void endPress(bool touched);

    TableViewDataSource* m_source;
    TableViewDelegate* m_delegate = nullptr;
    VerticalFillOrder m_fillOrder = VerticalFillOrder::BottomUp;
    std::vector<Size> m_sizes;
    std::vector<float> m_ends;  // where each cell ends, along the direction
    std::vector<RefPtr<TableViewCell>> m_used, m_free;
    RefPtr<TableViewCell> m_touched;
};

}  // namespace engine
