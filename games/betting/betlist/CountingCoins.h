// An amount of coins that counts up on its label.
#pragma once

#include "common/CountUp.h"
#include "common/MoneyText.h"
#include "games/betting/BettingParts.h"

namespace ns_bgame_qv_game {

// One step a frame. The label lies at its position, and shrinks to stay within the width.
class CountingCoins : public Node {
public:
    CountingCoins(Label* label, int steps, float width, float margin = 0)
        : m_pLabel(PutAt(this, label)), m_count(steps), m_fWidth(width), m_fMargin(margin) {
        scheduleUpdate();
    }

    // At once; what was left to count is forgotten.
    void Show(int64_t amount) {
        m_count.Show(std::max<int64_t>(amount, 0));
        ShowCount();
    }
    // These never count down.
    void RunTo(int64_t amount) { m_count.RunTo(std::max(amount, m_count.Shown())); }

    void update(float) override {
        if (m_count.Step()) ShowCount();
    }

private:
    void ShowCount() { SetFitted(m_pLabel, Money(m_count.Shown(), kGrouped), m_fWidth, m_fMargin); }

    Label* const m_pLabel;
    CountUp m_count;
    const float m_fWidth, m_fMargin;
};

}  // namespace ns_bgame_qv_game
