// The tab of the player's own jackpots.
#pragma once

#include "lobby/rankings/lists/JackpotTab.h"

// The rows of a page come in parts, its data pages: the next one when the list is pulled beyond its end.
class VK_RankSelfSlotJPLayer : public JackpotTab {
public:
    using JackpotTab::JackpotTab;

    void onEnter() override;
    void TakeReply() override;
    void SendGameRankData(int page, int dataPage);
    void OnReciveData(int page, int dataPage);
    void RefreshViewList(int page, int dataPage);
    void SelectedItemEventScrollView(Ref* list, ui::ScrollView::EventType type);
    void CheckNeedLoadData();

private:
    void TurnToPage(int page) override { SendGameRankData(page, 1); }
    void NoteReplay(const SlotJakpotRankingInfo& row, bool isScriptGame) override;

    int m_iShownDataPage = 0;  // the last one in the list
    int m_iWantedDataPage = 1;
    bool m_bLoading = false;
};
