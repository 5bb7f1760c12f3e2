// The tab of the richest players: kind 0 by their coins, kind 1 by their boxes of coins.
#pragma once

#include "lobby/rankings/lists/RankTab.h"

class VK_RankGoldLayer : public RankTab {
public:
    VK_RankGoldLayer(VK_QvRankingLayer* window, int kind) : RankTab(window), m_iKind(kind) {}

    void onEnter() override;
    void TakeReply() override;
    void RefreshViewList(int kind);
    void ShowMyRankInfo();

private:
    void ShowOwnPlayer() override { ShowMyRankInfo(); }
    RankColumns::Currency Currency() const {
        return m_iKind == 1 ? RankColumns::kProps : RankColumns::kCoins;
    }

    const int m_iKind;
};
