#include "lobby/union/tasks/TaskStep.h"

#include <algorithm>

#include "framework/Text.h"

std::optional<TaskStep> TaskStep::Of(const UnionTaskInfo& task) {
    const std::vector<std::string> targets = SplitAtAny(task.szTarget, ",");
    if (targets.empty() || task.iStep < 0) return std::nullopt;
    const size_t claimed = task.iStep, index = std::min(claimed, targets.size() - 1);
    const int64_t factor = task.iTaskType == kTaskInMillions ? 1'000'000 : 1;
    const int64_t target = std::clamp<int64_t>(ToInt64(targets[index]), 0, INT64_MAX / factor) * factor;
    const int64_t progress = std::clamp<int64_t>(ToInt64(task.szProgress), 0, target);
    const std::vector<int> rewards = ToInts(task.szReward, ",");

    State state = progress < target ? kNotDone : kClaimable;
    if (claimed >= targets.size()) state = kAllClaimed;
    return TaskStep{state, target, progress, index < rewards.size() ? rewards[index] : 0};
}

int TaskStep::Percent() const {
    return target < 1 ? 0
                      : static_cast<int>(100.0 * static_cast<double>(progress) / static_cast<double>(target));
}
