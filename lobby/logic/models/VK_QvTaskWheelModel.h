// A wheel whose spins are earned by tasks.
#pragma once

#include <array>
#include <cstdint>

#include "framework/Bytes.h"
#include "lobby/logic/models/LobbyModel.h"

#pragma pack(push, 1)

struct OneTaskWheelTaskDef {
    int32_t iTaskID = 0;  // 1 to 6
    int32_t iCurNum = 0;
    int32_t iNeedNum = 0;
    int32_t iGetFlag = 0;  // 1: its spins were collected
};
static_assert(sizeof(OneTaskWheelTaskDef) == 16);

struct OneTaskWheelItemDef {
    int32_t iUnused = 0;
    int32_t iPropID = 0;  // 313 and 314 are special prizes
    FixedText<20> szPropNum;
    int32_t iGetFlag = 0;  // 1: won
};
static_assert(sizeof(OneTaskWheelItemDef) == 32);

struct TaskWheelSpinResDef {
    int32_t iPos = 0;  // the part of the wheel, from 1 on
    int32_t iSpinNum = 0;
    int32_t iPropID = 0;
    FixedText<20> szPropNum;
};
static_assert(sizeof(TaskWheelSpinResDef) == 32);

struct TaskWheelHead {
    int32_t iEndTime;
    int32_t iSpinNum;
    int32_t iBindAward;
    int32_t iCanGetReward;
    uint8_t szUnused[40];
    int32_t iTaskNum;
};
static_assert(sizeof(TaskWheelHead) == 60);

#pragma pack(pop)

class VK_QvTaskWheelModel : public LobbyModel<VK_QvTaskWheelModel> {
public:
    static void destroyQvTaskWheelModel() { Destroy(); }
    void clearDate() { *this = {}; }
    // Looks anew whether there is something to collect.
    int CheckCanGetReward();

    int m_iLoaded = 0;
    int m_iFetchTime = 0;  // server seconds
    int m_iEndTime = 0;    // seconds
    int m_iSpinNum = 0;    // spins left
    int m_iBindAward = 0;  // coins for naming who has invited the player
    int m_iCanGetReward = 0;
    std::array<OneTaskWheelTaskDef, 6> m_TaskInfo;
    std::array<OneTaskWheelItemDef, 6> m_WheelInfo;  // clockwise from the top
    TaskWheelSpinResDef m_LastSpinRes;
    int m_iWinNum = 0;
    int m_iSpecialPropID = 0;  // 313, 314 or 0
};
