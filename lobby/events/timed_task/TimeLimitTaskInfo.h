// A task at a table that has to be done in time.
#pragma once

#include "app/net/GameProtocol.h"

#pragma pack(push, 1)
struct TimeLimitTaskInfo {
    enum Kind : int8_t { kNew, kRunning, kProgress, kStopped, kDone };

    GameMsgHead head = {};
    int8_t cKind = kNew;
    uint8_t szUnused[3] = {};
    int32_t iDoneNum = 0;
    int32_t iTargetNum = 0;
    int32_t iLeftTime = 0;  // seconds
    int32_t iUnused = 0;
    int64_t llAward = 0;  // coins
};
#pragma pack(pop)
static_assert(sizeof(TimeLimitTaskInfo) == 40);

inline constexpr const char* kTimedTaskSkeleton = "eff_spine_XK_xsrw";
