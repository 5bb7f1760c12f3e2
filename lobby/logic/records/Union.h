// The player's union, and those that he may join.
#pragma once

#include <cstdint>
#include <map>
#include <vector>

#include "framework/Bytes.h"
#include "lobby/logic/records/Shop.h"

#pragma pack(push, 1)

struct UnionInfo {
    int32_t iUnionID = 0;
    int32_t iOwnerID = 0;
    FixedText<32> szName;
    FixedText<200> szNotice;
    int32_t iMaxMemberNum = 0;
    int32_t iMemberNum = 0;
    int32_t iApplySet = 0;  // who may join, 0 to 2; in an invitation its time, in Unix seconds
    uint8_t szUnused[8] = {};
};
static_assert(sizeof(UnionInfo) == 260);

// A member, somebody who wants to be one, or somebody on the blacklist.
struct UnionUserInfo {
    int32_t iUserID = 0;
    FixedText<64> szNickName;
    int32_t iVipInfullNum = 0;  // all charges, see GetVip
    int32_t iSex = 0;
    int32_t iLevel = 0;
    int32_t iHeadID = 0;
    int32_t iHeadPropID = 0;
    int32_t iRole = 0;  // 1 a member, 2 the leader
};
static_assert(sizeof(UnionUserInfo) == 92);

struct UnionUserExScoreInfo {
    int32_t iUserID = 0;
    int32_t iScore = 0;
    uint8_t szUnused[32] = {};
};
static_assert(sizeof(UnionUserExScoreInfo) == 40);

// A task with several steps; lists have a "," between the steps.
struct UnionTaskInfo {
    int32_t iTaskID;
    int32_t iTaskType;  // 3 counts its targets in millions
    FixedText<40> szReward;
    FixedText<20> szProgress;
    int32_t iStep;  // steps whose reward was claimed
    FixedText<160> szTarget;
};
static_assert(sizeof(UnionTaskInfo) == 232);

struct UnionBoxInfo {
    int32_t iBoxID;
    int32_t iPrizeNum;
    int32_t iUnionScore;  // opens it
    int32_t iSelfScore;   // claims it
    int32_t iGetFlag;     // 1: claimed
    uint8_t szUnused[32];
};
static_assert(sizeof(UnionBoxInfo) == 52);

struct UnionStoreHistoryInfo {
    int32_t iType;  // 0 taken out, else brought in
    int32_t iTime;  // Unix seconds
    int32_t iPropID;
    int32_t iPropNum;
    int32_t iUserID;
    FixedText<64> szNickName;
    int32_t iVipInfullNum;
    int32_t iUnused;
    int32_t iLevel;
    int32_t iHeadID;
    int32_t iHeadPropID;
    int32_t iUnused2;
};
static_assert(sizeof(UnionStoreHistoryInfo) == 108);

#pragma pack(pop)

struct UnionALLInfo {
    enum Reply { kBase = 1, kTasks, kStore, kBoxes };
    // Server times of the last replies. Whoever forgets one has it fetched again.
    std::map<int, int> replyTime;

    UnionInfo base;
    bool bIsLeader = false;
    std::vector<UnionUserInfo> members, blackList, applications;
    std::map<int, UnionUserExScoreInfo> scores;  // by user id

    int iSelfScore = 0;   // for tasks
    int iSelfPoints = 0;  // for boxes
    int iUnionPoints = 0;
    std::vector<UnionTaskInfo> tasks;
    std::vector<UnionBoxInfo> boxes;

    bool bMayStore = false, bMayTake = false;  // members who aren't the leader
    std::vector<PropInfo> store;
    std::vector<UnionStoreHistoryInfo> history;

    std::vector<UnionInfo> invitations;
};
