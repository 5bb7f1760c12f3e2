// Somebody whom the player has invited.
#pragma once

#include <functional>

#include "framework/framework.h"
#include "lobby/logic/records/Activities.h"

// A row that is used for one record after another. Its middle is its position.
class VK_InviteHistoryCell : public Node {
public:
    enum State { kNotDone, kDue, kClaimed };
    // The two that the player chooses between.
    enum Award { kFirstAward = 23, kSecondAward = 17 };

    explicit VK_InviteHistoryCell(std::function<void(const InviteHistoryInfo& record)> claim);

    void RefreshUI(const InviteHistoryInfo& record);

private:
    void ShowState();

    InviteHistoryInfo m_record{};
    Node* m_pRoot;
    RefPtr<Label> m_pName;
};
