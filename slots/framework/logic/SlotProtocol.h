// The messages of slot rooms, above those that all game servers share. "All" is the second connection.
#pragma once

#include <algorithm>
#include <array>
#include <cstddef>
#include <cstdint>
#include <string_view>

#include "app/net/GameProtocol.h"

namespace SLOTCOMMON_NS {

enum SlotMessage : uint16_t {
    // --- the spin. The records of these are the theme's own, but begin alike.
    kSlotBaseInfo = 0xA010,
    kSlotStartReq = 0xA011,  // a Slot_GameStartReq
    kSlotGameInfo = 0xA012,  // the result
    // 0xA013 to 0xA016 are the theme's own.

    kSlotPlayerInfo = 0xE001,
    kSlotJPInfo = 0xE002,  // all; the theme's own
    kSlotGameExtraInfo = 0xE010,
    kSlotChargeReq = 0xE017,
    kSlotRefreshUserInfo = 0xE018,  // both ways

    kSlotBuyFreeGameInfo = 0xED05,
    kSlotBuyFreeGameResult = 0xED07,
    kSlotOnlyRefreshUserInfoReq = 0xED12,
    kSlotActivityBet = 0xED13,
    kSlotBuyFreeGame = 0xED14,  // there a request for free games, back a BaseInfoBaseEx2

    kSlotDropPropUpdate = 0xEE01,
    kSlotDropPropInfo = 0xFB04,
    kSlotDigDigConf = 0xFB05,

    // Props that pay for spins.
    kSlotBuyFeaturePropReq = 0xFD01,
    kSlotBuyFeaturePropResult = 0xFD02,
    kSlotBuyFeatureMinBet = 0xFD03,
    kSlotRefreshFeatureCardReq = 0xFD04,
    kSlotNewPlayerFlag = 0xFD10,

    // The bag of props that fall while the player spins.
    kSlotPropBagUseReq = 0xFB06,
    kSlotPropBagUsed = 0xFB07,
    kSlotPropBagInfo = 0xFF71,
    kSlotPropBagFallDownReq = 0xFF72,
    kSlotPropBagChargeReq = 0xFF73,
    kSlotPropBagNum = 0xFF75,
    kSlotPropBagAutoUseReq = 0xFF76,

    kSlotTurboBet = 0xFF80,
    kSlotTurboBetError = 0xFF81,
    kSlotTurboBetLater = 0xFF82,
    kSlotIgnored = 0xFFAC,
};

constexpr int kSlotBetNum = 30;  // bet indexes go from 0 to 29

#pragma pack(push, 1)

// What every theme's base information has behind its first 16 bytes: the bets, and where the player left.
struct BaseInfoBase {
    // From how many times a spin's price on it's a big, a mega and a super win.
    int32_t iBigWinMultiple[3];
    int32_t iGameType;     // of the last result
    int32_t iUnitBet;      // the player's bet,
    int32_t iBetNum;       // as the server knows it
    int32_t iBetMultiple;  // a spin costs unit bet * bet number * this
    int32_t iFreeTotal;    // spins in this free game
    int64_t llFreeWin;     // coins won in it, which the player doesn't have yet
    int32_t iFreeLeft;
    int32_t autoSpinSetting[5];  // how many automatic spins the player may choose; -1 is without end
    int32_t iBetNums[kSlotBetNum];
    int32_t iUnitBets[kSlotBetNum];
    int32_t iMaxBetIndex;
    int32_t iMinBetIndex;
};
static_assert(sizeof(BaseInfoBase) == 312 && offsetof(BaseInfoBase, iBetNums) == 64);

// May follow the theme's record; older servers end before the last two.
struct BaseInfoBaseEx {
    static constexpr size_t kLeastBytes = 24;
    int32_t iUseServerMinBet = 0;  // above 0: from the highest bet the button goes on to the advised one
    int32_t iMoney[4] = {};        // from so many million coins on
    int8_t cBetIndex[4] = {};      // that bet is advised
    int32_t iPendingBuyBet = 0;    // the total bet of a bought free game that is still to be played
    int32_t iBetAdviceDivisor = 0;
};
static_assert(sizeof(BaseInfoBaseEx) == 32);

// More of the same advice.
struct BaseInfoBaseEx2 {
    GameMsgHead head = {};
    int32_t iMoney[16] = {};
    int8_t cBetIndex[16] = {};
};
static_assert(sizeof(BaseInfoBaseEx2) == 92);

struct Slot_GameStartReq {
    GameMsgHead head = {.usType = kSlotStartReq};
    int32_t iFreeGame = 0;  // 1 for a free spin
    int32_t iUnitBet = 0;
    int32_t iBetNum = 0;
    int32_t iBetMultiple = 0;
};
static_assert(sizeof(Slot_GameStartReq) == 28);

// What it takes to choose a bet; 0 is no rule.
struct SlotGameExtraInfo {
    GameMsgHead head;
    int32_t iNeedLevel[kSlotBetNum];
    int32_t iNeedVip[kSlotBetNum];
};
static_assert(sizeof(SlotGameExtraInfo) == 252);

// An offer of free spins for coins. Older servers end before the list of prices.
struct SlotBuyFreeGameInfo {
    static constexpr size_t kLeastBytes = 168;
    GameMsgHead head;
    int32_t iKind;     // 0 there is none, 2 without an end
    int64_t llMinBet;  // total bets that can buy it, in million coins
    int64_t llMaxBet;
    int32_t iNeedLevel;
    int32_t iNeedVip;
    int32_t iEndTime;        // server seconds
    int32_t iPriceMultiple;  // times the total bet
    uint8_t szUnused[120];
    int32_t iOfferNum;
    int32_t iOfferMultiple[10];
    uint8_t szUnused2[4];
};
static_assert(sizeof(SlotBuyFreeGameInfo) == 216 && offsetof(SlotBuyFreeGameInfo, iOfferNum) == 168);

// Props that the last spin has dropped.
struct SlotDropPropMsg {
    struct Prop {
        int32_t iPropID, iValue1, iValue2;
    };
    GameMsgHead head;
    int32_t iCount;
    Prop prop[20];
};
static_assert(sizeof(SlotDropPropMsg) == 256);

#pragma pack(pop)

// Of other players' names, only this is shown. Spaces may come before it.
inline std::string_view FirstWord(std::string_view name) {
    name.remove_prefix(std::min(name.find_first_not_of(' '), name.size()));
    return name.substr(0, name.find(' '));
}

}  // namespace SLOTCOMMON_NS
