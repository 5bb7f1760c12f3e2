// A player in the list of the race for coins.
#pragma once

#include "common/pieces/Lists.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"

// In a level's list it shows that level; in the player's own group where the rank leads, and its reward.
class VK_QvCoinRankUserCell : public DelayedRow {
public:
    static constexpr Size kSize = {798, 68};

    VK_QvCoinRankUserCell(InCoinRankInfoDef row, bool isLevelTab);
    static VK_QvCoinRankUserCell* create(const InCoinRankInfoDef& row, bool isLevelTab) {
        return make<VK_QvCoinRankUserCell>(row, isLevelTab);
    }
    // The same columns for the row below the list.
    static void ShowOwnRow(Node* parent, const InCoinRankInfoDef& row, bool isLevelTab);

    void ScheduleShowInfo(float);

private:
    void Build() override { ScheduleShowInfo(0); }

    const InCoinRankInfoDef m_row;
    const bool m_bLevelTab;
};
