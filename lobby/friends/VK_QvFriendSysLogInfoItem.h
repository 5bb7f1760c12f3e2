// One entry of the log of friends: what happened, and when.
#pragma once

#include "common/pieces/Lists.h"
#include "lobby/logic/records/Friends.h"

class VK_QvFriendSysLogInfoItem : public DelayedRow {
public:
    void InitInfo(const GameFDApplyLogInfo& info, const Size& size, float delay);

private:
    void Build() override;

    GameFDApplyLogInfo m_LogInfo{};
};
