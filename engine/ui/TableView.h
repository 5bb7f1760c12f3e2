// A long list whose cells are made as they come into sight and used again.
#pragma once

#include "engine/scene/Layer.h"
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
    virtual TableViewCell* tableCellAtIndex(TableView* table, ssize_t index) = 0;
    virtual Size tableCellSizeForIndex(TableView* table, ssize_t index) { return cellSizeForTable(table); }
    virtual Size cellSizeForTable(TableView* table) { return {}; }
};

class TableViewDelegate {
public:
    virtual ~TableViewDelegate() = default;
    virtual void tableCellTouched(TableView* table, TableViewCell* cell) = 0;
    virtual void tableCellHighlight(TableView* table, TableViewCell* cell) {}
    virtual void tableCellUnhighlight(TableView* table, TableViewCell* cell) {}
    virtual void tableCellWillRecycle(TableView* table, TableViewCell* cell) {}
    virtual void scrollViewDidScroll(TableView* table) {}
    virtual void scrollViewDidZoom(TableView* table) {}
};

class TableView : public ui::ScrollView {
public:
    enum class VerticalFillOrder { TopDown, BottomUp };
    TableView(TableViewDataSource* source, const Size& size);
    static TableView* create(TableViewDataSource* source, const Size& size) { return make<TableView>(source, size); }
    void setDataSource(TableViewDataSource* source) { m_source = source; }
    void setDelegate(TableViewDelegate* delegate) { m_delegate = delegate; }
    void setVerticalFillOrder(VerticalFillOrder order);
    void reloadData();
    void updateCellAtIndex(ssize_t index);
    void insertCellAtIndex(ssize_t index) { reloadKeepingPlace(); }
    void removeCellAtIndex(ssize_t index) { reloadKeepingPlace(); }
    // Null while it's out of sight.
    TableViewCell* cellAtIndex(ssize_t index) const;
    // A cell that is no longer needed; null if there is none.
    TableViewCell* dequeueCell();
    Vec2 getContentOffset() const { return getInnerContainerPosition(); }
    void setContentOffset(const Vec2& offset, bool animated = false);
    Vec2 minContainerOffset() const;
    Vec2 maxContainerOffset() const { return {}; }

protected:
    void handlePress(Touch* touch) override;
    void handleMove(Touch* touch) override;
    void handleRelease(Touch* touch) override;

private:
    void reloadKeepingPlace();
    void showCells();
    TableViewDataSource*               m_source;
    TableViewDelegate*                 m_delegate = nullptr;
    VerticalFillOrder                  m_fillOrder = VerticalFillOrder::BottomUp;
    std::vector<float>                 m_ends;  // where each cell ends, along the direction
    std::vector<RefPtr<TableViewCell>> m_used, m_free;
    RefPtr<TableViewCell>              m_touched;
};

}  // namespace engine
