// The messages that all betting games share, beside those of every game server.
#pragma once

#include <cstddef>

#include "app/net/GameProtocol.h"

namespace ns_bgame_qv_game {

enum BettingMessage : uint16_t {
    kBGameInfo = 0xE001,
    kBPlayerInfo = 0xE002,
    kBAgainLogin = 0xE007,
    kBChat = 0xE015,  // sent on the main connection, received on the other
    kBLevel = 0xE017,
    kBRefreshUser = 0xE018,
    kBBetLimits = 0xE019,
    kBBankUpdate = 0xE0C0,
};

inline constexpr int kBetLevels = 30;  // of a room's list of bets
inline constexpr int kLimitSteps = 11;
inline constexpr int kMostBettors = 20;  // of a round that the server lists

#pragma pack(push, 1)

struct BGameInfo {
    GameMsgHead head = {.usType = kBGameInfo};
    int32_t iUnused = 0;
    int64_t llValues[9] = {};
    int32_t iValueA = 0, iValueB = 0;
    // From here on it's the game's own.
    int32_t iMinLevel = 0, iMinMoney = 0;
    int32_t iDefaultAutoMultiple = 0;  // rocket only
};
static_assert(sizeof(BGameInfo) == 108 && offsetof(BGameInfo, iMinLevel) == 96);

// A player; other messages have it whole inside them, with a head that means nothing.
struct BClientPlayerInfo {
    GameMsgHead head = {.usType = kBPlayerInfo};
    int32_t iUserID = 0;
    int64_t llMoney = 0, llLottery = 0;
    int64_t llInfo1 = 0;
    int32_t iInfo2 = 0, iUnused = 0;
    int64_t llInfo3 = 0, llInfo4 = 0;
    FixedText<64> szNickName;
    FixedText<200> szHeadImg;
    float fLevel = 0;
    int32_t iInfo5 = 0;
    uint8_t cInfo6 = 0;
    int8_t cVipType = 0;
    uint8_t szUnused[22] = {};
    int32_t iInfo7 = 0, iInfo8 = 0, iInfo9 = 0, iInfo10 = 0, iInfo11 = 0, iUnused2 = 0;
    int64_t llInfo12 = 0, llInfo13 = 0, llInfo14 = 0, llInfo15 = 0;
};
static_assert(sizeof(BClientPlayerInfo) == 416 && offsetof(BClientPlayerInfo, cVipType) == 337);

struct BAgainLogin {
    GameMsgHead head = {.usType = kBAgainLogin};
    int32_t iOffset = 0;  // of the game's own part, from the start of the message
};
static_assert(sizeof(BAgainLogin) == 16);

struct BLevel {
    GameMsgHead head = {.usType = kBLevel};
    float fLevel = 0;  // the fraction is the way to the next level
    int32_t iAwardCoins = 0;
};
static_assert(sizeof(BLevel) == 20);

struct BRefreshUserReq {
    enum Reason { kCoinsChanged = 1, kGoesShopping = 3 };
    GameMsgHead head = {.usType = kBRefreshUser};
    int32_t iReason = 0;
};
static_assert(sizeof(BRefreshUserReq) == 16);

struct BRefreshUserRes {
    GameMsgHead head = {.usType = kBRefreshUser};
    uint8_t szUnused[12] = {};
    int64_t llMoney = 0, llLottery = 0, llTotalCharge = 0;
};
static_assert(sizeof(BRefreshUserRes) == 48);

struct BBetLimits {
    GameMsgHead head = {.usType = kBBetLimits};
    int32_t iMaxBet[kLimitSteps] = {};  // thousands of coins
    int32_t iLevel[kLimitSteps] = {}, iVip[kLimitSteps] = {};
};
static_assert(sizeof(BBetLimits) == 144);

struct BChat {
    GameMsgHead head = {.usType = kBChat};
    int32_t iUserID = 0;
    int32_t iInfo5 = 0, iInfo7 = 0;  // as in the sender's record
    int32_t iVipType = 0;
    FixedText<64> szNickName;
    FixedText<200> szHeadImg;
    uint8_t cKind = 1;
    uint8_t cSoundIndex = 0;
    FixedText<256> szText;
    uint8_t szUnused[2] = {};
    int32_t iDanMuOver = 0;  // 1: the sender has switched the flying texts off
};
static_assert(sizeof(BChat) == 556 && offsetof(BChat, szText) == 294);

#pragma pack(pop)

}  // namespace ns_bgame_qv_game
