// Mails and the coins that players send each other.
#pragma once

#include <cstdint>

#include "common/award/GetPropAwardInfo.h"
#include "framework/Bytes.h"

#pragma pack(push, 1)

// The reply, the mailbox and a file for each mail have the same record.
struct UserMailInfo {
    enum State { kNew = 0, kOpened = -100 };  // above 0: done with, and may be deleted

    FixedText<20> szMailID;  // digits
    int32_t iSendType;       // 1 from a player
    FixedText<128> szTitle;
    FixedText<512> szContent;  // paragraphs are parted by "^&*"
    FixedText<16> szAward[4];  // "prop#amount"
    int32_t iTime;             // Unix seconds
    int32_t iSendUserID;
    FixedText<64> szSendNickName;
    int32_t iState;
    int32_t iSendSubType;  // 2 from an agent
    int32_t iImportant;    // 1 important, -1 never changes its state
    uint8_t szUnused[56];
};
static_assert(sizeof(UserMailInfo) == 868);

// Somebody whom the player may send coins.
struct LastUserInfo {
    int32_t iUserId = 0;  // 0: nobody
    FixedText<64> szNickName;
    int32_t iHeadImg = 0;
    int32_t iLevel = 0;
    FixedText<16> szSendMoney;  // the last amount
    int32_t iSex = 0;
    int32_t iRemarkType = 0;
    int32_t iListType = 0;  // 0 got coins lately, else is recommended
    uint8_t szUnused[8] = {};
    FixedText<64> szContact;
    FixedText<300> szRemark;
    uint8_t szUnused2[64] = {};
};
static_assert(sizeof(LastUserInfo) == 540);

struct SendLogInfo {
    int32_t iOtherUserId;
    int32_t iTime;  // Unix seconds
    FixedText<16> szMoney;
    int32_t iState;  // 0 sent, 1 received
    uint8_t szUnused[60];
};
static_assert(sizeof(SendLogInfo) == 88);

#pragma pack(pop)
