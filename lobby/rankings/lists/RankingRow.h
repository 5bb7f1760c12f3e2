// What all rows of the rankings have.
#pragma once

#include <functional>

#include "common/pieces/Lists.h"
#include "lobby/rankings/lists/RankColumns.h"

// A row with a rank. Its tab gives it its record, its delay and its callbacks before it comes on stage.
class RankingRow : public DelayedRow {
public:
    static constexpr Size kSize = {904, 94};
    static constexpr float kMiddleLine = kSize.height / 2 - 1;

    RankingRow() { setContentSize(kSize); }

    // Hears the id of the row's player.
    void SetCallBackInfo(const std::function<void(int)>& onClick) { m_onClick = onClick; }
    virtual void ScheduleShowInfo(float) = 0;

protected:
    static constexpr Color3B kTextColor = {219, 56, 90};

    void Build() override;
    RankColumns Columns() { return {this, kMiddleLine, kTextColor, {204, 92, 1}, 22}; }
    void AddRank(int rank);
    // The whole row leads to that player.
    void AddButton(int userId);
    void onBtnShow(Ref* sender);

private:
    std::function<void(int)> m_onClick;
    int m_iUserId = 0;
};
