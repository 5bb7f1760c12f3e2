// The messages of the missile game.
#pragma once

#include <array>

#include "games/betting/BettingMessages.h"

namespace ns_brmissile {

using namespace ns_bgame_qv_game;

enum MissileMessage : uint16_t {
    kMissileTableInfo = 0xA011,
    kMissileBetStart = 0xA012,
    kMissileBetReq = 0xA015,
    kMissileBetRes = 0xA016,
    kMissileJpInfo = 0xA017,
    kMissileBetOver = 0xA018,
    kMissileResult = 0xA019,
    kMissileBettors = 0xA020,
};

inline constexpr int kAreas = 6;  // numbered from 1; 0 is none
inline constexpr bool IsArea(int area) { return area >= 1 && area <= kAreas; }
// In the place of an area, in bets and their results.
inline constexpr int kCollect = -100, kClaimJackpot = -99;

enum Outcome : int8_t { kNoMissile, kHit, kDud };
// A round's outcomes, area by area.
using MissileGameHistory = std::array<int8_t, kAreas>;
inline constexpr int kKeptRounds = 50;

enum JackpotTier { kNoTier, kMini, kMinor, kMajor, kGrand };
inline constexpr int kTiers = 4;
inline constexpr bool IsTier(int tier) { return tier >= kMini && tier <= kGrand; }

#pragma pack(push, 1)

// The round, and the player's part in it, for who comes in.
struct Missile_TableInfoMsg {
    GameMsgHead head = {.usType = kMissileTableInfo};
    // See BetListRoom.
    int32_t iBetUnit = 0, iMaxBetIndex = 0, iMinBetIndex = 0;
    int32_t iUnlockLevel[kBetLevels] = {}, iUnlockVip[kBetLevels] = {}, iBetValue[kBetLevels] = {};
    int32_t iShowMoneyLimit[4] = {};
    int8_t cShowBetIndex[4] = {};

    int8_t cState = 0;
    int8_t cMyArea = 0;
    uint8_t szUnused[2] = {};
    int32_t iLeftSeconds = 0;
    int32_t iStreak = 0;
    int32_t iBetIndex = 0;
    int32_t iUnused = 0;
    int64_t llTotalWin = 0;  // not collected yet
    int64_t llJackpot = 0;
    int32_t iJpMinBetIndex = 0;
    int32_t iTier = 0;  // awarded, and not claimed yet
    int32_t iJpAward[kBetLevels][kTiers] = {};
    int32_t iMaxStreak[kBetLevels] = {};
    int32_t iHistory[kKeptRounds][kAreas] = {};  // oldest first; a row that begins below 0 ends it
    int32_t iAdviceRate = 0;
    int32_t iBombs = 0;
};
static_assert(sizeof(Missile_TableInfoMsg) == 2256 && offsetof(Missile_TableInfoMsg, iJpAward) == 448);

struct Missile_BetStartMsg {
    GameMsgHead head = {.usType = kMissileBetStart};
    int8_t cSeconds = 0;
    uint8_t szUnused[3] = {};
    int32_t iBombs = 0;
};
static_assert(sizeof(Missile_BetStartMsg) == 20);

struct Missile_BetReq {
    GameMsgHead head = {.usType = kMissileBetReq};
    int32_t iBetValue = 0;  // in units
    int32_t iArea = 0;
};
static_assert(sizeof(Missile_BetReq) == 20);

// The whole room hears of bets and collects.
struct Missile_BetRes {
    GameMsgHead head = {.usType = kMissileBetRes};
    int32_t iArea = 0;
    int64_t llStake = 0, llCollected = 0, llJackpot = 0;
    int32_t iTier = 0;
    int32_t iOldArea = 0;  // where the player's head stood
    BClientPlayerInfo player = {};
};
static_assert(sizeof(Missile_BetRes) == 464 && offsetof(Missile_BetRes, player) == 48);

struct Missile_JpInfoMsg {
    GameMsgHead head = {.usType = kMissileJpInfo};
    int32_t iUnused = 0;
    int64_t llJackpot = 0;
};
static_assert(sizeof(Missile_JpInfoMsg) == 24);

struct Missile_BetOverMsg {
    GameMsgHead head = {.usType = kMissileBetOver};
};

struct Missile_Bet_Rank_Result_Info {
    int32_t iUserID = 0;
    uint8_t cOutcome = 0;  // kHit, or he has survived
    uint8_t szUnused[3] = {};
};

struct Missile_GameResultMsg {
    GameMsgHead head = {.usType = kMissileResult};
    uint8_t cUnused = 0;
    MissileGameHistory cOutcomes = {};
    int8_t cTookPart = 0;
    int32_t iUnused = 0;
    int64_t llWin = 0, llTotalWin = 0;
    int32_t iStreak = 0;
    int32_t iTier = 0;
    Missile_Bet_Rank_Result_Info bettors[kMostBettors] = {};
};
static_assert(sizeof(Missile_GameResultMsg) == 208 && offsetof(Missile_GameResultMsg, bettors) == 48);

struct Missile_Bet_Rank_Info {
    int32_t iUserID = 0;  // below 1 the list ends
    FixedText<32> szNickName;
    uint8_t szUnused[36] = {};
    int64_t llBet = 0, llWin = 0;
    int32_t iCharge = 0, iUnused = 0;
};
static_assert(sizeof(Missile_Bet_Rank_Info) == 96);

struct Missile_OneSecondBetMsg {
    GameMsgHead head = {.usType = kMissileBettors};
    uint8_t cWholeList = 0;  // 1 for who comes in
    uint8_t szUnused[3] = {};
    Missile_Bet_Rank_Info bettors[kMostBettors] = {};
};
static_assert(sizeof(Missile_OneSecondBetMsg) == 1936);

#pragma pack(pop)

}  // namespace ns_brmissile
