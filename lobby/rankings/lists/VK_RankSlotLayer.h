// The tab of those who have won most at the slots, with a page for each period.
#pragma once

#include "lobby/rankings/lists/RankTab.h"

class VK_RankSlotLayer : public RankTab {
public:
    using RankTab::RankTab;

    void onEnter() override;
    void TakeReply() override;
    void SendGameRankData(int page);
    void RefreshViewList(int page);
    void ShowMyRankInfo(int page);

private:
    void TurnToPage(int page) override;
    void ShowOwnPlayer() override { ShowMyRankInfo(m_iPage); }
};
