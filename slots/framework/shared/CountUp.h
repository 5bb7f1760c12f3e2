// Amounts that run up to their value before the player's eyes.
#pragma once

#include "lobby/logic/records/Shop.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"

namespace SLOTCOMMON_NS {

// The screen calls Step for each 1/60 s and shows the number while there is something to count.
class CountUp {
public:
    // The most steps that a rise may take.
    explicit CountUp(int steps) : m_steps(steps) {}

    void Show(int64_t value) { m_shown = m_target = value; }
    // A value that is lower than the shown one is shown at once.
    void RunTo(int64_t target) {
        m_target = target;
        if (target <= m_shown) return Show(target);
        m_step = Slot_BaseGlobal::GetAddMoneySpeed(target - m_shown, m_steps);
    }
    void Add(int64_t amount) { RunTo(AddAmount(m_target, amount)); }
    // False if nothing was left to count.
    bool Step() {
        if (!IsRunning()) return false;
        m_shown += std::min(m_step, m_target - m_shown);
        return true;
    }

    bool IsRunning() const { return m_shown < m_target; }
    int64_t Shown() const { return m_shown; }
    int64_t Target() const { return m_target; }

private:
    int m_steps;
    int64_t m_shown = 0, m_target = 0, m_step = 0;
};

}  // namespace SLOTCOMMON_NS
