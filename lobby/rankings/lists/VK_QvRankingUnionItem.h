// A union in their ranking. Nothing happens when it's tapped.
#pragma once

#include "lobby/rankings/lists/RankingRow.h"

class VK_QvRankingUnionItem : public RankingRow {
public:
    explicit VK_QvRankingUnionItem(const UnionRankingInfo& info) : m_info(info) {}

    void ScheduleShowInfo(float) override {
        AddRank(m_info.iRankNo);
        Columns().AddUnion(m_info, "VK_lb_rank_gh_iconrs.png");
    }

private:
    const UnionRankingInfo m_info;
};
