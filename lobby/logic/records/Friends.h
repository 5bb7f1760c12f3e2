// Friends, those who want to be, and those met at a table.
#pragma once

#include <cstdint>
#include <string>

#include "framework/Bytes.h"

struct CLGameFriendInfo {
    int iUserID = 0;
    std::string szNickName;
    int iSex = 0;  // 0 male
    int64_t llMoney = 0;
    int iChargeNum = 0;    // all charges, see GetVip
    int iOnlineState = 0;  // 0 offline, 999 in the lobby, else a game
    int iOnlineExt = 0;
    int iLastOnlineTime = 0;  // server seconds
    int iGiveFlag = 0;        // 1: got a gift from the player today
    int iGetFlag = 0;         // 1: sent a gift that waits; 2: it was collected
    int iLevel = 0;
    int iHeadID = 0;
    int iHeadPropID = 0;
    int iBlackFlag = 0;  // 1: on the blacklist
    int iReserve1 = 0, iReserve2 = 0, iReserve3 = 0;
};

// A friend of the social network.
struct CLFBFriendInfo {
    int iUserID = 0;
    std::string szNickName;
    int iSex = 0;
    int64_t llMoney = 0;
    int iChargeNum = 0, iLevel = 0, iHeadID = 0;
    int iOnlineState = 0, iOnlineExt = 0, iLastOnlineTime = 0;
    int iHeadPropID = 0;
    int iGameFriendState = 0;  // 1 was asked, 2 is a friend in the game too
};

#pragma pack(push, 1)

struct GameFriendRecord {
    int32_t iUserID;
    FixedText<64> szNickName;
    int32_t iSex;
    FixedText<20> szMoney;
    int32_t iChargeNum, iOnlineState, iOnlineExt, iLastOnlineTime;
    int32_t iGiveFlag, iGetFlag, iLevel, iHeadID;
    int32_t iReserve1, iReserve2, iBlackFlag, iReserve3;
    int32_t iHeadPropID;
    uint8_t szUnused[24];
};
static_assert(sizeof(GameFriendRecord) == 168);

struct FBFriendRecord {
    int32_t iUserID;
    FixedText<64> szNickName;
    int32_t iSex;
    FixedText<20> szMoney;
    int32_t iChargeNum, iLevel, iHeadID;
    int32_t iOnlineState, iOnlineExt, iLastOnlineTime;
    int32_t iHeadPropID;
    uint8_t szUnused[28];
};
static_assert(sizeof(FBFriendRecord) == 148);

// Limits and counts that come with the friends.
struct GameFriendSumInfo {
    int32_t iMaxFriendNum = 0;
    int32_t iUnused = 0;
    int32_t iMaxGiveNum = 0, iGiveNum = 0;  // gifts sent today
    int32_t iMaxGetNum = 0, iGetNum = 0;    // and collected
    int32_t iFDApplyNum = 0;                // 1 or more: there are new applications,
    int32_t iFDLogNum = 0;                  // or news in their log
    int32_t iGuideFriendState = 0;
    int32_t szUnused[8] = {};
    int32_t iFriendNum = 0;
};
static_assert(sizeof(GameFriendSumInfo) == 72);

// Somebody who wants to be a friend.
struct GameFDApplyUserInfo {
    int32_t iUserID;
    FixedText<64> szNickName;
    int32_t iSex;
    FixedText<20> szMoney;
    int32_t iChargeNum;
    int32_t iLevel;
    int32_t iHeadID;
    FixedText<256> szApplyText;
    int32_t iHeadPropID;
    uint8_t szUnused[28];
};
static_assert(sizeof(GameFDApplyUserInfo) == 392);

// What has become of the applications.
struct GameFDApplyLogInfo {
    int32_t iLogType;
    FixedText<64> szNickName;
    int32_t iLogTime;  // Unix seconds
    int32_t iUserID;
    uint8_t szUnused[32];
};
static_assert(sizeof(GameFDApplyLogInfo) == 108);

// Somebody met at a table, who may become a friend; a file holds the record.
struct CLTJFriendInfo {
    int32_t iUserID = 0;
    FixedText<64> szNickName;
    int32_t iSex = 0;
    int64_t llMoney = 0;
    int32_t iVipLevel = 0;
    float fLevel = 0;
    int32_t iHeadID = 0;
    int32_t iGameID = 0;
    int32_t iHeadPropID = 0;
    uint8_t szUnused[60] = {};
};
static_assert(sizeof(CLTJFriendInfo) == 160);

#pragma pack(pop)
