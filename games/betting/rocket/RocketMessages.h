// The messages of the rocket game. Multiples are hundredths: 150 is 1.50x. Bet slots are 0 and 1.
#pragma once

#include "games/betting/BettingMessages.h"

namespace ns_brrocket {

using namespace ns_bgame_qv_game;

enum RocketMessage : uint16_t {
    kRocketTableInfo = 0xA011,
    kRocketBetStart = 0xA012,
    kRocketProgress = 0xA013,
    kRocketDayRank = 0xA014,
    kRocketBet = 0xA015,     // both ways
    kRocketEndBet = 0xA016,  // likewise
    kRocketBetOver = 0xA018,
    kRocketResult = 0xA019,
    kRocketBettors = 0xA020,
    kRocketBettorDown = 0xA021,
    kRocketServerDay = 0xA022,
};

inline constexpr int kKeptCrashes = 100;

#pragma pack(push, 1)

struct RocketGameHistory {
    int32_t iMultiple = 0;  // of the crash; -1 is none
    int32_t iMark = 0;      // without one the strip of last crashes leaves it out
};

// The round, and the player's part in it, for who comes in.
struct Rocket_TableInfoMsg {
    GameMsgHead head = {.usType = kRocketTableInfo};
    int32_t iRiseRate = 0;
    // See BetListRoom.
    int32_t iBetUnit = 0, iMaxBetIndex = 0, iMinBetIndex = 0;
    int32_t iUnlockLevel[kBetLevels] = {}, iUnlockVip[kBetLevels] = {}, iBetValue[kBetLevels] = {};
    int32_t iShowMoneyLimit[kBetLevels] = {};
    int8_t cShowBetIndex[kBetLevels] = {};

    int8_t cState = 0;
    int8_t cBetMask = 0;
    int32_t iUnused = 0;
    int64_t llMyBet1 = 0;
    int32_t iSeconds = 0;
    int32_t iMultiple = 0;
    int32_t iCrashKind = 0;
    int32_t iAutoMultiple1 = 0;  // up to 100 it's the room's
    int32_t iBetIndex1 = 0;
    RocketGameHistory history[kKeptCrashes] = {};  // oldest first; a multiple below 1 ends it
    int32_t iUnused2 = 0;
    int64_t llMyBet2 = 0;
    int32_t iAutoMultiple2 = 0;
    int32_t iBetIndex2 = 0;
};
static_assert(sizeof(Rocket_TableInfoMsg) == 1392 && offsetof(Rocket_TableInfoMsg, history) == 572);

struct Rocket_BetStartMsg {
    GameMsgHead head = {.usType = kRocketBetStart};
    int8_t cSeconds = 0;
    uint8_t szUnused[3] = {};
    int32_t iCrashKind = 0;
};
static_assert(sizeof(Rocket_BetStartMsg) == 20);

struct Rocket_DownPlayerInfo {
    int32_t iUserID = 0;  // 0 ends the list
    FixedText<132> szNickName;
    int32_t iMultiple = 0, iUnused = 0;
};

struct Rocket_GameProgressMsg {
    GameMsgHead head = {.usType = kRocketProgress};
    int32_t iMultiple = 0;
    Rocket_DownPlayerInfo jumpers[3] = {};  // who has cashed out since the last one
};
static_assert(sizeof(Rocket_GameProgressMsg) == 448);

struct RankPlayerNode {
    int32_t iUnused = 0;
    int32_t iUserID = 0;
    FixedText<64> szNickName;
    int32_t iMultiple = 0, iUnused2 = 0;
    int64_t llWin = 0;
    int32_t iCharge = 0, iUnused3 = 0;
};
static_assert(sizeof(RankPlayerNode) == 96);

// The best cash-outs of the day.
struct Rocket_RankPlayerMsg {
    GameMsgHead head = {.usType = kRocketDayRank};
    int32_t iUnused = 0;
    RankPlayerNode players[kMostBettors] = {};
};

struct Rocket_BetReq {
    GameMsgHead head = {.usType = kRocketBet};
    int32_t iBetIndex = 0;
    int64_t llAmount = 0;
    int32_t iAutoMultiple = 0;
    int32_t iSlot = 0;
};
static_assert(sizeof(Rocket_BetReq) == 32);

struct Rocket_BetRes {
    GameMsgHead head = {.usType = kRocketBet};
    int32_t iUnused = 0;
    int64_t llAmount = 0;
    int32_t iSlot = 0;
};
static_assert(sizeof(Rocket_BetRes) == 28);

struct Rocket_EndBetReq {
    static constexpr size_t kBytesByHand = 20;  // the automatic one is sent whole

    GameMsgHead head = {.usType = kRocketEndBet};
    int32_t iMultiple = 0;
    int32_t iSlot = 0;
    uint8_t szUnused[12] = {};
};
static_assert(sizeof(Rocket_EndBetReq) == 32);

struct Rocket_EndBetRes {
    GameMsgHead head = {.usType = kRocketEndBet};
    int32_t iMultiple = 0;
    int64_t llWin = 0;  // with the stake
};
static_assert(sizeof(Rocket_EndBetRes) == 24);

struct Rocket_BetOverMsg {
    GameMsgHead head = {.usType = kRocketBetOver};
};

struct Rocket_BetResultMsg {
    GameMsgHead head = {.usType = kRocketResult};
    int8_t cSeconds = 0;
    uint8_t szUnused[3] = {};
    RocketGameHistory crash = {};
};
static_assert(sizeof(Rocket_BetResultMsg) == 24);

struct Rocket_Bet_Rank_Info {
    int32_t iUserID = 0;  // 0 ends the list
    FixedText<64> szNickName;
    int32_t iUnused = 0;
    int64_t llBet = 0, llWin = 0;
    int32_t iMultiple = 0, iUnused2 = 0;
    int32_t iCharge = 0, iUnused3 = 0;
};
static_assert(sizeof(Rocket_Bet_Rank_Info) == 104);

struct Rocket_OneSecondBetMsg {
    GameMsgHead head = {.usType = kRocketBettors};
    uint8_t cWholeList = 0;  // 1 for who comes in
    uint8_t szUnused[3] = {};
    Rocket_Bet_Rank_Info bettors[kMostBettors] = {};
};

struct Rocket_RankOnePlayerDownMsg {
    GameMsgHead head = {.usType = kRocketBettorDown};
    int32_t iUserID = 0;
    int32_t iMultiple = 0, iUnused = 0;
    int64_t llWin = 0;
};
static_assert(sizeof(Rocket_RankOnePlayerDownMsg) == 32);

struct Rocket_ServerDayMsg {
    GameMsgHead head = {.usType = kRocketServerDay};
    int32_t iFirst = 0, iSecond = 0;
};
static_assert(sizeof(Rocket_ServerDayMsg) == 20);

#pragma pack(pop)

}  // namespace ns_brrocket
