// The messages of the chat's server, beside those that it shares with the game servers.
#pragma once

#include "app/net/GameProtocol.h"
#include "lobby/chat/QuizRecords.h"

enum ChatMessageType : uint16_t {
    kChatPlayerInfo = 0xC001,
    kChatMassReq = 0xC002,
    kChatPrivateReq = 0xC003,
    kChatContentNotice = 0xC004,
    kChatSysNotice = 0xC005,  // a text to the end
    kChatFriendReq = 0xC006,
    kChatVipReq = 0xC007,
    kChatUnionReq = 0xC008,
    kChatRefresh = 0xC010,
    kChatDeleteFriend = 0xC021,
    kChatMyPlace = 0xC022,
    kChatFriendPlace = 0xC023,
    kChatLeftMessages = 0xC025,
    kChatFriendList = 0xC026,
    kChatOnline = 0xC027,
    kChatPropBull = 0xC030,
    kChatShowProp = 0xC031,
    kChatSlotsBull = 0xC038,  // a CommBullMsg

    kQuizBaseInfo = 0xCA00,
    kQuizQuestion = 0xCA01,
    kQuizAnswer = 0xCA02,
    kQuizJudged = 0xCA03,
    kQuizResult = 0xCA04,
    kQuizError = 0xCA05,
    kQuizAllInfo = 0xCA10,
};

inline constexpr size_t kLongestChatMessage = 4096;

#pragma pack(push, 1)

// --- from the server

struct ChatPlayerInfoMsg {
    GameMsgHead head;
    int32_t iUserID;
    uint8_t szUnused[288];
    int32_t iVipLevel;
    int32_t iWorldLock, iWorldLockValue;
    int32_t iSendInterval;
    uint8_t szUnused2[4];
    int32_t iVipChatOpen, iVipChatNeedVip, iVipZanAward;
    int32_t iUnionLock, iUnionLockValue;
};
static_assert(sizeof(ChatPlayerInfoMsg) == 344);

struct ChatRefreshRes {
    GameMsgHead head;
    int32_t iWorldLock, iWorldLockValue;
    uint8_t szUnused[20];
    int32_t iVipLevel;
    int32_t iUnionLock, iUnionLockValue;
};
static_assert(sizeof(ChatRefreshRes) == 52);

// How every kChatContentNotice begins. One that names a text of the lobby needs no more.
struct ChatNoticeStart {
    static constexpr int kLobbyText = 99;
    GameMsgHead head;
    int8_t cKind;  // a ChatKind, or the above
    uint8_t cSubKind;
    int8_t cValue1, cValue2;
};

// Followed by the address of the sender's picture, with a zero, and by the text.
struct ChatContentNotice {
    ChatNoticeStart start;
    int32_t iUserID;
    FixedText<64> szNickName;
    float fNowExp;
    int32_t iShowID, iVipLevel;
    uint8_t szUnused[4];
    uint32_t uiTextOffset, uiTextLength;
    int32_t iExtInfo;
    int64_t llExtInfo;
    int32_t iShowPropID;
};
static_assert(sizeof(ChatContentNotice) == 124);

struct ChatFriendPlaceMsg {
    GameMsgHead head;
    int32_t iUserID, iPlace, iValue, iTime;
};
static_assert(sizeof(ChatFriendPlaceMsg) == 28);

// What a friend wrote while the player was away. Followed by the texts, each with a zero.
struct ChatLeftMessagesMsg {
    static constexpr int kMost = 3;
    GameMsgHead head;
    uint8_t szUnused[4];
    int32_t iUserID, iCount;
    int32_t iTime[kMost];
    uint32_t uiLength[kMost];
};
static_assert(sizeof(ChatLeftMessagesMsg) == 48);

struct ChatOnlineRes {
    GameMsgHead head;
    int32_t iUserID;
    uint8_t szUnused[12];
    int32_t iOnline;  // above 0
};
static_assert(sizeof(ChatOnlineRes) == 32);

struct QuizBaseInfoMsg {
    GameMsgHead head;
    int8_t cState;
    uint8_t szUnused[3];
    QuestionActBaseInfo base;
};
static_assert(sizeof(QuizBaseInfoMsg) == 72);

struct QuizQuestionMsg {
    GameMsgHead head;
    QuestionActQuestionInfo question;
};

struct QuizJudgedMsg {
    GameMsgHead head;
    int32_t iUserID;
    int8_t cQuestion, cCorrect;
};
static_assert(sizeof(QuizJudgedMsg) == 18);

struct QuizResultMsg {
    GameMsgHead head;
    QuestionActResultInfo result;
};

struct QuizErrorMsg {
    GameMsgHead head = {.usType = kQuizError};
    int32_t iCode = 0;  // below 1 it's none
    FixedText<512> szText;
};
static_assert(sizeof(QuizErrorMsg) == 528);

// --- to the server

// For a channel. Followed by the text.
struct ChatChannelReq {
    GameMsgHead head;
    int32_t iPlace = 0;
    int32_t iLength = 0;
};
static_assert(sizeof(ChatChannelReq) == 20);

// For one player. Followed by the text.
struct ChatPlayerReq {
    GameMsgHead head;
    int32_t iUserID = 0;
    uint8_t szUnused[32] = {};
    int32_t iLength = 0;
};
static_assert(sizeof(ChatPlayerReq) == 52);

struct ChatRefreshReq {
    GameMsgHead head;
    int32_t iReason = 0;
    int64_t llMoney = 0;
    int32_t iTotalCharge = 0;
    float fNowExp = 0;
    int32_t iLottery = 0;
    uint8_t szUnused[4] = {};
};
static_assert(sizeof(ChatRefreshReq) == 40);

// A friend's id, or how many of them follow.
struct ChatNumberReq {
    GameMsgHead head;
    int32_t iNumber = 0;
};

struct ChatMyPlaceReq {
    GameMsgHead head;
    int32_t iUserID = 0, iPlace = 0, iValue = 0;
};
static_assert(sizeof(ChatMyPlaceReq) == 24);

struct ChatOnlineReq {
    GameMsgHead head;
    int32_t iUserID = 0;
    uint8_t szUnused[32] = {};
};
static_assert(sizeof(ChatOnlineReq) == 48);

struct ChatShowPropReq {
    GameMsgHead head;
    int32_t iCount = 1;
    int32_t iPropID = 0;
    uint8_t szUnused[148] = {};
};
static_assert(sizeof(ChatShowPropReq) == 168);

struct QuizAnswerReq {
    GameMsgHead head;
    QuestionActPlayer player = {};
    uint8_t cQuestion = 0, cAnswer = 0;
    uint8_t szUnused[2] = {};
};
static_assert(sizeof(QuizAnswerReq) == 288);

#pragma pack(pop)
