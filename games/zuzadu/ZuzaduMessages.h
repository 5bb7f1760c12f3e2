// The messages of block zuzadu. Seats are the server's count.
#pragma once

#include <cstddef>
#include <cstdint>

#include "app/table/TableMessages.h"
#include "games/table/CardRule.h"

namespace ns_zuzadujl_qv_game {

inline constexpr int kGameId = 10;  // of its texts and its table, also where it's entered as game 11
inline constexpr int kSeats = 4, kHandTiles = 7;

enum ZuzaduMessage : uint16_t {
    kDeal = 0xA010,
    kTurn = 0xA011,
    kPlayReq = 0xA012,
    kPlayNotice = 0xA013,
    kResult = 0xA020,
    kFreeTaskOffers = 0xA030,
    kFreeTaskReq = 0xA031,
    kFreeTaskInfo = 0xA032,
    kFreeTaskProgress = 0xA033,
    kOneTask = 0xE019,
};

// Of the line of play.
enum End { kLeftEnd, kRightEnd };
constexpr End EndOf(int side) { return side != 0 ? kRightEnd : kLeftEnd; }

// From 2 on, finishes count so many times.
inline constexpr int kDeadEnd = 1;

#pragma pack(push, 1)

// What this game reads in the shell's TableGameInfo.
struct GameInfoExtension {
    uint8_t szShell[36] = {};
    int32_t iFreeTaskMode = 0;
};

struct DealMsg {
    GameMsgHead head = {.usType = kDeal};
    int8_t cStarter = 0;
    int8_t cCount = 0;  // for each seat
    Tile cTiles[kHandTiles] = {};
};
static_assert(offsetof(DealMsg, cTiles) == 14);

struct TurnMsg {
    GameMsgHead head = {.usType = kTurn};
    int8_t cSeat = 0;
};
static_assert(sizeof(TurnMsg) == 13);

struct PlayReq {
    GameMsgHead head = {.usType = kPlayReq};
    int8_t cLays = 0;  // else a pass
    Tile cTile = 0;
    int8_t cEnd = 0;
    uint8_t cUnused = 0;
};
static_assert(sizeof(PlayReq) == 16);

struct PlayNotice {
    GameMsgHead head = {.usType = kPlayNotice};
    int8_t cSeat = 0;
    int8_t cLays = 0;  // 0 is a pass
    Tile cTile = 0;
    int8_t cEnd = 0;
    int8_t cPaidSeat = 0;
    uint8_t szUnused[3] = {};
    int32_t iPenalty = 0;
};
static_assert(sizeof(PlayNotice) == 24);

struct ZuZaduJLGameResult {
    GameMsgHead head = {.usType = kResult};
    int32_t iUnused = 0;
    int64_t m_llScore[kSeats] = {};     // the first positive one is the winner's
    int64_t m_llWinMoney[kSeats] = {};  // the change of the coins
    int8_t m_cResultCardNum[kSeats] = {};
    Tile m_cResultCard[kSeats][kHandTiles] = {};
    int32_t m_iEndKind = 0;
    int32_t m_iEndBaseMoney = 0;
    uint8_t cUnused = 0;
    uint8_t m_cResultNextTime = 0;  // seconds
    uint8_t m_cStartTime = 0;       // seconds
    Tile m_cLastCard = 0;
    int8_t m_cBankrupt[kSeats] = {};
    uint8_t szUnused[8] = {};
};
static_assert(sizeof(ZuZaduJLGameResult) == 136 && offsetof(ZuZaduJLGameResult, m_cLastCard) == 123);

// The game's part of a TableAgainLogin.
struct HandState {
    int8_t cTurn = 0, cStarter = 0;
    uint8_t szUnused[kSeats] = {};
    int8_t cTilesLeft[kSeats] = {};
    Tile cOwnTiles[kHandTiles] = {};
    int8_t cLineLength = 0;
    Tile cFirstTile = 0;
    Tile cLine[kTilesInSet] = {};  // from the left end
    int8_t cPasses[kSeats][kPipValues] = {};
};
static_assert(sizeof(HandState) == 75);

struct OneTaskMsg {
    enum Kind : uint8_t { kShow, kShowAgain, kCompleted, kFailed };
    static constexpr int kNextTaskNote = -2;

    GameMsgHead head = {.usType = kOneTask};
    uint8_t cKind = kShow;
    int8_t cIsFirstShow = 0;
    uint8_t szUnused[2] = {};
    int32_t iTaskID = 0;    // below 0 only a note
    FixedText<132> szText;  // parts between "|"
    int32_t iReward = 0;    // YB
    int32_t iDoubled = 0;   // of the reward
    FixedText<64> szRemark;
    int32_t iSeconds = 0;  // of a time limit
};
static_assert(sizeof(OneTaskMsg) == 228);

struct FreeTask {
    int32_t iTaskID = 0;
    FixedText<64> szText;  // lines between "|"
    int32_t iLevel = 0;
    int32_t iTarget = 0;
    int32_t iReward = 0;  // coins
    int32_t iReached = 0;
    uint8_t szUnused[12] = {};

    int Level() const { return iLevel >= 1 && iLevel <= 3 ? iLevel : 1; }
};
static_assert(sizeof(FreeTask) == 96);

struct FreeTaskOffers {
    GameMsgHead head = {.usType = kFreeTaskOffers};
    int32_t iUnused = 0;
    int32_t iHasTask = 0;  // with 1 the player may keep his, with 0 he has none
    uint8_t szUnused[8] = {};
    FreeTask offers[3];
};
static_assert(sizeof(FreeTaskOffers) == 316);

struct FreeTaskReq {
    GameMsgHead head = {.usType = kFreeTaskReq};
    int32_t iTaskID = 0;  // 0 asks for other offers
};

struct FreeTaskInfo {
    GameMsgHead head = {.usType = kFreeTaskInfo};
    int8_t cIsSeated = 0;
    uint8_t szUnused[3] = {};
    FreeTask task;
};
static_assert(sizeof(FreeTaskInfo) == 112);

struct FreeTaskProgress {
    enum Kind : int32_t { kCounted, kCompleted };

    GameMsgHead head = {.usType = kFreeTaskProgress};
    int32_t iKind = kCounted;
    int32_t iReached = 0;
    int32_t iReward = 0;
};
static_assert(sizeof(FreeTaskProgress) == 24);

#pragma pack(pop)

}  // namespace ns_zuzadujl_qv_game
