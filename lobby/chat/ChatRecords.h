// Messages, partners and blocked players, as the chat keeps them.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Clock.h"
#include "framework/Bytes.h"

// Kinds above these are notices too.
enum ChatKind : int {
    kChatUnion = -19,
    kChatFriend = -10,
    kChatVip = -9,
    kChatSystem = -1,
    kChatWorld = 0,
    kChatPrivate = 1,
    kChatFriendLeft = 2,
    kChatInvitation = 3,  // to send coins
};

// Who a player is and how he shows himself.
struct ChatPerson {
    int m_iUserID = 0;
    float m_fNowExp = 0;
    int m_iShowID = 0;    // the head for players without a picture
    int m_iVipLevel = 0;  // 0 to 5
    std::string m_strNickName = {}, m_strHeadUrl = {};
    int m_iShowPropID = 0;  // the frame around the head, or 0
};

// One message, with its sender.
struct CM_ChatMsgInfo : ChatPerson {
    // Makes it one of the player's own.
    void setMyselfInfo();

    int m_iExtInfo = 0;  // these two come from the server; nothing reads them
    int64_t m_llExtInfo = 0;
    std::string m_strContent = {};
    int m_iChatType = kChatWorld;
    int m_iTime = static_cast<int>(engine::Clock::wallSeconds());
    bool m_bMyself = false;
    bool m_bNewSend = false;  // the player has sent it just now
    bool m_bIsRead = false;   // he has looked at its channel since it came

    // Of a big win among the VIPs' messages.
    int m_iZanNum = 0;     // likes
    int m_iHaveZan = 0;    // 1: one of them is the player's
    int m_iVipMsgKey = 0;  // tells it from all others
};

// Somebody with whom the player talks, and what they have said, oldest first.
struct CM_ChatUserInfo : ChatPerson {
    int m_iNewMsgNum = 0;    // unread
    int m_iLastTime = 0;     // of the last message
    int m_iOnlinePlace = 0;  // of a friend: 0 offline, 999 in the lobby, else a game
    int m_iRelation = 0;     // of a friend: 1 blocked
    std::vector<CM_ChatMsgInfo> m_vcMsgInfo = {};
};

// Somebody has won in an activity.
struct CM_ActRewarBullInfo {
    int m_iUserID = 0;
    std::string m_szNickName;
    int m_iActType = 0;
    int m_iActValue1 = 0, m_iActValue2 = 0;
};

// What the chat's server lets the player do.
struct ChatSettings {
    // The locks are 0 if he may write, -1 until the server has told. 1 takes a level, 2 has a reason from 1
    // to 3, and 3 takes coins; the value beside it says which.
    int m_iWorldChatLock = -1, m_iWorldLockValue = 0;
    int m_iUnionChatLock = -1, m_iUnionLockValue = 0;
    int m_iChatUserID = 0;  // whose settings these are
    int m_iVipLevel = 0;
    int m_iSendInterval = 0;  // seconds between two messages on one channel
    int m_iLastMassSendTime = 0, m_iLastVipSendTime = 0, m_iLastUnionSendTime = 0;
    int m_iVipChatOpen = 0;     // 1: there is a channel for VIPs, and big wins are told
    int m_iVipChatNeedVip = 0;  // the level that writing there and liking take
    int m_iVipZanAward = 0;     // coins for a like
};

#pragma pack(push, 1)

// A player whose messages are dropped; a file holds the record.
struct CM_BlacklistUserInfo {
    // Blocked just now.
    static CM_BlacklistUserInfo Of(const ChatPerson& person);

    int32_t m_iUserID = 0;
    int32_t m_iShowID = 0;
    int32_t m_iAddTime = 0;  // 0 for friends
    FixedText<64> m_szNickName;
    FixedText<200> m_szHeadUrl;
    uint8_t szUnused[128] = {};
};
static_assert(sizeof(CM_BlacklistUserInfo) == 404);

// A partner of the private chat in his file. What was said isn't kept.
struct PrivateUserFile {
    int32_t m_iUserID = 0;
    int32_t m_iShowID = 0;
    int32_t m_iVipLevel = 0;
    int32_t m_iTime = 0;
    FixedText<64> m_szNickName;
    FixedText<200> m_szHeadUrl;
    uint8_t szUnused[128] = {};
};
static_assert(sizeof(PrivateUserFile) == 408);

#pragma pack(pop)
