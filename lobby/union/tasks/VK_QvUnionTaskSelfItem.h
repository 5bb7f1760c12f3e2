// A task of the player's: its present step, how far he is, and the reward.
#pragma once

#include "lobby/union/tasks/ClaimRow.h"
#include "lobby/union/tasks/TaskStep.h"

class VK_QvUnionTaskSelfItem : public ClaimRow {
public:
    explicit VK_QvUnionTaskSelfItem(const UnionTaskInfo& task)
        : ClaimRow("Task", task.iTaskID), m_Task(task) {}

private:
    void Build() override;
    void AddState(Node* plate, TaskStep::State state);

    alignas(int32_t) const UnionTaskInfo m_Task;
};
