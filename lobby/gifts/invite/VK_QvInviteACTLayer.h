// The activity in which the player invites his friends.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/records/Activities.h"

// Its tabs share his link, list whom he has invited, explain the rules, and take the id of who has invited
// him. Its host is the lobby. No code opens it at present.
class VK_QvInviteACTLayer : public PZGameLayer,
                            public IGameBaseCallBack,
                            public TableViewDataSource,
                            public TableViewDelegate,
                            public IWebMsgInterface {
public:
    explicit VK_QvInviteACTLayer(IGameBaseCallBack* host) : m_pHost(host) {}

    void onEnter() override;
    void onExit() override;
    void onKeyReleased(int keyCode, Event* event) override;
    void CallBackGetAward(int type, int64_t amount) override;

    // --- InviteHistory.cpp
    ssize_t numberOfCellsInTableView(TableView* table) override;
    Size cellSizeForTable(TableView* table) override;
    TableViewCell* tableCellAtIndex(TableView* table, ssize_t index) override;
    void tableCellTouched(TableView*, TableViewCell*) override {}
    void scrollViewDidScroll(TableView* table) override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

private:
    enum Tab { kInviteTab, kHistoryTab, kRulesTab, kReferrerTab, kTabs };

    // Null if the art lacks it.
    Node* Panel(Tab tab) const;

    // --- VK_QvInviteACTLayer.cpp
    void AddTabs();
    void FillShareButtons(Node* panel);
    void onBtnTab(Tab tab);
    void RefreshTabState(Tab tab);
    void onBtnClose();

    // --- InviteHistory.cpp
    void AddHistory();
    void ShowAwardTotal();
    void RefreshTableView();
    // The row with so many rows behind it comes to the lower edge.
    void TableViewScrollToLine(int64_t line);
    void showLQNode(const InviteHistoryInfo& record);
    void Claim(int recordId, int kind);

    // --- InviteRules.cpp
    void FillRules();
    void ShowRulesOrVideo(bool showsRules);
    void onBtnStartVedio();
    void videoEventCallback(ui::VideoPlayer::EventType event);
    void VideoCompletedNextFrame(float);

    // --- InviteReferrer.cpp
    void FillReferrerTab();
    void ShowReferrer();
    void ShowNewPlayerTips();
    void onBtnConfirm();
    static bool HasReferrerTab();

    const WeakListener<IGameBaseCallBack> m_pHost;
    bool m_bFirstHistory = true;
    RefPtr<Node> m_pBackground, m_pTopLayer;
    RefPtr<TableView> m_pTableView;
    RefPtr<ui::TextField> m_pField;
    WeakRef<ui::VideoPlayer> m_pVideo;
};
