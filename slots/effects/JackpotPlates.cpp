/*
 * Keeps one plate for each jackpot level and writes its amount, the bet's value plus the shown
 * pool. A new bet rewrites all plates and their locks, while a rising pool has a timer of its own
 * for each level, which steps the count and writes the label.
 */
#include "slots/effects/JackpotPlates.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "slots/framework/logic/SlotProtocol.h"

namespace SLOTCOMMON_NS {

void JackpotPlates::AddLevel(Level level) {
    const CountUp pool(level.steps);
    m_plates.push_back({std::move(level), pool});
}

// The clamp keeps the promise to valueOf and isLocked that the index exists. A running pool is
// written at its resting size here, and gets its running size back with its next step.
void JackpotPlates::ShowBet(int betIndex) {
    m_iBetIndex = std::clamp(betIndex, 0, kSlotBetNum - 1);
    for (int level = 0; IsLevel(level); ++level) {
        Write(level, false);
        ShowLock(level);
    }
}

void JackpotPlates::SetPool(int level, int64_t pool) {
    if (!IsLevel(level)) return;
    // A timer left over from RunPool would go on writing over this amount.
    unschedule(TimerOf(level));
    m_plates[level].pool.Show(std::max<int64_t>(pool, 0));
    Write(level, false);
}

void JackpotPlates::RunPool(int level, int64_t pool) {
    if (!IsLevel(level) || pool <= ShownPool(level)) return SetPool(level, pool);
    m_plates[level].pool.RunTo(pool);
    const auto step = [this, level](float) {
        if (m_plates[level].pool.Step()) return Write(level, true);
        unschedule(TimerOf(level));
    };
    schedule(step, TimerOf(level), m_plates[level].look.stepSeconds);
}

int64_t JackpotPlates::ShownValue(int level) const {
    if (!IsLevel(level)) return 0;
    const Level& look = m_plates[level].look;
    return AddAmount(ShownPool(level), look.valueOf ? look.valueOf(m_iBetIndex) : 0);
}

void JackpotPlates::Write(int level, bool isRunning) {
    const Level& look = m_plates[level].look;
    if (!look.label) return;
    const int64_t value = ShownValue(level);
    // The first entry that the value reaches wins, hence the highest first: with entries at
    // 1000000 and 1000, a value of 5000 takes the second. An entry found also overrides the
    // running scale.
    const auto from =
        std::ranges::find_if(look.scales, [&](const auto& step) { return value >= step.coins; });
    const float width = isRunning && look.runningWidth > 0 ? look.runningWidth : look.maxWidth;
    const float scale = isRunning && look.runningScale > 0 ? look.runningScale : look.scale;
    look.label->setString(ComMethod::GetMonyString(value, kGrouped));
    if (look.label->getNumberOfRunningActions() > 0 && width <= 0) return;  // it may pulse
    ComMethod::SetLabelScaleByMaxWidth(look.label.get(), width, look.margin,
                                       from == look.scales.end() ? scale : from->scale);
}

void JackpotPlates::ShowLock(int level) {
    Plate& plate = m_plates[level];
    const bool isLocked = plate.look.isLocked && plate.look.isLocked(m_iBetIndex);
    // Only a change gets past this, so repeated bets don't call onLock again.
    if (std::exchange(plate.isLocked, isLocked) == isLocked) return;
    const Color3B color = isLocked ? plate.look.dark : Color3B::WHITE;
    if (plate.look.label) plate.look.label->setColor(color);
    for (const auto& node : plate.look.darkened)
        if (node) node->setColor(color);
    if (onLock) onLock(level, isLocked);
}

}  // namespace SLOTCOMMON_NS
