// The spin messages of the 777 room, and the symbols of its machine.
#pragma once

#include "slots/online/table/TableProtocol.h"

namespace SLOTONLINE_NS {

enum VU777Message : uint16_t { kBigWinNotice = 0xA013, kPlayerCoinsNotice = 0xA014 };

// Three reels of one cell each, and the feature reel on their right.
constexpr int kSymbolReels = 3, kFeatureReel = 3, kAllReels = 4;
constexpr int kBlank = 0, kTripleSeven = 1, kLastSeven = 3,
              kLastSymbol = 5;  // after the sevens come the bars
// From kFeatureRespin on, each number is one respin more.
enum Feature { kNoFeature = 0, kTimes10 = 1, kTimes5, kTimes2, kFeatureS, kFeatureSS, kFeatureRespin };
// Where the feature reel comes to rest first.
enum Nudge { kNoNudge = 0, kNudgeUp = 1, kNudgeDown = 2 };
// What a big win sends to the other seats.
enum Gift { kGiftLightSticks = 10000, kGiftLucky = 10001 };

#pragma pack(push, 1)

// A BaseInfoBaseEx may follow.
struct VU777Zavoda_BaseInfo {
    GameMsgHead head = {.usType = kSlotBaseInfo};
    int32_t iBigWinMultiple[3] = {};
    int32_t autoSpinSetting[5] = {};
    int32_t iBetNums[kSlotBetNum] = {}, iUnitBets[kSlotBetNum] = {};
    int32_t iMaxBetIndex = 0, iMinBetIndex = 0;
    uint8_t szUnused[4] = {};
    int32_t iUnitBet = 0, iBetNum = 0, iBetMultiple = 0;
    int32_t iNearWinPay = 0;  // in 100,000s: two of a symbol that pays so much slow the last reels down
    // These are times the price of a spin.
    int32_t iFeatureNearWin = 0;  // a higher win slows the feature reel down
    int32_t iPayOfS = 0, iPayOfSS = 0;
    int32_t iMediumWin = 0;
};
static_assert(sizeof(VU777Zavoda_BaseInfo) == 328 && offsetof(VU777Zavoda_BaseInfo, iUnitBet) == 296);

struct VU777Zavoda_GameInfo {
    GameMsgHead head = {.usType = kSlotGameInfo};
    int32_t iIcons[30] = {};
    uint8_t szUnused[40] = {};
    int32_t iFeature = kNoFeature;
    int32_t iRespinsLeft = 0;
    int32_t iNudge = kNoNudge;
    float fAddLevel = 0;
    uint8_t szUnused2[4] = {};
    int64_t llWinMoney = 0;  // of one stop of the reels
    int64_t llAddMoney = 0;  // all that the room has paid, respins included
};
static_assert(sizeof(VU777Zavoda_GameInfo) == 208 && offsetof(VU777Zavoda_GameInfo, iFeature) == 172);

struct PlayerCoinsMsg {
    GameMsgHead head = {.usType = kPlayerCoinsNotice};
    int8_t cSeat = 0;
    uint8_t szUnused[3] = {};
    int64_t llMoney = 0;
};
static_assert(sizeof(PlayerCoinsMsg) == 24);

struct BigWinMsg {
    GameMsgHead head = {.usType = kBigWinNotice};
    int8_t cSeat = 0;
    uint8_t szUnused[3] = {};
    int64_t llMoney = 0;           // his coins after it
    int32_t iTier = 0, iTens = 0;  // the digits of its level
    int32_t iGift = 0;
};
static_assert(sizeof(BigWinMsg) == 36);

#pragma pack(pop)

}  // namespace SLOTONLINE_NS
