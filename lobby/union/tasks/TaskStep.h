// Where the player stands in a task of the union.
#pragma once

#include <cstdint>
#include <optional>

#include "lobby/logic/records/Union.h"

enum UnionTaskKind { kTaskWithoutNumber = 1, kTaskInCounts, kTaskInMillions };

// The step whose reward comes next, or the last one when all are claimed.
struct TaskStep {
    enum State { kNotDone, kClaimable, kAllClaimed };

    // Nothing for a task without steps.
    static std::optional<TaskStep> Of(const UnionTaskInfo& task);
    // Whole ones.
    int Percent() const;

    State state;
    int64_t target, progress;  // the progress ends at the target
    int reward;                // 0 if the task names none
};
