// A member in the list, with his points and what the player may do with him.
#pragma once

#include "lobby/union/UnionPlayerRow.h"

class VK_QvBaseUnionUserItem : public UnionPlayerRow {
public:
    enum Action { kShow, kChat, kKickOut };
    explicit VK_QvBaseUnionUserItem(const UnionUserInfo& member)
        : UnionPlayerRow("Member", member, {578, 75}) {}

private:
    void Build() override;
    void AddPoints(Node* plate) const;
    void AddButtons(Node* plate);
};
