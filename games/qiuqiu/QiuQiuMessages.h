// The messages of QiuQiu. Seats are the server's count.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>

#include "app/table/TableMessages.h"
#include "games/table/CardRule.h"

namespace ns_qiuqiu_qv_game {

inline constexpr int kGameId = 12;
inline constexpr int kSeats = 7, kMostPots = 7, kHandTiles = 4, kFirstTiles = 3, kQuickRaises = 4;

// Two halves of two tiles.
using Hand = std::array<Tile, kHandTiles>;
inline constexpr Hand kNoHand = {kNoTile, kNoTile, kNoTile, kNoTile};

enum QiuQiuMessage : uint16_t {
    kDeal = 0xA010,
    kFourthTile = 0xA011,
    kTurn = 0xA012,
    kBetReq = 0xA013,
    kBetNotice = 0xA014,
    kArrange = 0xA015,
    kArrangedReq = 0xA016,
    kArrangedNotice = 0xA017,
    kGiveUp = 0xA018,
    kResult = 0xA020,
    kTasks = 0xA030,
    kTaskNotice = 0xA031,
};

enum BetKind : int8_t { kBetLeft = -1, kBetFold, kBetCheck, kBetRaise, kBetCall, kBetAllIn };

#pragma pack(push, 1)

// What this game reads in the shell's TableGameInfo.
struct GameInfoExtension {
    uint8_t szShell[15] = {};
    int8_t cBanker = 0;
    uint8_t szShell2[20] = {};
    int32_t iTakeInMin = 0;
    int32_t iTakeInMax = 0, iTakeInDefault = 0, iPrizeTarget = 0;  // times the smallest take-in
    int32_t iPrizeAward = 0;
    int32_t iMinRaise = 0, iQuickRaise[kQuickRaises] = {};  // times the base stake
};
static_assert(sizeof(GameInfoExtension) == 76);

struct DealMsg {
    GameMsgHead head = {.usType = kDeal};
    int8_t cBanker = 0;
    Tile cTiles[kFirstTiles] = {};
    int32_t iAnte = 0;
    int32_t iUnused = 0;
    int64_t llTableMoney[kSeats] = {};  // before the ante
};
static_assert(sizeof(DealMsg) == 80);

struct FourthTileMsg {
    GameMsgHead head = {.usType = kFourthTile};
    Tile cTile = 0;
    int8_t cFirstSeat = 0;
};
static_assert(sizeof(FourthTileMsg) == 14);

struct TurnMsg {
    GameMsgHead head = {.usType = kTurn};
    int8_t cSeat = 0;
    uint8_t cOpens = 0;  // with 1 there is nothing to call, and nothing chosen in advance counts
};
static_assert(sizeof(TurnMsg) == 14);

struct BetReq {
    GameMsgHead head = {.usType = kBetReq};
    int8_t cKind = kBetFold;
    uint8_t szUnused[3] = {};
    int64_t llAmount = 0;
};
static_assert(sizeof(BetReq) == 24);

struct BetNotice {
    GameMsgHead head = {.usType = kBetNotice};
    int8_t cSeat = 0;
    int8_t cKind = kBetFold;
    uint8_t szUnused[2] = {};
    int64_t llAmount = 0;  // that goes into the pot
};
static_assert(sizeof(BetNotice) == 24);

struct ArrangeMsg {
    GameMsgHead head = {.usType = kArrange};
    int8_t cSeconds = 0;
};

struct ArrangedReq {
    GameMsgHead head = {.usType = kArrangedReq};
    Hand cTiles = {};
};
static_assert(sizeof(ArrangedReq) == 16);

struct ArrangedNotice {
    GameMsgHead head = {.usType = kArrangedNotice};
    int8_t cSeat = 0;
};

// Both ways.
struct GiveUpMsg {
    GameMsgHead head = {.usType = kGiveUp};
    uint8_t cChoice = 0;  // an AfterHand
    uint8_t cStatus = 0;  // of the answer: 1 he has given up, 0 he wasn't in the hand
    uint8_t szUnused[2] = {};
};
static_assert(sizeof(GiveUpMsg) == 16);

struct PotResult {
    int64_t llAmount = 0;
    int64_t llPaid = 0;  // to its winners together
    int8_t cWinners = 0;
    int8_t cWinnerSeats[15] = {};
};
static_assert(sizeof(PotResult) == 32);

struct ResultMsg {
    enum OwnState : uint8_t { kNeedsTakeIn = 4, kPrizeReached = 5 };

    GameMsgHead head = {.usType = kResult};
    int32_t iUnused = 0;
    PotResult pots[kMostPots];
    int8_t cPots = 0;
    Hand cHands[kSeats] = {};  // hidden ones begin with kNoTile
    uint8_t cSeatStates[kSeats] = {};
    uint8_t cOwnState = 0;
    uint8_t szUnused[3] = {};
    int64_t llWon[kSeats] = {};
    int64_t llOwnTableMoney = 0;  // if it's set anew
    uint8_t cNextTime = 0;        // seconds
    uint8_t cStartTime = 0;       // seconds
    uint8_t szUnused2[2] = {};
    int32_t iPrizeAward = 0;
};
static_assert(sizeof(ResultMsg) == 352 && offsetof(ResultMsg, cOwnState) == 276);

// The game's part of a TableAgainLogin.
struct HandState {
    enum Phase : int8_t { kBetting = 1, kArranging = 2 };
    enum SeatState : int8_t { kFolded = 5, kThinks = 6, kConfirmed = 7 };  // below these, his last bet

    int8_t cBanker = 0;
    int8_t cPhase = 0;
    int8_t cTurn = 0;
    int8_t cTilesInPile = 0;
    Hand cOwnTiles = {};
    int8_t cTilesHeld[kSeats] = {};
    int8_t cSeatStates[kSeats] = {};
    uint8_t szUnused[2] = {};
    int64_t llRoundBet[kSeats] = {};
    int64_t llRoundMaxBet = 0;
    int64_t llPot = 0;
};
static_assert(sizeof(HandState) == 96);

struct Task {
    static constexpr int kOnlyText = -1;

    int32_t iTaskID = 0;
    FixedText<68> szText;
    int32_t iAmount = 0;  // YB: the jackpot, or the reward
};
static_assert(sizeof(Task) == 76);

struct TasksMsg {
    GameMsgHead head = {.usType = kTasks};
    int32_t iUnused = 0;
    Task jackpot;
    Task xiJin[2];
};
static_assert(sizeof(TasksMsg) == 244);

struct TaskNotice {
    enum Kind : uint8_t { kNewJackpot, kCompleted, kJackpotWon };

    GameMsgHead head = {.usType = kTaskNotice};
    uint8_t cKind = kNewJackpot;
    uint8_t szUnused[3] = {};
    int32_t iTaskID = 0;
    int32_t iAmount = 0;
    int32_t iUserID = 0;
    FixedText<64> szName;  // it ends with the message
};
static_assert(offsetof(TaskNotice, szName) == 28);

#pragma pack(pop)

}  // namespace ns_qiuqiu_qv_game
