// Which areas were hit in the last rounds.
#pragma once

#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

// A row of crosses for each round, and on demand a chart of how often each area was hit. Taps on the chart
// don't reach the table.
class Missile_HistoryCard : public PZGameLayer {
public:
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;
    void OnRefreshBigHistoryInfo();

private:
    void AddTotals();
    void ShowTotals(bool show);
    void OnRefreshTotalHistoryInfo();

    RefPtr<ui::ListView> m_pRounds;
    RefPtr<Node> m_pTotals, m_pChart;
};

}  // namespace ns_brmissile
