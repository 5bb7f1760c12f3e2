// A box: the union's points open it, and the player claims it with his own.
#pragma once

#include "lobby/logic/records/Union.h"
#include "lobby/union/tasks/ClaimRow.h"

class VK_QvUnionBoxTaskItem : public ClaimRow {
public:
    explicit VK_QvUnionBoxTaskItem(const UnionBoxInfo& box) : ClaimRow("Box", box.iBoxID), m_Box(box) {}

private:
    void Build() override;
    void AddLock();
    void AddClaimButton();
    void onBtnGetBoxReward();

    alignas(int32_t) const UnionBoxInfo m_Box;
};
