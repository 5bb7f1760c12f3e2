// The messages that all seated games share. Seats are the server's count.
#pragma once

#include <cstdint>

#include "app/net/GameProtocol.h"
#include "framework/Bytes.h"

enum TableMessage : uint16_t {
    kTableGameInfo = 0xE001,
    kTablePlayerInfo = 0xE002,  // a PlayerInfoNotice
    kTableLeaveReq = 0xE003,
    kTableLeaveNotice = 0xE004,
    kTableReadyReq = 0xE005,  // a head alone
    kTableReadyNotice = 0xE006,
    kTableAgainLogin = 0xE007,
    kTableSitReq = 0xE008,
    kTableSitRes = 0xE009,
    kTableLocation = 0xE00A,
    kTableBuyIn = 0xE00B,
    kTableFace = 0xE014,
    kTableChat = 0xE015,
    kTableTuoGuan = 0xE016,
    kTableLevel = 0xE017,
    kTableRefreshUser = 0xE018,
    kTableDissolveReq = 0xE0A1,  // a head alone
    kTableDissolved = 0xE0A2,    // likewise
    kTableKickReq = 0xE0A4,
    kTableSmallGameBet = 0xE0B1,
    kTableSmallGameChange = 0xE0B3,
    kTableFallBoxTaken = 0xFF53,
};

// Why somebody leaves, in requests and notices.
enum LeaveReason {
    kLeaveBackAgain = -1,  // not left at all: back after a lost connection
    kLeaveTable = 0,
    kLeaveDisconnected = 1,
    kLeaveChangeTable = 2,
    kLeaveRemoved = 3,
    kLeaveGame = 10,
    kLeaveStandUp = 99,
};

#pragma pack(push, 1)

struct TableGameInfo {
    GameMsgHead head = {.usType = kTableGameInfo};
    uint8_t cNoSit = 0;  // else the player may ask for a seat at once
    int8_t cParameter = 0;
    int8_t cLeastPlayers = 0;
    uint8_t cUnused = 0;
    int32_t iBaseStake = 0;
    int32_t iHandFee = 0;
    int32_t iStartTime = 0;    // seconds
    int32_t iTurnTime = 0;     // seconds
    float fAutoPlayDelay = 0;  // seconds
    uint8_t szUnused[68] = {};
    int64_t llRoomLeastMoney = 0;
    int64_t llBuyIn = 0;
};
static_assert(sizeof(TableGameInfo) == 120 && offsetof(TableGameInfo, llRoomLeastMoney) == 104);

struct TableLeaveReq {
    GameMsgHead head = {.usType = kTableLeaveReq};
    int32_t iReason = 0;
};
static_assert(sizeof(TableLeaveReq) == 16);

struct TableLeaveNotice {
    GameMsgHead head = {.usType = kTableLeaveNotice};
    int32_t iReason = 0;
    int32_t iUserID = 0;
};
static_assert(sizeof(TableLeaveNotice) == 20);

struct TableReadyNotice {
    GameMsgHead head = {.usType = kTableReadyNotice};
    int8_t cSeat = 0;
};
static_assert(sizeof(TableReadyNotice) == 13);

// The rest, from iOffset on, is the game's own. Offsets count from the start of the message.
struct TableAgainLogin {
    GameMsgHead head = {.usType = kTableAgainLogin};
    int32_t iOffset = 0;
    int32_t iTableNumber = 0;
    uint8_t szUnused[2] = {};
    uint8_t cTableState = 0;
};
static_assert(sizeof(TableAgainLogin) == 23);

struct TableSitReq {
    static constexpr uint8_t kAnySeat = 255;
    GameMsgHead head = {.usType = kTableSitReq};
    int32_t iKind = 0;  // the games' own
    int32_t iFollowedUserID = 0;
    uint8_t cSeat = 0;
    uint8_t szUnused[3] = {};
    int32_t iExtra = 0;  // likewise; only rooms of type 1 read it
};
static_assert(sizeof(TableSitReq) == 28);

struct TableSitRes {
    enum Result : uint8_t { kSeated = 0, kStoodUp = 98, kSeatedAt = 99 };
    GameMsgHead head = {.usType = kTableSitRes};
    uint8_t cResult = 0;
    uint8_t cKind = 0;  // 0 seated, 1 seated in another way, 2 watching
    int8_t cSeat = 0;   // with kSeatedAt
    uint8_t szUnused[2] = {};
    int8_t cAutoReady = 0;
    uint8_t szUnused2[2] = {};
    int32_t iTableNumber = 0;
    int64_t llMoneyBack = 0;  // with kStoodUp
};
static_assert(sizeof(TableSitRes) == 32);

struct TableLocation {
    GameMsgHead head = {.usType = kTableLocation};
    float fLongitude = 0, fLatitude = 0, fHeight = 0;
    FixedText<32> szCity, szDistrict;
    FixedText<64> szStreet;
    FixedText<32> szStreetNum;
};
static_assert(sizeof(TableLocation) == 184);

struct TableBuyInReq {
    GameMsgHead head = {.usType = kTableBuyIn};
    int8_t cSeat = 0;  // -1 is any
    uint8_t cAuto = 0;
    uint8_t cKept = 0;  // the amount is what the player had left at the table
    uint8_t cUnused = 0;
    int64_t llAmount = 0;
};
static_assert(sizeof(TableBuyInReq) == 24);

struct TableBuyInRes {
    GameMsgHead head = {.usType = kTableBuyIn};
    uint8_t cResult = 0;  // 0 is success
    int8_t cSeat = 0;
};
static_assert(sizeof(TableBuyInRes) == 14);

struct TableFace {
    static constexpr int8_t kEverybody = 99;
    GameMsgHead head = {.usType = kTableFace};
    uint8_t cResult = 0;  // 0 is success
    int8_t cFromSeat = 0, cToSeat = 0;
    int8_t cFace = 0;
    int32_t iCost = 0;
};
static_assert(sizeof(TableFace) == 20);

struct TableChat {
    enum Kind : uint8_t { kText = 1, kFace = 2 };
    static constexpr uint8_t kFreeText = 255;
    GameMsgHead head = {.usType = kTableChat};
    int8_t cSeat = 0;
    uint8_t cKind = 0;
    uint8_t cIndex = 0;  // the phrase, kFreeText or the face
    FixedText<256> szText;
    uint8_t cUnused = 0;
};
static_assert(sizeof(TableChat) == 272);

struct TableTuoGuan {
    GameMsgHead head = {.usType = kTableTuoGuan};
    int8_t cSeat = 0;
    uint8_t cOn = 0;
};
static_assert(sizeof(TableTuoGuan) == 14);

struct TableLevel {
    GameMsgHead head = {.usType = kTableLevel};
    float fLevel = 0;  // the fraction is the way to the next level
    int32_t iAwardCoins = 0;
    int32_t iUnused = 0;
    int32_t iGotExp = 0;
};
static_assert(sizeof(TableLevel) == 28);

struct TableRefreshUserReq {
    enum Kind { kCoinsChanged = 1 };  // outside the table
    GameMsgHead head = {.usType = kTableRefreshUser};
    int32_t iKind = 0;
};
static_assert(sizeof(TableRefreshUserReq) == 16);

struct TableRefreshUserRes {
    GameMsgHead head = {.usType = kTableRefreshUser};
    int32_t iUnused = 0;
    int32_t iUserID = 0;
    int32_t iUnused2 = 0;
    int64_t llMoney = 0;
    int64_t llLottery = 0;
};
static_assert(sizeof(TableRefreshUserRes) == 40);

// For kTableKickReq and kTableFallBoxTaken.
struct TableUserReq {
    GameMsgHead head;
    int32_t iUserID = 0;
};
static_assert(sizeof(TableUserReq) == 16);

struct TableSmallGameBet {
    GameMsgHead head = {.usType = kTableSmallGameBet};
    int32_t iUnused = 0;
    int64_t llBet = 0;
};
static_assert(sizeof(TableSmallGameBet) == 24);

struct TableSmallGameChange {
    GameMsgHead head = {.usType = kTableSmallGameChange};
    uint8_t cCards[3] = {};
    uint8_t cUnused = 0;
};
static_assert(sizeof(TableSmallGameChange) == 16);

#pragma pack(pop)
