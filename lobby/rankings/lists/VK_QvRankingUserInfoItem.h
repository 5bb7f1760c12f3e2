// A player in the rankings of coins and of slots.
#pragma once

#include "lobby/rankings/lists/RankingRow.h"

class VK_QvRankingUserInfoItem : public RankingRow {
public:
    VK_QvRankingUserInfoItem(const GoldRankingInfo& info, RankColumns::Currency currency)
        : m_info(info), m_currency(currency) {}

    void ScheduleShowInfo(float) override;

private:
    const GoldRankingInfo m_info;
    const RankColumns::Currency m_currency;
};
