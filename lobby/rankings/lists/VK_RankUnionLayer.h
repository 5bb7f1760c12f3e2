// The tab of the unions.
#pragma once

#include "lobby/rankings/lists/RankTab.h"

class VK_RankUnionLayer : public RankTab {
public:
    using RankTab::RankTab;

    void onEnter() override;
    void TakeReply() override { ShowIfAnswered(true); }
    void RefreshViewList();
    void ShowMyRankInfo();
};
