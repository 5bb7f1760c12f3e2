// The small ranking of the race for coins that slides in beside a game.
#pragma once

#include "app/GameWidgets.h"
#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"

// Lists the ranks around the player, and lets his row climb when he has risen. It takes the place of the
// game's column of activities, which it tells to hide and come back: through its owner, or else by an event.
class VK_QvCoinRankInGameLayer : public PZGameLayer, public ICoinRankPanel, public TableViewDataSource {
public:
    explicit VK_QvCoinRankInGameLayer(IGameBaseCallBack* owner = nullptr) : m_pOwner(owner) {}
    static VK_QvCoinRankInGameLayer* create(IGameBaseCallBack* owner = nullptr) {
        return make<VK_QvCoinRankInGameLayer>(owner);
    }

    void onEnter() override;
    void onExit() override;

    void ChangeState(int side, float y) override;
    void ShowMiniCoinRankLayer() override { MoveToShowPanel(true); }
    // At once, and the column isn't told.
    void HideMiniCoinRankLayer() override;
    bool IsOpen() const override { return m_bOpen; }
    void MoveToShowPanel(bool open);
    void CallBalckOpenOrCloseActivelist(bool show);
    void ExecuteEvent(Event* event);

    // --- PanelRows.cpp
    void CallBackRefreshUI(int change) override;
    void aniChangeNum(float);
    Size tableCellSizeForIndex(TableView*, ssize_t) override { return kRowSize; }
    ssize_t numberOfCellsInTableView(TableView* table) override;
    TableViewCell* tableCellAtIndex(TableView* table, ssize_t index) override;
    ui::Widget* createTableCell(const InCoinRankInfoDef& row) const;

private:
    enum Side { kLeftSide, kRightSide };
    static constexpr Size kRowSize = {110, 68};

    void ShowVipBonus();
    void AddTable();
    // Of the panel, on the present side.
    Vec2 PlaceOf(bool open) const;
    void FinishClosing();

    // --- PanelRows.cpp
    ui::Widget* CopyRow(int rank, int64_t coins) const;
    void Climb(int from, int to);
    void AddClimber(int from, int to, float scrollSeconds);
    void ShowClimbingRank(int rank);

    WeakListener<IGameBaseCallBack> m_pOwner;
    int m_iSide = kLeftSide;
    bool m_bOpen = false;
    bool m_bClosing = false;  // it counts as open until it's out
    RefPtr<ui::Widget> m_pPanel, m_pRowModel;
    RefPtr<Node> m_pClimbPlace, m_pEmptyText;
    RefPtr<TableView> m_pTable;
    WeakRef<Node> m_pClimbingRow;  // while its number counts down
    int m_iShownRank = 0;
};
